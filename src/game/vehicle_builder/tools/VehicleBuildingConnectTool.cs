/*
 * Lets the player weld bodies in the vehicle builder and cut ropes. Aim keeps the body and the
 * connection in view up to date, moves the markers and raises the two events when a target
 * changes. Weld works in two presses, with _firstConnectPoint holding the state between them, and
 * casts its own ray instead of using the body that Aim found. Activate colours the connections in
 * the scene and Deactivate takes that back, so the two belong together. Connections of type Jel
 * are left out of highlighting and aiming.
 */
namespace CodeBase.Gameplay.Crafts;

using CodeBase.Gameplay.Sandbox;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

public enum WeldMode { Beam, Rope }

/// <summary>Joins two picked points with a beam or a rope, and removes the rope in view.</summary>
public sealed class VehicleBuildingConnectTool : VehicleBuildingTool
{
    [Authored] internal Transform _weldPoint = null!;
    [Authored] internal SceneObject _weldConnectPoint = null!;
    [Authored] internal LineVisual _weldConnectLine = null!;
    [Authored] internal Material _deleteConnectionMaterial = null!;
    [Authored] internal Material _highlightConnectionMaterial = null!;
    [Authored] internal PhysicalConnectionParameters _beam = null!;
    [Authored] internal PhysicalConnectionParameters _rope = null!;
    [Authored] internal float _maxDistance;
    [Authored] internal LayerMask _layerMask;
    [Authored] internal LayerMask _connectionLayerMask;
    [Authored] internal SoundSource? _weldSource;

    private Body? _lastCatchedRigidbody;
    private PhysicalConnection? _lastCatchedPhysicalConnection;
    /// <summary>
    /// Null while no weld is under way. Its body can be destroyed between the presses, so it is
    /// checked for life before use.
    /// </summary>
    private ConnectPoint? _firstConnectPoint;

    public event Action<bool>? HasWeldTargetChanged;

    public event Action<bool>? HasDeleteConnectionChanged;

    public WeldMode CurrentWeldMode { get; private set; }

    public override void Activate()
    {
        HighlightLines(_highlightConnectionMaterial);
        base.Activate();
    }

    /// <summary>
    /// The targets and the first point are cleared before ShowMarkers, which hides the markers
    /// because it finds neither.
    /// </summary>
    public override void Deactivate()
    {
        (_lastCatchedRigidbody, _lastCatchedPhysicalConnection) = (null, null);
        Break();
        ShowMarkers();
        HighlightLines(null);
        HasDeleteConnectionChanged?.Invoke(false);
        base.Deactivate();
    }

    public void SetMode(WeldMode mode) => CurrentWeldMode = mode;

    /// <summary>
    /// Drops a weld that was begun, so the next press picks a first point again.
    /// </summary>
    public void Break() => _firstConnectPoint = null;

    /// <summary>Picks the first point, or else the second and connects them.</summary>
    public void Weld()
    {
        ConnectPoint? picked = Pick();
        if (picked is not null)
            _weldSource?.Play();

        // If the first body is gone, this press counts as a first pick. A press that hits nothing
        // stores null, so no weld is begun.
        if (_firstConnectPoint is not { } first || !first.Rigidbody.IsAlive())
        {
            _firstConnectPoint = picked;
            return;
        }

        // Forgotten before the second pick is checked, so pressing on empty space or on the first
        // body again cancels the weld.
        Break();
        if (picked is null || picked.Rigidbody == first.Rigidbody)
            return;

        PhysicalConnection made =
            InteractableObjectPhysicalConnector.Connect(first, picked, CurrentWeldMode == WeldMode.Rope ? _rope : _beam);
        NoteChange();
        // Activate coloured only the connections that existed then, so a new one has to be
        // coloured here.
        if (made is not Jel)
            Highlight(made, _highlightConnectionMaterial);
    }

    public void DeleteConnection()
    {
        // Other connections can be aimed at as well, but only a rope that still exists is removed.
        if (_lastCatchedPhysicalConnection.IfAlive() is not Rope rope)
            return;

        rope.DestroySelf();
        NoteChange();
    }

    protected override void ListenToInput()
    {
        OnPress(Input.VehicleBuilding.Controll, Weld);
        OnPress(Input.VehicleBuilding.Delete, DeleteConnection);
    }

    /// <summary>
    /// AimAtBody has to come before ShowMarkers, which draws from the body and the weld point that
    /// it sets.
    /// </summary>
    protected override void Aim()
    {
        AimAtBody();
        ShowMarkers();
        AimAtConnection();
    }

    /// <summary>
    /// Null takes the highlight away again. The scene is searched on each call, so connections made
    /// since the last one are included.
    /// </summary>
    private static void HighlightLines(Material? material)
    {
        foreach (PhysicalConnection connection in Scene.FindAll<PhysicalConnection>().Where(connection => connection is not Jel))
            Highlight(connection, material);
    }

    private void AimAtBody()
    {
        RayHit hit = ViewRay.Hit(_maxDistance, _layerMask);
        if (hit.IsHit)
            _weldPoint.SetPose(hit.Point, Quaternion.Looking(-hit.Normal));

        // Something solid that belongs to no entity leaves the last body as the target, though the
        // weld point has already moved there. The event is raised on a change of body, not on each
        // aim.
        if (hit.Body == _lastCatchedRigidbody || (hit.IsHit && hit.Owner<InteractableObject>() is null))
            return;

        _lastCatchedRigidbody = hit.Body;
        HasWeldTargetChanged?.Invoke(hit.IsHit);
    }

    private void ShowMarkers()
    {
        bool hasTarget = _lastCatchedRigidbody.IsAlive();
        bool hasFirst = _firstConnectPoint?.Rigidbody.IsAlive() == true;
        _weldPoint.SceneObject.SetActive(hasTarget);
        _weldConnectPoint.SetActive(hasFirst);
        _weldConnectLine.IsEnabled = hasFirst && hasTarget;
        if (!hasFirst)
            return;

        // Worked out anew on each call, so the marker and the line follow a first body that moves.
        _weldConnectLine.Points[0] = _weldConnectPoint.Transform.Position = _firstConnectPoint!.WorldConnectPoint;
        _weldConnectLine.Points[1] = _weldPoint.Position;
    }

    private void AimAtConnection()
    {
        Cast.Ray(ViewRay.Current, out RayHit hit, _maxDistance, _connectionLayerMask);
        PhysicalConnection? connection = hit.Owner<PhysicalConnection>() is { } found and not Jel ? found : null;
        if (connection == _lastCatchedPhysicalConnection)
            return;

        // The former connection gets the plain highlight back before the new one takes the delete
        // colour, so at most one is marked for deletion. Either may be null, when the view enters
        // or leaves a connection.
        Highlight(_lastCatchedPhysicalConnection, _highlightConnectionMaterial);
        Highlight(_lastCatchedPhysicalConnection = connection, _deleteConnectionMaterial);
        HasDeleteConnectionChanged?.Invoke(connection is not null);
    }

    private ConnectPoint? Pick()
    {
        RayHit hit = ViewRay.Hit(_maxDistance, _layerMask);
        if (hit.Body is not { } body)
        {
            Log.Info(hit.IsHit ? "Nothing to catch! Collider has null RB" : "Nothing to catch! Null RB");
            return null;
        }

        // The point is kept in the body's local space, so it stays on the same spot of the body
        // when that moves or turns.
        return hit.Owner<InteractableObject>() is { } entity
            ? new ConnectPoint(entity, body, hit.Collider, body.Transform.PointToLocal(hit.Point))
            : null;
    }
}
