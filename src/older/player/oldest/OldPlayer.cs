/*
 * Steers one bound entity each frame from the move stick and the camera rig, and tells listeners
 * about changes of entity, view, aim and nearest object, and about death. Init and Dispose start
 * and end the key commands along with the binding, Bind and Unbind change only the entity, and
 * SetController changes only the view. They share _curentController, which is released before it
 * gets another entity. Construct has to come before Init, because the commands read the input
 * service.
 */
using CodeBase.Infrastructure.Services;
using Game.InteractiveSystem;

/// <summary>The first player of all. It reads the input itself, and plays any entity through one of its two views.</summary>
public sealed partial class OldPlayer : Component, IInitiable<IInteractable>, IPlayer
{
    public const string BodyTag = "Player";

    private const float LookDistance = 10f;

    [Authored] internal PlayerCamera _camera = null!;
    [Authored] internal PlayerDetector _interactableDetector = null!;
    [Authored] internal PlayerController _curentController = null!;
    [Authored] internal TPPController _TPPController = null!;
    [Authored] internal FPPController _FPPController = null!;

    private InputService _inputService = null!;
    private Commands? _commands;
    /// <summary>
    /// Remembered so that Unbind leaves the same health that Bind subscribed to, without asking an
    /// entity that may be gone.
    /// </summary>
    private IHealth? _bindedHealth;

    /// <summary>A vehicle is steered in the rig's own space, and all else in the world's.</summary>
    private bool _directInput = true;

    public event Action<bool>? AimStateChanged;

    public event Action<IInteractable?>? BindedInteractableChanged;

    public event Action<IInteractable?>? NearestInteractableObjectChanged;

    public event Action<IInteractive<IInteractable>?>? NearestInteractiveObjectChanged;

    public event Action<ObserveMode>? CameraModeChanged;

    public event Action? ControlledInteractableDead;

    public IInteractable? BindedInteractable { get; private set; }

    /// <summary>
    /// Dispose moves the bound entity here, so a second Dispose in a row leaves null.
    /// </summary>
    public IInteractable? LastInteractable { get; set; }

    /// <summary>
    /// Looked up by tag at each read, and null while nothing in the scene has the tag.
    /// </summary>
    public IInteractable? OwnBody => Scene.FindTagged(BodyTag)?.Get<IInteractable>();

    /// <summary>
    /// A driver who got in with a body taken over returns to that body and not to the player's own,
    /// unless it is gone. On foot the way back is the own body.
    /// </summary>
    public IInteractable? WayBack => _directInput ? OwnBody : LastInteractable.IfAlive() ?? OwnBody;

    public bool IsDriving => !_directInput;

    public bool MindControlBlocked { get; set; }

    public ObserveMode CurentCameraMode => _curentController == _FPPController ? ObserveMode.FPP : ObserveMode.TPP;

    Transform IPlayer.Root => Transform;

    IPlayerDetector<IInteractive<IInteractable>> IPlayer.PlayerDetector => _interactableDetector;

    IPlayerCamera IPlayer.PlayerCamera => throw new NotSupportedException("The oldest player's rig takes no camera setups.");

    IInteractableController? IPlayer.CurrentInteractableController => null;

    public void Construct(InputService inputService) => _inputService = inputService;

    public void Init(IInteractable initData)
    {
        // Ends the earlier subscriptions, or each key would act twice after a second Init. It also
        // records the entity being left.
        Dispose();
        _commands = new Commands(this);
        Bind(initData);
    }

    public void Dispose()
    {
        _commands?.End();
        _commands = null;
        Unbind();
        (LastInteractable, BindedInteractable) = (BindedInteractable, null);
    }

    void IPlayer.BindInteractable(IInteractable? interactable)
    {
        if (interactable is null)
            Dispose();
        else
            Init(interactable);
    }

    void IPlayer.ReleaseInteractable() => Dispose();

    protected override void WhenDestroyed() => _commands?.End();

    protected override void EachFrame()
    {
        Transform rig = _camera.Transform;
        Vector2 stick = _inputService.InputData.Humanoid.Move.Vector;
        Vector3 direction = (rig.Forward * stick.Y + rig.Right * stick.X).Normalized;
        // On foot the direction stays in world space. For a vehicle the rig's rotation is taken
        // out again, so a stick at (0, 1) gives (0, 0, 1) wherever the camera looks.
        _curentController.Move(_directInput ? direction : rig.Rotation.Inverted * direction, local: !_directInput);
        _curentController.Rotate(rig.Forward);
        _curentController.LookAt(rig.Position + rig.Forward * LookDistance);
    }

    private void Unbind()
    {
        _bindedHealth?.HealthEnded -= ReportDeath;
        _bindedHealth = null;
        // Detached before Dispose, which may lower the weapon and so raise Aimed for an entity
        // that is being left.
        _curentController.Aimed -= RelayAim;
        _curentController.Dispose();
    }

    private void Bind(IInteractable entity)
    {
        // The controller stops the old entity's movement and shooting as it lets go, so this has
        // to happen before it is given the new one.
        Unbind();
        _directInput = !entity.HasInteractive<IVehicle>();
        _bindedHealth = entity.GetInteractive<IHealth>();
        _bindedHealth?.HealthEnded += ReportDeath;
        BindedInteractable = entity;
        _curentController.Init(entity);
        _curentController.Aimed += RelayAim;

        IObserveable? observed = entity.GetInteractive<IObserveable>();
        // An entity without observe points is watched from its root, and one that lacks only the
        // first-person setup uses the root for that view.
        _camera.Init(observed?.TPPSetup.Root ?? entity.Root, observed?.FPPSetup?.Root ?? entity.Root);
        // This can only clear the flag: once an entity without observe points has been bound,
        // binding another that has them does not set it again.
        _camera._lookAtObservePoint &= observed is not null;
        if (entity.HasInteractive<IGrabber>())
            _interactableDetector.Activate();
        else
            _interactableDetector.Deactivate();

        NearestInteractableObjectChanged?.Invoke(_interactableDetector.NearestObject);
        BindedInteractableChanged?.Invoke(entity);
    }

    /// <summary>
    /// Needs a bound entity, which the commands that call it have. The controller may be the
    /// current one, which is then released and bound afresh. CameraModeChanged is raised in
    /// between, while neither view is bound.
    /// </summary>
    private void SetController(PlayerController controller)
    {
        _curentController.Aimed -= RelayAim;
        _curentController.Dispose();
        _curentController = controller;
        _camera.FPPmode = CurentCameraMode == ObserveMode.FPP;
        CameraModeChanged?.Invoke(CurentCameraMode);
        controller.Init(BindedInteractable!);
        controller.Aimed += RelayAim;
    }

    private void RelayAim(IAimable? aimable, bool isAiming) => AimStateChanged?.Invoke(isAiming);

    private void ReportDeath(IHealth health) => ControlledInteractableDead?.Invoke();
}
