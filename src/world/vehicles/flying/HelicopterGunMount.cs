namespace Core.Systems.InteractableSystem;

using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>
/// Turns a helicopter's gun to its locked target, or else to what the player has under the sight. The view is metres from the gun, so
/// pointing the same way would miss.
/// </summary>
public sealed class HelicopterGunMount : Component
{
    private const float Reach = 200f;

    /// <summary>How far beyond the gun the search begins, so as not to find the helicopter itself.</summary>
    private const float Clearance = 3f;

    [Authored] internal Helicopter _helicopter = null!;
    [Authored] internal LayerMask _mask;

    protected override void EachFrame()
    {
        if (_helicopter.AttackTargetFrame is { IsValid: true } frame && _helicopter.HasDriver)
            Transform.LookAt(frame.Target.MakePosition().Position);
        else if (_helicopter.AttackTargetLockerAimAtScreenCenterIsEnabled && Camera.Main is { } view)
            Transform.LookAt(PointUnderSight(view.Transform));
        else
            Transform.LocalRotation = Quaternion.Identity;
    }

    private Vector3 PointUnderSight(Transform view)
    {
        Vector3 from = view.Position + view.Forward * (Vector3.Distance(view.Position, Transform.Position) + Clearance);
        return Cast.Ray(from, view.Forward, out RayHit hit, Reach, _mask, Triggers.Ignore) ? hit.Point : from + view.Forward * Reach;
    }
}
