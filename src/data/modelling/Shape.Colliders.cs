namespace Tarnwick.Data.Modelling;

using CodeBase.Gameplay.GameplayControllers;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Cameras;
using Tarnwick.Toolkit.Impacts;

public sealed partial class Shape
{
    private static readonly Obstacle Leafy = new(Layers.NoRay, Surface: null, IsConcave: false);

    /// <summary>The meshes of the colliders. The physics wraps each mesh only once, so a place loads faster the second time.</summary>
    private Dictionary<Piece, Mesh>? _solids;

    /// <summary>Marks each solid in the shape as something to stand on. A hollow or dished one has to be called concave.</summary>
    public Shape Floor(Surface? surface = null, bool concave = false) => Mark(new Obstacle(Layers.Floor, surface, concave));

    /// <summary>Marks each solid in the shape as floor that the free camera stays above, too.</summary>
    public Shape Land(Surface surface, bool concave = false) => Mark(new Obstacle(Layers.Floor, surface, concave, IsLand: true));

    /// <summary>Marks each solid in the shape as something to run into.</summary>
    public Shape Wall(Surface? surface = null, bool concave = false) => Mark(new Obstacle(Layers.Wall, surface, concave));

    /// <summary>Marks each round solid in the shape as leaves, which only cameras stay out of.</summary>
    public Shape Leaves() => Mark(Leafy);

    /// <summary>Gives an object a child with a collider for each solid marked as floor, land or wall, and its leaves.</summary>
    public void AddCollidersTo(SceneObject owner)
    {
        owner.Add(new Foliage
        {
            Crowns = [.. Pieces.Where(piece => piece.Obstacle == Leafy)
                .Select(piece => piece.Geometry.Bounds.Transformed(piece.Placement)).Select(crown => (crown.Center, crown.Extents.Y))],
        });
        foreach (Piece piece in Pieces)
        {
            if (piece.Obstacle is not { } obstacle || obstacle == Leafy)
                continue;

            SceneObject holder = owner.AddChild(obstacle.Layer == Layers.Floor ? "Floor" : "Wall");
            holder.Layer = obstacle.Layer;
            if (obstacle.IsLand)
                holder.Add<LocationGround>();

            if (obstacle.Surface != null)
                holder.Add(new ImpactSurface { Surface = obstacle.Surface });

            if (obstacle.Surface == Effects.Surfaces.Earth)
                holder.Add(new Kestrow.ObjectGroundEntity { GroundType = Kestrow.GroundType.Ground });

            AddCollider(holder, piece, obstacle.IsConcave);
        }
    }

    /// <summary>Gives an object a child with a convex collider for every solid in the shape, marked or not.</summary>
    public void AddSolidsTo(SceneObject owner)
    {
        foreach (Piece piece in Pieces)
            AddCollider(owner.AddChild("Solid"), piece, isConcave: false);
    }

    private void AddCollider(SceneObject holder, Piece piece, bool isConcave)
    {
        Bounds box = piece.Geometry.Bounds;
        var centre = Vector3.Transform(box.Center, piece.Placement);
        if (piece.Geometry.IsBox && Matrix4x4.Decompose(piece.Placement, out Vector3 scale, out Quaternion rotation, out _))
        {
            holder.Transform.SetLocalPose(centre, rotation);
            holder.Add(new BoxCollider { Size = box.Size * Vector3.Abs(scale) });
            return;
        }

        holder.Transform.LocalPosition = centre;
        holder.Add(new MeshCollider { Mesh = SolidOf(piece, centre), IsConvex = !isConcave });
    }

    private Mesh SolidOf(Piece piece, Vector3 centre)
    {
        _solids ??= [];
        return _solids.TryGetValue(piece, out Mesh? solid) ? solid : _solids[piece] = new Shape([piece]).At(-centre).ToMesh();
    }

    private Shape Mark(Obstacle obstacle) => Each(piece => piece with { Obstacle = obstacle });
}
