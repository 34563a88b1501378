namespace Tarnwick.Toolkit.Puppets;

public sealed partial class Puppet
{
    [Authored] private PuppetMode _mode;

    /// <summary>From 1 while the bodies are simulated down to 0 as they are handed back to the animation.</summary>
    private float _looseness = 1f;

    /// <summary>How long an active puppet takes to ease into the animation when it is given another mode.</summary>
    public float BlendSeconds { get; set; } = 0.15f;

    /// <summary>A dead puppet cannot be kinematic, and is active instead.</summary>
    public PuppetMode Mode
    {
        get => _mode;
        set => Switch(IsDead && value == PuppetMode.Kinematic ? PuppetMode.Active : value, BlendSeconds <= 0f || !IsRunning);
    }

    private bool IsSimulated => _looseness > 0f;

    /// <summary>Without easing, for a character that is about to be put somewhere else.</summary>
    public void DisableNow() => Switch(PuppetMode.Disabled, atOnce: true);

    /// <summary>Makes a kinematic puppet active, and leaves a disabled one as it is.</summary>
    public void Loosen()
    {
        if (_mode == PuppetMode.Kinematic)
            Mode = PuppetMode.Active;

        if (SceneObject.IsActiveInScene)
            MakeReady();
    }

    protected override void WhenCreated() => _looseness = _mode == PuppetMode.Active ? 1f : 0f;

    private void Switch(PuppetMode mode, bool atOnce)
    {
        bool wasSimulated = IsSimulated;
        bool wasDisabled = _mode == PuppetMode.Disabled && !wasSimulated;
        if (mode == _mode && (mode == PuppetMode.Active || !wasSimulated || !atOnce))
            return;

        _mode = mode;
        if (mode == PuppetMode.Active || atOnce)
            _looseness = mode == PuppetMode.Active ? 1f : 0f;

        if (!_isReady)
            return;

        SetUpBodies();
        if (wasDisabled || IsSimulated != wasSimulated)
            SnapToSkeleton();
    }

    private void EaseIntoAnimation(float step)
    {
        if (_mode == PuppetMode.Active || !IsSimulated)
            return;

        _looseness = MathF.Max(_looseness - step / MathF.Max(BlendSeconds, step), 0f);
        if (!IsSimulated)
            SetUpBodies();
    }

    private void SetUpBodies()
    {
        foreach (Muscle muscle in Muscles)
        {
            if (!muscle.IsSevered)
                muscle.SetUpBody(isPosed: !IsSimulated, isSolid: IsSimulated || _mode != PuppetMode.Disabled);
        }
    }

    private void SnapToSkeleton()
    {
        ReadAnimation();
        _lastRoot = RootPose;
        foreach (Muscle muscle in Muscles)
        {
            if (muscle.IsSevered)
                continue;

            muscle.Place(_lastRoot * muscle.Animated, RootVelocity);
            muscle.MoveSocket();
        }
    }
}
