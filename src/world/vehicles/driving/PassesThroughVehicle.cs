using CodeBase.Gameplay.Entities._Base;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Ragdolls;

/// <summary>
/// Lets someone limp, who was thrown from the seat or run over, pass through the vehicle until clear of it, and then removes itself.
/// The vehicle's solids would catch them or squeeze them out.
/// </summary>
public sealed class PassesThroughVehicle : Component
{
    /// <summary>How far every limb must be from the vehicle, in metres.</summary>
    private const float Clearance = 0.15f;

    /// <summary>And how far below it: someone who lies under an aeroplane would get up into its belly and be wedged there.</summary>
    private const float Headroom = 1.8f;

    private Body[] _ownBodies = [];
    private Body[] _vehicleBodies = [];
    private Collider[] _limbs = [];

    /// <summary>Call it once a driver is no longer a child of the seat.</summary>
    public void Begin(Body root, RagdollRig ragdoll, Vehicle vehicle)
    {
        (_ownBodies, _limbs) = ([root, .. ragdoll.Bodies], [.. ragdoll.Colliders]);
        _vehicleBodies = [.. vehicle.Bodies];
        SetPassing(true);
    }

    protected override void EachPhysicsStep()
    {
        if (Array.Exists(_limbs, IsNearVehicle))
            return;

        SetPassing(false);
        DestroyComponentNow();
    }

    private bool IsNearVehicle(Collider limb)
    {
        if (!limb.IsAlive())
            return false;

        Vector3 above = Vector3.Up * (Headroom / 2f);
        Vector3 reach = limb.Bounds.Size / 2f + new Vector3(Clearance) + above;
        return Array.Exists(
            Overlap.Box(limb.Bounds.Center + above, reach, Quaternion.Identity, triggers: Triggers.Ignore),
            near => _vehicleBodies.Contains(near.Body));
    }

    private void SetPassing(bool isPassing)
    {
        foreach (Body own in _ownBodies.Where(body => body.IsAlive()))
        {
            foreach (Body part in _vehicleBodies.Where(body => body.IsAlive()))
                PhysicsWorld.IgnorePair(own, part, isPassing);
        }
    }
}
