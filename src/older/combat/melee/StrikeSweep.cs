namespace Game.WeaponSystem;

using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;

/// <summary>How fists, feet and held weapons find what they strike.</summary>
internal static class StrikeSweep
{
    /// <summary>Everything solid but a character's capsule, which would shield its body.</summary>
    public static readonly LayerMask Strikable = PhysicsWorld.DefaultMask.Without(Layers.Character, Layers.Player, Layers.Intangible);

    private static readonly RayHit[] Touched = new RayHit[32];

    /// <summary>The first thing that a body would touch if it moved on a little.</summary>
    public static HitData? Strike(this Body body, Vector3 direction, float distance, LayerMask layers, CollidersContainer? ignored)
    {
        Span<RayHit> hits = Touched.AsSpan(0, body.SweepAll(direction, Touched, distance, layers, Triggers.Ignore));
        HitData? first = null;
        foreach (RayHit hit in hits)
        {
            if (first is not null || ignored?.ContainsCollider(hit.Collider) == true)
                continue;

            // A body that is already inside has no point of entry.
            first = hit.Distance > 0f
                ? new HitData(hit.Point, hit.Normal, hit.Collider)
                : new HitData(hit.Collider.ClosestPoint(body.Position), -direction, hit.Collider);
        }

        hits.Clear();
        return first;
    }
}
