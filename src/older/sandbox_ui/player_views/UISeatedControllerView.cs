/*
 * Sets up the fire, aim and gun buttons shared by the views of vehicles that a player sits in.
 * WhenApplied takes the player's current controller, sets the buttons from it and follows its
 * aiming. If there are guns, OfferGuns makes a button for each without holding up the rest, and a
 * click changes the active gun and moves the highlight. Derived views change the outcome through
 * CanShoot and CanAim, and call the base first when they need Controller.
 */
using Core.Player.Controllers;

/// <summary>The base of the views of older vehicles: the controls that fire and aim, and a button for each gun.</summary>
public abstract class UISeatedControllerView<TVehicle> : UIControllerView<TVehicle> where TVehicle : class, IVehicle
{
    [Authored] internal SceneObject _shotButton = null!;
    [Authored] internal SceneObject _shotAdditionalButton = null!;
    [Authored] internal SceneObject? _aimButton;
    [Authored] internal SceneObject? _relaxButton;
    [Authored] internal SceneObject? _viewModeButton;

    /// <summary>Shown while aiming.</summary>
    [Authored] internal SceneObject? _aimUi;

    /// <summary>
    /// The one highlighted gun button, forgotten on Dispose so that the next vehicle starts with
    /// none.
    /// </summary>
    private UIModesButton? _activeButton;

    protected SeatedController Controller { get; private set; } = null!;

    protected virtual bool CanShoot => Controlled.Interactable.HasInteractive<VehicleStaticGun>();

    protected virtual bool CanAim => Controller.SelectedGun is not null;

    protected override void WhenApplied()
    {
        // The player's controller must already be a SeatedController here, or the cast throws. The
        // local is what the undo uses, since the property is overwritten the next time the view is
        // applied.
        SeatedController controller = Controller = (SeatedController)Player.CurrentInteractableController!;
        _shotButton.SetActive(CanShoot);
        _shotAdditionalButton.SetActive(CanShoot);
        _viewModeButton?.SetActive(!Controlled.FPPSetup.Blocked);
        // Reads CanAim, which may use Controller, so the assignment above has to come first.
        AimStateChanged(controller.IsAiming);
        controller.AimStateChanged += AimStateChanged;
        UndoWhenDisposed(() =>
        {
            controller.AimStateChanged -= AimStateChanged;
            _activeButton = null;
        });

        if (controller.Guns.Count > 0)
            OfferGuns(controller).Unawaited();
    }

    private void AimStateChanged(bool isAiming)
    {
        // If CanAim is false, all three are hidden. Otherwise aiming swaps the aim button for the
        // relax button and the aim display.
        _aimButton?.SetActive(CanAim && !isAiming);
        _relaxButton?.SetActive(CanAim && isAiming);
        _aimUi?.SetActive(CanAim && isAiming);
    }

    private async Task OfferGuns(SeatedController controller)
    {
        _modesPanel.Show();
        List<UIModesButton> buttons = await _modesPanel.CreateModesButtons(controller.Guns.Select(gun => gun.UIShotButtonViewType));
        // While the buttons were being made, the view may have been disposed or applied to another
        // vehicle. Going on would tie clicks to the former controller's guns.
        if (!Initialized || controller != Controller)
            return;

        // Pairs by position, so the buttons must come in the order of the guns.
        foreach ((UIModesButton button, IVehicleGun gun) in buttons.Zip(controller.Guns))
        {
            OnClick(button, () =>
            {
                controller.ChangeActiveGun(gun);
                SetActiveModeButton(button);
            });

            if (gun == controller.SelectedGun)
                SetActiveModeButton(button);
        }
    }

    private void SetActiveModeButton(UIModesButton button)
    {
        // The old button goes dark first, so choosing the same gun again still leaves it lit.
        _activeButton?.Unhighlight();
        (_activeButton = button).Highlight();
    }
}
