namespace CodeBase.Infrastructure.Systems.Player;

using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.Player.Controllers;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.UI;

/// <summary>Lets the player control one object of the world at a time, by running its controller and showing its HUD.</summary>
public sealed class PlayerManager : Component, IPlayerControl
{
    public const string TemplatePath = "PlayerManager";

    internal const string NoOwnBody = "Your own body is gone. Respawn gives you a new one";

    private EntityControllersFactory _controllersFactory = null!;
    private UIService _uiService = null!;
    private ControllersData _controllersData = null!;
    private Type? _window;

    public Transform Root => Transform;

    public PlayerPresence Presence { get; } = new();

    public IInteractableObjectController? CurrentInteractableObjectController { get; private set; }

    /// <summary>The object that was released last. It may have been destroyed since.</summary>
    public IInteractable? LastBindedInteractable { get; private set; }

    public void Construct(EntityControllersFactory controllersFactory, UIService uiService, ControllersData controllersData) =>
        (_controllersFactory, _uiService, _controllersData) = (controllersFactory, uiService, controllersData);

    /// <summary>Does not look at whether the object blocks control.</summary>
    /// <returns>False, with nothing changed, for an object that is gone or has no controller.</returns>
    public bool TryBindInteractable(IInteractable? interactable)
    {
        if (!interactable.IsAlive() || _controllersData.FindPair(interactable) is not { } pair)
            return false;

        ReleaseInteractable();
        if (interactable is InteractableObject entity)
            Presence.MoveTo(entity);

        IInteractableObjectController controller = _controllersFactory.CreateController(interactable)!;
        (CurrentInteractableObjectController, _window) = (controller, pair.Window);
        controller.Init();
        controller.ChangeControllableObject += CurrentInteractableObjectControllerOnChangeControllableObject;
        controller.ReturnToInitialObject += CurrentInteractableObjectControllerOnReturnToInitialObject;
        if (pair.Window is not null)
            _uiService.OpenWindow(pair.Window).Unawaited();

        return true;
    }

    /// <summary>Binds whatever the player is in by now. With no body left they control nothing, until they respawn or fly.</summary>
    public void ReturnToPlace()
    {
        if (!TryBindInteractable(Presence.Place ?? FindInitialObject()))
            ReleaseInteractable();
    }

    public void ReleaseInteractable()
    {
        if (CurrentInteractableObjectController is not { } controller)
            return;

        LastBindedInteractable = controller.Interactable;
        controller.Dispose();
        controller.ChangeControllableObject -= CurrentInteractableObjectControllerOnChangeControllableObject;
        controller.ReturnToInitialObject -= CurrentInteractableObjectControllerOnReturnToInitialObject;
        _controllersFactory.DestroyController(controller.GetType());
        if (_window is not null)
            _uiService.CloseWindow(_window);

        (CurrentInteractableObjectController, _window) = (null, null);
    }

    public void TrySetCameraActive(bool active) => GetInChildren<Camera>(includeInactive: true)?.SetActive(active);

    public void Dispose() => ReleaseInteractable();

    protected override void AfterUpdates() => CurrentInteractableObjectController?.Update();

    private static IInteractable? FindInitialObject()
    {
        if (PlayerPresence.OwnBody is not { } body)
            return Scene.Find<IPlayerHome>();

        Log.Info($"Player founded: {body.SceneObject.Name}");
        return PlayerPresence.PlaceOf(body);
    }

    private void CurrentInteractableObjectControllerOnChangeControllableObject(IInteractable interactable) =>
        TryBindInteractable(interactable.IfAlive() ?? FindInitialObject());

    private void CurrentInteractableObjectControllerOnReturnToInitialObject()
    {
        // A vehicle that is destroyed under a borrowed driver leaves the player in that driver.
        if (!CurrentInteractableObjectController!.Interactable.IsAlive())
            ReturnToPlace();
        else if (!TryBindInteractable(FindInitialObject()))
            Toast.Refuse(NoOwnBody);
    }
}
