namespace Core.Player.Controllers;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.Player;
using Tarnwick.Toolkit.UI;

/// <summary>
/// The base of the older controllers. Whatever one subscribes through the methods here ends with it. Binding another entity disposes
/// the controller before the call returns.
/// </summary>
public abstract class CapabilityController(IInputService inputService, IPlayer player) : InputListener, IInteractableController
{
    protected IPlayer Player => player;

    protected IPlayerCamera Camera => player.PlayerCamera;

    protected InputData Input => inputService.InputData;

    protected bool IsThirdPerson => Camera.CurentObserveSetup.ObserveMode == ObserveMode.TPP;

    protected sealed override bool IsEntityAlive => player.BindedInteractable is not { } entity || entity.IsAlive();

    /// <summary>While this runs, the player is still bound to the entity before.</summary>
    public abstract void Init();

    public virtual void Update()
    {
    }

    public void Dispose()
    {
        StopListening();
        if (IsEntityAlive)
            HandBack();
    }

    /// <summary>Leaves the entity to itself, with nothing still held down. Skipped when it has been destroyed.</summary>
    protected virtual void HandBack()
    {
    }

    protected void SwitchView(IObserveable observed) => Camera.SetObserveSetup(IsThirdPerson ? observed.FPPSetup : observed.TPPSetup);

    /// <summary>Where a stick points in the world as the camera sees it, at full length however slightly it is pushed.</summary>
    protected Vector3 AsSeenFromCamera(Vector2 stick) => Camera.CameraRoot.Rotation * new Vector3(stick.X, 0f, stick.Y).Normalized;

    protected void GoBack() => player.BindInteractable(player.WayBack);

    /// <summary>For a seat to call when it has lost its driver.</summary>
    protected void GoBackWith(IDriver driver) => GoBack();

    /// <summary>A player who has no body to go back to keeps the borrowed one.</summary>
    protected void GiveMindBack()
    {
        if (player.WayBack is not null)
            GoBack();
        else if (player.OwnBody is null)
            Toast.Refuse(PlayerManager.NoOwnBody);
    }
}
