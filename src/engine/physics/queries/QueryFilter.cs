namespace Tarnwick.Engine.Physics;

using Jitter2.Collision;

/// <summary>Which colliders a query may find.</summary>
/// <param name="Mask">The layers searched.</param>
/// <param name="Triggers">Whether triggers count.</param>
/// <param name="Mover">When set, only what this collider could bump into counts.</param>
/// <param name="Rider">When set, this body and those it ignores do not count.</param>
internal readonly record struct QueryFilter(LayerMask Mask, Triggers Triggers, Collider? Mover = null, Body? Rider = null)
{
    /// <summary>A query without a mask searches every layer but the one that hides from rays.</summary>
    public static QueryFilter Of(LayerMask? mask, Triggers triggers) => new(mask ?? PhysicsWorld.DefaultMask, triggers);

    public static QueryFilter ObstaclesOf(Collider mover) => new(LayerMask.All, Triggers.Ignore, mover);

    public bool Accepts(IDynamicTreeProxy shape)
    {
        var collider = Collider.Of(shape);
        return Mask.Contains(collider.SceneObject.Layer)
            && (Triggers == Triggers.Include || !collider.IsTrigger)
            && (Rider is null || (collider.Carrier != Rider && !PairRules.IsIgnored(Rider, collider.Carrier)))
            && (Mover is null || PairRules.MayMeet(Mover, collider));
    }
}
