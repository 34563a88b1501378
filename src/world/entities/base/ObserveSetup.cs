using Tarnwick.Toolkit.Tweens;

/// <summary>First or third person.</summary>
public enum ObserveMode { FPP, TPP }

/// <summary>How the camera rig is to look at an object. The object owns it, and may change it while it is in force.</summary>
public sealed class ObserveSetup(ObserveMode observeMode, Transform root)
{
    public ObserveMode ObserveMode { get; set; } = observeMode;

    /// <summary>The point that the rig follows and turns with.</summary>
    public Transform Root { get; set; } = root;

    public Vector3 Offset { get; set; }

    public Vector3 RotationOffset { get; set; }

    /// <summary>Seconds that the camera takes to get to <see cref="Offset"/>.</summary>
    public float Duration { get; set; }

    public bool FolowTargetRotation { get; set; }

    /// <summary>Follows pitch and roll as well as the heading.</summary>
    public bool FolowFullTargetRotation { get; set; }

    public float FolowTargetRotationSpeed { get; set; }

    /// <summary>On a first-person setup, takes away the switch to that view.</summary>
    public bool Blocked { get; set; }

    public bool ProjectionOrthographic { get; set; }

    public float ProjectionOrthographicSize { get; set; } = 2.5f;

    /// <summary>The rig copies the root's rotation exactly.</summary>
    public bool RotationLocked { get; set; }

    /// <summary>The rig does not turn at all.</summary>
    public bool RotationFreeze { get; set; }

    public bool RotationSensitivityOverrideEnabled { get; set; }

    public float RotationSensitivityOverrideValue { get; set; }

    public bool RotationClampOverrideEnabled { get; set; }

    public float RotationClampOverridePitchMin { get; set; }

    public float RotationClampOverridePitchMax { get; set; }

    public bool FovOverrideEnabled { get; set; }

    public float FovOverrideValue { get; set; }

    public void SetRootPositionInstant(Vector3 position) => Root.Position = position;

    public void SetRootPositionWithTween(Vector3 position, float duration)
    {
        Tween.CompleteAll(Root);
        Root.TweenPosition(position, duration);
    }
}
