using CodeBase.Gameplay.Sandbox;
using Game.InteractiveSystem;
using Game.Older;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>Slides the chosen entity's ghost along the view until it meets something, and spawns the entity there.</summary>
public sealed partial class SpawnerTool : PlacingTool
{
    private const float Reach = 100f;
    private const float OpenAirDistance = 5f;
    private const float LargestGrabberScale = 2f;

    public SpawnParameters SpawnParameters = new();

    /// <summary>Marks the middle of the ghost.</summary>
    [Authored] internal Transform _pivot = null!;
    [Authored] internal LayerMask _propsLayerMask;
    [Authored] internal LayerMask _buildingsLayerMask;
    [Authored] internal Material _spawnMaterial = null!;
    [Authored] internal Material _spawnBuildingMaterial = null!;
    [Authored] internal Material _redTeamMaterial = null!;
    [Authored] internal Material _blueTeamMaterial = null!;
    [Authored] internal Material _greenSpawnGrabMaterial = null!;

    private readonly EntityMark _grabberMark = new();

    /// <summary>Raised when the grabber under the ghost changes, with whether there is one now.</summary>
    public event Action<bool>? HasGrabber;

    /// <summary>Who would take the entity if it were spawned into a hand now.</summary>
    public IGrabber? Grabber
    {
        get;
        private set
        {
            if (value != field)
                HasGrabber?.Invoke(value is not null);
            field = value;
        }
    }

    protected override Transform GhostParent => Transform;

    protected override Material GhostMaterial => SpawningResource!.EntityType switch
    {
        EntityType.BuildingBlock => _spawnBuildingMaterial,
        EntityType.Character => TeamMaterial ?? _spawnMaterial,
        _ => _spawnMaterial,
    };

    private Material? TeamMaterial => SpawnParameters.SpawnTeam switch
    {
        SpawnTeam.Red => _redTeamMaterial,
        SpawnTeam.Blue => _blueTeamMaterial,
        _ => null,
    };

    public override void Deactivate()
    {
        _grabberMark.Clear();
        base.Deactivate();
    }

    protected override void WhenEnabled() => SpawnParameters.SpawnTeamChanged += ShowTeam;

    protected override void WhenDisabled() => SpawnParameters.SpawnTeamChanged -= ShowTeam;

    protected override void Place(Transform ghost, ResourceEntity resource)
    {
        RayHit hit = resource.EntityType == EntityType.BuildingBlock ? PlaceOnGrid(ghost, resource) : PlaceFreely(ghost);
        FindGrabber(resource is { Grabbale: true, EntityType: not EntityType.BuildingBlock } ? hit.Owner<InteractableObject>() : null);
        _viewRoot.Position = hit.Point;
        _pivot.SetPose(ghost.Position + BoundsOffset, ghost.Rotation);
    }

    private RayHit PlaceOnGrid(Transform ghost, ResourceEntity block)
    {
        Ray aim = ViewRay.Current;
        Vector3 halfSize = EntityBounds.Extents / 2f;
        Cast.Box(aim.Origin, halfSize, SpawnRotation, aim.Direction, out RayHit hit, Reach, _buildingsLayerMask, Triggers.Ignore);
        ghost.Position = Vector3.Round(Stop(aim, hit) - EntityBounds.Center / 2f) + block.PlacingOffset;
        return hit;
    }

    private RayHit PlaceFreely(Transform ghost)
    {
        Ray aim = Player.Aim();

        // What the box meets any sooner is around the camera, as one's own body may be.
        RayHit hit = Array.Find(
            Cast.BoxAll(aim.Origin, EntityBounds.Extents, SpawnRotation, aim.Direction, Reach, _propsLayerMask, Triggers.Ignore),
            found => found.Distance > EntityBounds.Extents.Length());
        if (Cast.Line(aim.Origin, Stop(aim, hit), out _, _propsLayerMask, Triggers.Ignore))
            return PlaceAtAim(ghost, aim);

        ghost.Position = Stop(aim, hit) - BoundsOffset;
        return hit;
    }

    /// <summary>
    /// A large box may be stopped before it has left the camera, or pass through a ground in which it starts. It then rests on what is
    /// aimed at.
    /// </summary>
    private RayHit PlaceAtAim(Transform ghost, Ray aim)
    {
        Cast.Ray(aim, out RayHit hit, Reach, _propsLayerMask, Triggers.Ignore);
        Vector3 middle = Stop(aim, hit) + hit.Normal * Clearance(hit.Normal);

        // Set against the foot of a wall, it would reach into the floor.
        if (Cast.Ray(middle, Vector3.Down, out RayHit floor, Clearance(Vector3.Up), _propsLayerMask, Triggers.Ignore))
            middle = floor.Point + Vector3.Up * Clearance(Vector3.Up);

        ghost.Position = middle - BoundsOffset;
        return hit;

        float Clearance(Vector3 normal) => Vector3.Dot(EntityBounds.Extents, Vector3.Abs(SpawnRotation.Inverted * normal));
    }

    /// <summary>With nothing in the way the ghost hangs in the air ahead, and not around the camera.</summary>
    private Vector3 Stop(Ray aim, RayHit hit) =>
        aim.PointAt(hit.Collider is null ? OpenAirDistance + EntityBounds.Size.Length() : hit.Distance);

    private void FindGrabber(InteractableObject? touched)
    {
        IGrabber? grabber = touched?.GetInteractive<IGrabber>();
        bool isUsable = grabber is { GrabbingBlocked: false } && touched!.Root.LocalScale.X <= LargestGrabberScale;
        _grabberMark.MoveTo(isUsable ? touched : null, _greenSpawnGrabMaterial);
        Grabber = isUsable ? grabber : null;
    }

    private void ShowTeam()
    {
        if (Ghost is not null)
            RepaintGhost();
    }
}
