using CodeBase.Infrastructure.Services;
using Game.InteractiveSystem;

/// <summary>What the older players share: one bound entity, and the one controller that serves it.</summary>
public abstract class PlayerBase : Component, IPlayer
{
    private readonly PlayerTrail _trail = new();
    private IHealth? _livingHealth;

    public event Action<IInteractable?>? BindedInteractableChanged;

    /// <summary>Raised once for each binding, when the health of the bound entity has ended.</summary>
    public event Action? ControlledInteractableDead;

    public Transform Root => Transform;

    public IPlayerCamera PlayerCamera { get; set; } = null!;

    public IPlayerDetector<IInteractive<IInteractable>> PlayerDetector { get; set; } = null!;

    public IInteractable? BindedInteractable { get; private set; }

    public IInteractable? LastInteractable { get; set; }

    public IInteractable? OwnBody => _trail.OwnBody;

    public IInteractable? WayBack => _trail.WayBack;

    public bool MindControlBlocked { get; set; }

    public IInteractableController? CurrentInteractableController { get; private set; }

    protected InputService InputService { get; private set; } = null!;

    protected abstract bool RemembersReleased { get; }

    public void Construct(InputService inputService) => InputService = inputService;

    public void BindInteractable(IInteractable? interactable)
    {
        // First, so that the controller does not hear of the driver whom this puts out.
        DisposeController();
        _trail.MoveTo(interactable);
        if (interactable is not null)
        {
            Take(interactable);
        }
        else
        {
            if (RemembersReleased)
                LastInteractable = BindedInteractable;
            ReleaseInteractable();
        }

        BindedInteractableChanged?.Invoke(BindedInteractable);
    }

    /// <summary>Only forgets the entity: its controller runs on, and nobody is told.</summary>
    public void ReleaseInteractable() => (BindedInteractable, _livingHealth) = (null, null);

    public void Dispose()
    {
        DisposeController();
        ReleaseInteractable();
    }

    protected abstract IInteractableController CreateController(IInteractable interactable);

    protected override void WhenDisabled() => Dispose();

    protected override void EachFrame()
    {
        if (BindedInteractable is { } bound && !bound.IsAlive())
            BindInteractable(WayBack);

        if (_livingHealth is { IsHealthEnded: true })
        {
            _livingHealth = null;
            ControlledInteractableDead?.Invoke();
        }

        CurrentInteractableController?.Update();
    }

    private void Take(IInteractable interactable)
    {
        CurrentInteractableController = CreateController(interactable);

        // The controller of a seat finds who is getting in as the entity that is still bound.
        CurrentInteractableController.Init();
        (LastInteractable, BindedInteractable) = (BindedInteractable, interactable);
        _livingHealth = interactable.GetInteractive<IHealth>();
    }

    private void DisposeController()
    {
        CurrentInteractableController?.Dispose();
        CurrentInteractableController = null;
    }
}
