namespace CodeBase.Gameplay.MapEditor;

using CodeBase.Gameplay.Entities.Building;
using CodeBase.Gameplay.Sandbox;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

public sealed partial class MapEditorSpawnerTool
{
    private const float LineHeight = 2f;
    private const int MostBoxCastHits = 32;

    /// <summary>The gap that a slid preview leaves, and the least half size of its box.</summary>
    private const float Skin = 0.001f;

    /// <summary>How much the normal of a thing's side may lean up or down.</summary>
    private const float SteepestSide = 0.1f;

    [Authored] internal LayerMask _layerMask;
    [Authored] internal LayerMask _triggersMask;
    [Authored] internal float _distance = 15f;
    [Authored] internal LineVisual _lineRenderer = null!;

    private readonly RayHit[] _boxCastHits = new RayHit[MostBoxCastHits];
    private readonly BuildSnapping _snapping = new();

    public SpawnMode CurrentSpawnMode { get; private set; }

    /// <summary>How far one press turns the preview.</summary>
    public float RotateDegrees { get; set; }

    private Transform GhostRoot => _ghostRoot.Transform;

    public void SetSpawnMode(SpawnMode mode)
    {
        CurrentSpawnMode = mode;
        SetPivotCentred(mode == SpawnMode.BoxCast);
    }

    public void ResetGhostRotation() => GhostRoot.Rotation = Quaternion.Identity;

    public void TryUpdatePivot()
    {
        if (CurrentSpawnMode == SpawnMode.BoxCast)
            SetPivotCentred(true);
    }

    protected override void AfterUpdates()
    {
        if (!IsActive)
            return;

        RayHit aimed = ViewRay.HitOrGroundAhead(_distance, _layerMask);
        if (!TrySnapToBuilding(aimed.Distance))
            PlaceGhost(aimed);

        _itemIconRoot.Transform.Rotation = Quaternion.Identity;
        _lineRenderer.Points[0] = GhostRoot.Position;
        _lineRenderer.Points[1] = GhostRoot.Position + Vector3.Up * LineHeight;
    }

    /// <summary>How far a box reaches from its middle along a direction.</summary>
    private static float GetOrientedBoxSupportDistance(Vector3 halfExtents, Quaternion orientation, Vector3 direction) =>
        Vector3.Dot(halfExtents, Vector3.Abs(orientation.Inverted * direction.Normalized));

    private bool TrySnapToBuilding(float distance)
    {
        if (_ghost.CurrentBuildingPart is not { BuildType: not BuildType.None } part
            || _snapping.FindPose(part, _ghost.Transform.Pose, distance, _triggersMask) is not { } pose)
            return false;

        GhostRoot.Rotation = pose.Rotation * _ghost.Transform.LocalRotation.Inverted;
        GhostRoot.Position = pose.Position - GhostRoot.Rotation * _ghost.Transform.LocalPosition;
        return true;
    }

    private void PlaceGhost(RayHit aimed)
    {
        GhostRoot.Position = CurrentSpawnMode switch
        {
            SpawnMode.Grid => Vector3.Round(aimed.Point),
            SpawnMode.BoxCast when _ghost.TryGetTotalBoundsInSpace(GhostRoot, out Bounds box) =>
                PutDown(WithoutBuriedPart(box), aimed),
            _ => aimed.Point,
        };

        if (CurrentSpawnMode == SpawnMode.Normals && aimed.IsHit && !IsPlacingSpawner)
            GhostRoot.Rotation = Quaternion.FromTo(GhostRoot.Up, aimed.Normal) * GhostRoot.Rotation;
    }

    /// <summary>A trap stands on its origin. What lies below that, like half of a saw's blade, belongs in the floor.</summary>
    private Bounds WithoutBuriedPart(Bounds box) =>
        CurrentResourceEntity is BuildEntity piece && piece.ResourceTags.Contains(ResourceTag.Trap)
            ? Bounds.Between(box.Min with { Y = MathF.Max(box.Min.Y, _ghost.Transform.LocalPosition.Y) }, box.Max)
            : box;

    /// <summary>
    /// Where the root is with the preview's box on what is aimed at, or beside it on the same level or on the floor that it is sunk in.
    /// Without room there, its foot goes along the view as far as it can, and then down. It is never put wholly below what is aimed at,
    /// or nothing could hang on a wall.
    /// </summary>
    private Vector3 PutDown(Bounds box, RayHit aimed)
    {
        var halfExtents = Vector3.Max(box.Extents * GhostRoot.WorldScale, new Vector3(Skin));
        float lowest = aimed.Point.Y - 2f * Reach(Vector3.Up);
        Vector3 center = aimed.Point + aimed.Normal * Reach(aimed.Normal);
        if (aimed.IsHit && MathF.Abs(aimed.Normal.Y) < SteepestSide)
        {
            center.Y = aimed.Point.Y + Reach(Vector3.Up);
            center = Lower(center, MathF.Max(lowest, aimed.Collider.Bounds.Min.Y));
        }

        if (!aimed.IsHit || Overlap.Box(center, halfExtents, GhostRoot.Rotation, _layerMask, Triggers.Ignore).Length > 0)
        {
            Vector3 eye = ViewRay.Current.Origin, way = aimed.Point - eye;
            center = Slide(new Ray(eye + Vector3.Up * Reach(Vector3.Up), way), halfExtents, way.Length());
            if (aimed.IsHit)
                center = Lower(center + Vector3.Up * Skin, lowest);
        }

        return center - Vector3.TransformNormal(box.Center, GhostRoot.WorldMatrix);

        float Reach(Vector3 direction) => GetOrientedBoxSupportDistance(halfExtents, GhostRoot.Rotation, direction) + Skin;

        Vector3 Lower(Vector3 from, float foot) =>
            Slide(new Ray(from, Vector3.Down), halfExtents, from.Y - Reach(Vector3.Up) - foot + 2f * Skin);
    }

    /// <summary>Where a box stops on its way. What it is in at the start, such as a shape around the eye, doesn't hold it.</summary>
    private Vector3 Slide(Ray path, Vector3 halfExtents, float distance)
    {
        int count = Cast.BoxAll(
            path.Origin, halfExtents, GhostRoot.Rotation, path.Direction, _boxCastHits, distance, _layerMask, Triggers.Ignore);
        foreach (RayHit hit in _boxCastHits.AsSpan(0, count))
        {
            if (hit.Distance > 0f)
                distance = MathF.Min(distance, hit.Distance);
        }

        return path.PointAt(MathF.Max(distance - Skin, 0f));
    }

    /// <summary>A spawner is never centred: it is put down by its foot in every mode.</summary>
    private void SetPivotCentred(bool isCentred)
    {
        GhostPivotUtil.SetRootPivotAtGhostCenter(GhostRoot, _ghost.Transform, enabled: false);
        if (isCentred && !IsPlacingSpawner)
            GhostPivotUtil.SetRootPivotAtGhostCenter(GhostRoot, _ghost.Transform, enabled: true, forced: true);
    }

    private void StandGhostUpright() => GhostRoot.Angles = new Vector3(0f, GhostRoot.Angles.Y, 0f);

    private void RotateSpawnEntityLeft(ActionContext context)
    {
        Vector3 axis = CurrentSpawnMode == SpawnMode.Normals ? GhostRoot.Up : Vector3.Up;
        GhostRoot.Rotation = Quaternion.Around(axis, -RotateDegrees) * GhostRoot.Rotation;
        TryUpdatePivot();
    }

    private void RotateSpawnEntityVertical(ActionContext context)
    {
        if (IsPlacingSpawner)
            return;

        GhostRoot.Angles += new Vector3(0f, 0f, RotateDegrees);
        TryUpdatePivot();
    }

    private void RotateSpawnEntityReset(ActionContext context)
    {
        ResetGhostRotation();
        TryUpdatePivot();
    }
}
