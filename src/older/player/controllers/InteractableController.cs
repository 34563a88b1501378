/*
 * Looks up in Init what the entity can do and wires only that, so each capability may be missing.
 */
namespace Core.Player.Controllers;

using CodeBase.Infrastructure.Services;
using Game.InteractiveSystem;

/// <summary>Serves whatever no other controller does, such as a ball or the free camera: it follows, moves and jumps what it can.</summary>
public sealed class InteractableController : CapabilityController
{
    private readonly IInteractable _interactable;
    private IMoveable? _bindedMoveable;

    public InteractableController(InputService inputService, IPlayer player, IInteractable interactable) : base(inputService, player)
    {
        _interactable = interactable;
        Log.Info("SIMPLE BINDED!");
    }

    public override void Init()
    {
        // Stays null for an entity that cannot move, and then Update and HandBack give no orders.
        _bindedMoveable = _interactable.GetInteractive<IMoveable>();
        if (_interactable.TryGetInteractive(out IObserveable? observed))
            Camera.SetObserveSetup(observed.TPPSetup);
        if (_interactable.TryGetInteractive(out IJumpable? jumpable))
            OnPerformed(Input.Humanoid.Jump, jumpable.Jump);
        if (_interactable.HasInteractive<IMindController>())
            OnPerformed(Input.Humanoid.BreakControll, GiveMindBack);
    }

    public override void Update()
    {
        Vector2 stick = Input.Humanoid.Move.Vector;
        Transform view = Camera.Camera.Transform;
        // Unlike AsSeenFromCamera this keeps the stick's strength, so half a push gives half the
        // vector. Forward carries the camera's pitch, so looking down also moves down.
        _bindedMoveable?.Move(view.Forward * stick.Y + view.Right * stick.X, local: false);
    }

    protected override void HandBack() => _bindedMoveable?.StopMoving();
}
