using Tarnwick.Engine.Input;

/// <summary>For tuning a <see cref="PhysicalAnimator"/>: each click pushes it. It is on no template.</summary>
public sealed class PhysicalAnimatorTesting : Component
{
    [Authored] internal PhysicalAnimator? _physicalAnimator;

    protected override void EachFrame()
    {
        if (Mouse.WentDown(MouseButton.Left))
            (_physicalAnimator ?? Require<PhysicalAnimator>()).Push();
    }
}
