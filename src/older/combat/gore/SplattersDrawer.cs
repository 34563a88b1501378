/*
 * Casts rays from its own position to find a surface for a splat and plays the impact there.
 * PlaceSplats runs whenever the linked particles play, and Dismemberment also calls it after
 * moving this object to a wound.
 */
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Impacts;

/// <summary>Leaves a splat on the wall behind it, or else on the ground below, whenever its blood spurts.</summary>
public sealed class SplattersDrawer : Component
{
    private const float WallReach = 1.5f;
    private const float GroundReach = 3f;

    [Authored] internal bool _raycastForward = true;
    [Authored] internal ImpactKind _downImpactTag = ImpactKind.Blood;
    [Authored] internal ImpactKind _forwardImpactTag = ImpactKind.Blood;
    [Authored] internal LayerMask _downLayerMask;
    [Authored] internal LayerMask _forwardLayerMask;
    [Authored] internal ParticleEmitter _impactParticles = null!;

    public void PlaceSplats()
    {
        Vector3 wound = Transform.Position;
        // The ground is tried only when no wall lies within 1.5 units or the forward cast is
        // switched off; if nothing is within 3 units below either, no splat is left.
        if (_raycastForward && Cast.Ray(wound, -Transform.Forward, out RayHit wall, WallReach, _forwardLayerMask, Triggers.Ignore))
            ImpactPlayer.Play(_forwardImpactTag, wall);
        else if (Cast.Ray(wound, Vector3.Down, out RayHit ground, GroundReach, _downLayerMask, Triggers.Ignore))
            ImpactPlayer.Play(_downImpactTag, ground);
    }

    protected override void WhenCreated() => _impactParticles.Played += PlaceSplats;
}
