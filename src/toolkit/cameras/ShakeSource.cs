namespace Tarnwick.Toolkit.Cameras;

/// <summary>Shakes the view from where it stands: fully nearby, and not at all beyond its range.</summary>
public sealed class ShakeSource : Component
{
    /// <summary>Metres that a push of length 1 moves the view.</summary>
    public float Amplitude { get; set; } = 0.06f;

    public float Duration { get; set; } = 0.35f;

    public float Range { get; set; } = 60f;

    /// <param name="push">The direction of the first jolt; its length scales the shake.</param>
    public void Shake(Vector3 push) => CameraShake.Add(Transform.Position, push * Amplitude, Duration, Range);
}
