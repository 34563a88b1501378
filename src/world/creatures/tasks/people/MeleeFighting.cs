/*
 * Sets the stance once, then turns the person on each update until the target is nearly straight
 * ahead, strikes and ends. Without a living target an update does nothing, and the action goes on.
 */
namespace CodeBase.Gameplay.Entities.Beings.AI;

using CodeBase.Gameplay.Entities.Creatures;
using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Empties the hands, turns to the target and throws one punch.</summary>
public sealed class MeleeFighting : GraphAction
{
    internal Variable<Humanoid> _humanoid = new();
    internal Variable<IAimTarget?> _target = new();
    internal Variable<float> _allowedAngleToHit = 15f;

    protected override void WhenStarted()
    {
        Humanoid humanoid = _humanoid.Value;
        humanoid.Ungrab(changeModes: true);
        humanoid.SquareUp();
        humanoid.SetMovementSpeed(MovementSpeed.Walk);
        humanoid.SetAimingMode(AimingMode.Manual, immediate: true);
    }

    protected override void EachUpdate()
    {
        if (_target.Value.IfAlive()?.PositionToAimAt() is not { } aim)
            return;

        Humanoid humanoid = _humanoid.Value;
        Transform body = humanoid.Animator.Transform;
        humanoid.LookAtPoint(aim);
        // Height is left out, so a target above or below does not count as off to the side. With
        // the limit at 15, an angle of 20 waits and one of 15 strikes.
        if (Maths.Angle((aim - body.Position).Horizontal, body.Forward) > _allowedAngleToHit.Value)
            return;

        humanoid.SetAimingMode(AimingMode.Relax, immediate: true);
        humanoid.Strike();
        End();
    }
}
