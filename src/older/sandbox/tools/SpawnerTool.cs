using CodeBase.Gameplay.Sandbox;
using Game.InteractiveSystem;
using Game.Older;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>Shows the chosen entity's ghost where there is room at what the player looks at, and spawns the entity there.</summary>
public sealed partial class SpawnerTool : PlacingTool
{
    private const float Reach = 100f;
    private const float OpenAirDistance = 7f;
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

    /// <summary>Of the plane in which a flat scene keeps everything.</summary>
    public float? Depth { get; set; }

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
        Vector3 stop = aim.PointAt(hit.IsHit ? hit.Distance : OpenAirDistance);
        ghost.Position = Vector3.Round(stop - EntityBounds.Center / 2f) + block.PlacingOffset;
        return hit;
    }

    private RayHit PlaceFreely(Transform ghost)
    {
        RayHit aimed = ViewRay.HitOrGroundAhead(Reach, _propsLayerMask);

        // From the side, the ground of a flat scene is seen cut open. Whoever looks at that means the top.
        RayHit wanted = Depth is not null && aimed.Normal.Y < 0.5f
            ? new RayHit { Point = aimed.Point with { Y = ViewRay.Current.Origin.Y }, Normal = Vector3.Up }
            : aimed;
        ghost.Position = SpawnRoom.Find(EntityBounds, wanted, SpawnRotation, _propsLayerMask, Depth);
        return aimed;
    }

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
