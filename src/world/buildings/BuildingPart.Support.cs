/*
 * Works out which other pieces a building piece touches and whether anything holds it up, by
 * asking the physics world each time and storing nothing. Neighbours come from padded overlaps of
 * the piece's own colliders, and Disturb sets such pieces loose. Support is sought with rays from
 * the centre, straight down or out to floors at the sides, and CanHold filters what those rays
 * meet. Every query shares one layer mask and ignores triggers.
 */
namespace CodeBase.Gameplay.Entities.Building;

using Tarnwick.Engine.Physics;

public partial class BuildingPart
{
    public const float NeighbourFindDistance = 1.6f;
    public const float ContactCheckPadding = 0.01f;

    private const int FloorsNeededForSupport = 2;
    private const float SameSpot = 0.01f;

    /// <summary>Half of the size of the space that is searched for a floor's support, in sizes of its slab.</summary>
    private static readonly Vector3 UnderSlab = new(0.49f, 0.2f, 0.49f);

    /// <summary>
    /// Evaluated afresh at each use, so a collider destroyed or disabled since the last one drops
    /// out.
    /// </summary>
    private IEnumerable<Collider> OwnColliders => CollidersContainers
        .SelectMany(container => container.CollidersInContainer)
        .Where(collider => collider.IsAlive() && collider.IsEnabled && !collider.IsTrigger);

    private void Disturb(List<BuildingPart> neighbours)
    {
        foreach (BuildingPart neighbour in neighbours)
        {
            neighbour.MakeDynamic();
            IgnoreOtherInteractable(neighbour);
        }
    }

    /// <summary>
    /// Overlaps also return the piece's own colliders, and one neighbour once per collider touched,
    /// hence the exclusion and Distinct.
    /// </summary>
    private List<BuildingPart> FindNeighbours() =>
    [
        .. OwnColliders.SelectMany(Touching)
            .Select(other => other.GetInParents<BuildingPart>())
            .OfType<BuildingPart>()
            .Distinct()
            .Except([this]),
    ];

    private Collider[] Touching(Collider own)
    {
        Transform frame = own.Transform;
        // A mirrored piece has negative scale, which would turn the box's half sizes negative.
        var scale = Vector3.Abs(frame.WorldScale);
        return own switch
        {
            BoxCollider box => Around(frame.PointToWorld(box.Center), box.Size / 2f * scale, frame.Rotation),
            SphereCollider ball => Overlap.Sphere(
                frame.PointToWorld(ball.Center),
                ball.Radius * scale.LargestComponent + ContactCheckPadding,
                _otherDemolitionFindLayerMask,
                Triggers.Ignore),
            CapsuleCollider capsule => Touching(capsule, scale),
            _ => Around(own.Bounds.Center, own.Bounds.Extents, Quaternion.Identity),
        };

        Collider[] Around(Vector3 center, Vector3 halfSize, Quaternion rotation) =>
            Overlap.Box(center, halfSize + new Vector3(ContactCheckPadding), rotation, _otherDemolitionFindLayerMask, Triggers.Ignore);
    }

    /// <summary>
    /// The engine wants the centres of the two end caps, so the radius comes off half the height:
    /// height 2 and radius 0.5 at scale 1 give centres 0.5 either side of the middle. A capsule
    /// squatter than its radius clamps to 0 and is tested as a sphere.
    /// </summary>
    private Collider[] Touching(CapsuleCollider capsule, Vector3 scale)
    {
        Vector3 axis = capsule.Axis switch { Axes.X => Vector3.Right, Axes.Z => Vector3.Forward, _ => Vector3.Up };
        float radius = capsule.Radius * (scale * (Vector3.One - axis)).LargestComponent;
        Vector3 half = capsule.Transform.DirectionToWorld(axis) * MathF.Max(Vector3.Dot(scale, axis) * capsule.Height / 2f - radius, 0f);
        Vector3 center = capsule.Transform.PointToWorld(capsule.Center);
        return Overlap.Capsule(center - half, center + half, radius + ContactCheckPadding, _otherDemolitionFindLayerMask, Triggers.Ignore);
    }

    private bool HasSupportFromBelow() => OthersTowards(-_center.Up).Any();

    /// <summary>
    /// Each side offers at most one floor, and a floor met on two sides counts once. Each must
    /// itself rest on something, so two floors hanging in the air cannot hold up a third between
    /// them.
    /// </summary>
    private bool HasSupportBySides() => new[] { _center.Right, -_center.Right, _center.Forward, -_center.Forward }
        .Select(side => OthersTowards(side).Select(PieceOf).FirstOrDefault(piece => piece is { IsFloor: true } && piece != this))
        .OfType<BuildingPart>()
        .Distinct()
        .Count(floor => floor.HasSupportUnderSlab()) >= FloorsNeededForSupport;

    /// <summary>Feels just inside the slab's edge, so that a floor beside it does not count.</summary>
    private bool HasSupportUnderSlab() => OwnColliders.OfType<BoxCollider>().SelectMany(slab => Overlap.Box(
        slab.Transform.PointToWorld(slab.Center - Vector3.Up * slab.Size.Y / 2f),
        slab.Size * UnderSlab,
        slab.Transform.Rotation,
        _otherDemolitionFindLayerMask,
        Triggers.Ignore)).Any(CanHold);

    private IEnumerable<Collider> OthersTowards(Vector3 direction) => Cast
        .RayAll(_center.Position, direction, NeighbourFindDistance, _otherDemolitionFindLayerMask, Triggers.Ignore)
        .Select(hit => hit.Collider)
        .Where(CanHold);

    /// <summary>Neither the piece itself nor a like one that was built on the very same spot.</summary>
    private bool CanHold(Collider other) => PieceOf(other) is not { } piece || piece.BuildType != BuildType
        || Vector3.Distance(piece.Transform.Position, Transform.Position) > SameSpot;

    /// <summary>
    /// A piece on the root wins over a nearer one in the parents; null means the collider belongs
    /// to no piece, which CanHold accepts as support.
    /// </summary>
    private static BuildingPart? PieceOf(Collider collider) =>
        collider.Transform.Root.Get<BuildingPart>() ?? collider.GetInParents<BuildingPart>();
}
