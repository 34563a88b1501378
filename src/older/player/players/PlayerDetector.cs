using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;

/// <summary>Keeps a collector at the point that the player looks at, and passes on what it finds. It never finds the player.</summary>
public sealed class PlayerDetector : Component, IPlayerDetector<IInteractive<IInteractable>>
{
    private const int MostHits = 16;

    /// <summary>Where the camera is mounted, behind the pivot that is its parent.</summary>
    [Authored] internal Transform _view = null!;
    [Authored] internal IPlayer _player = null!;
    [Authored] internal InteractableObjectCollector _interactableObjectCollector = null!;
    [Authored] internal InteractiveObjectCollector _interactiveObjectCollector = null!;
    [Authored] internal LayerMask _raycastLayerMask;

    /// <summary>How far the player reaches beyond the pivot of the camera.</summary>
    [Authored] internal float _raycastDistance;

    private readonly RayHit[] _hits = new RayHit[MostHits];

    public event Action<IInteractable?>? NearestObjectChanged;

    public event Action<IInteractive<IInteractable>?>? NearestInteractiveObjectChanged;

    public IInteractable? NearestObject { get => field.IfAlive(); private set; }

    public IInteractive<IInteractable>? NearestInteractiveObject { get => field.IfAlive(); private set; }

    public bool IsActive => _interactableObjectCollector.SceneObject.IsActive;

    public void Activate() => SwitchCollectors(true);

    public void Deactivate() => SwitchCollectors(false);

    protected override void WhenCreated()
    {
        _interactableObjectCollector.NearestObjectChanged += Relay;
        _interactiveObjectCollector.NearestObjectChanged += Relay;
        _player.BindedInteractableChanged += Overlook;
    }

    protected override void EachFrame()
    {
        if (!IsActive)
            return;

        // Whoever is seen from the side reaches what lies about them.
        IInteractable? bound = _player.BindedInteractable.IfAlive();
        if (bound?.GetInteractive<ICharacter>() is { TPPSetup.RotationFreeze: true })
        {
            _interactableObjectCollector.Transform.Position = bound.Place.Position;
            return;
        }

        Transform view = _view;
        Transform? body = bound?.Root;
        float setBack = -view.LocalPosition.Z;
        float reach = (_raycastDistance + setBack) * (body?.WorldScale.X ?? 1f) - setBack;

        // From the pivot on, so that a wall behind the player's back does not hide what lies ahead.
        Vector3 pivot = view.Position + view.Forward * setBack;
        _interactableObjectCollector.Transform.Position = pivot + view.Forward * FreeDistance(pivot, view.Forward, reach, body);
        _interactiveObjectCollector.Transform.Pose = new Pose(pivot, view.Rotation);
    }

    private float FreeDistance(Vector3 origin, Vector3 direction, float reach, Transform? body)
    {
        int count = Cast.RayAll(origin, direction, _hits, reach, _raycastLayerMask, Triggers.Ignore);
        foreach (RayHit hit in _hits.AsSpan(0, count))
        {
            if (body is null || !hit.Collider.Transform.IsWithin(body))
                reach = Math.Min(reach, hit.Distance);
        }

        return reach;
    }

    private void Overlook(IInteractable? bound) => _interactableObjectCollector.ItemSensor.Ignored = bound is null ? [] : [bound.Root];

    private void SwitchCollectors(bool isActive)
    {
        _interactableObjectCollector.SetActive(isActive);
        _interactiveObjectCollector.SetActive(isActive);
    }

    private void Relay(IInteractable? nearest)
    {
        NearestObject = nearest;
        NearestObjectChanged?.Invoke(nearest);
    }

    private void Relay(IInteractive<IInteractable>? nearest)
    {
        NearestInteractiveObject = nearest;
        NearestInteractiveObjectChanged?.Invoke(nearest);
    }
}
