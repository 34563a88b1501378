namespace Tarnwick.Toolkit;

using Tarnwick.Engine.Physics;

/// <summary>What counts as part of the map, for cameras and routes alike.</summary>
internal static class Obstacles
{
    /// <summary>Everything but beings and what rays ignore.</summary>
    public static readonly LayerMask Mask =
        LayerMask.All.Without(Layers.NoRay, Layers.Ragdoll, Layers.Character, Layers.Player, Layers.StableRagdoll);

    /// <summary>Scenery and frozen things are fixed; loose things are not, nor what another body carries.</summary>
    public static bool IsFixed(Collider collider) =>
        collider.Body is not { } body || (body.IsKinematic && body.Transform.Parent?.GetInParents<Body>() is null);
}
