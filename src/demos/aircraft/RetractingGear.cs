namespace Corvane.AircraftPhysics;

using Tarnwick.Engine.Animation;

/// <summary>
/// On the body of a gear that folds away. The aircraft's sprung wheels work only while this body is out, and the body comes out when
/// the gear's animation raises its event.
/// </summary>
public sealed class RetractingGear : Component
{
    public Aircraft Aircraft = null!;

    protected override void WhenCreated() => Aircraft.gearAnimator!.EventRaised += LockDown;

    protected override void WhenEnabled() => Array.ForEach(Aircraft.wheels, static wheel => wheel.IsEnabled = true);

    protected override void WhenDisabled() => Array.ForEach(Aircraft.wheels, static wheel => wheel.IsEnabled = false);

    private void LockDown(ClipEvent moment) => Aircraft.updateGearAnim();
}
