/*
 * Turns an item chosen from the list of things in reach into an action of the controlled humanoid.
 * SetupItem either offers the buttons that fit a person or clicks the one fitting button by code,
 * so both routes end in OnActionButtonClicked, which acts and then closes the panel. Closing also
 * brings back the list, which hid itself when it opened this panel. Construct must have run before
 * anything is grabbed, driven or equipped, since those go through the controller's humanoid.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Systems.Player.Controllers;
using Core.Systems.InteractableSystem;

/// <summary>Offers what can be done with a person within reach. With anything else it does the one thing that fits, at once.</summary>
public sealed class UIHumanoidControllerActionsPanel : UIPanel
{
    [Authored] internal UIButton _closeButton = null!;
    [Authored] internal UIHumanoidControllerFoundedItemsWidget _itemsWidget = null!;
    [Authored] internal List<UIActionPreviewButton> _actionButtons = [];
    [Authored] internal UIInventoryPanel _characterInventory = null!;

    private HumanoidController _humanoidController = null!;

    public InteractableObject? InteractableObject { get; private set; }

    private Humanoid Player => _humanoidController.Humanoid;

    public void Construct(HumanoidController humanoidController) => _humanoidController = humanoidController;

    public void SetupItem(InteractableObject item)
    {
        InteractableObject = item;
        _actionButtons.ForEach(button => button.Deactivate());
        // The first matching case wins, so an item that is both driveable and grabbable is driven.
        // An item that fits no case leaves the panel open with none of the action buttons
        // activated.
        switch (item)
        {
            case Humanoid:
                ActivateButtonByType(ItemActionType.Grab);
                ActivateButtonByType(ItemActionType.Control);
                ActivateButtonByType(ItemActionType.Inventory);
                break;
            case IDriveable:
                ButtonOf(ItemActionType.Drive)?.SimulateClick();
                break;
            case IEquippable:
                ButtonOf(ItemActionType.Equip)?.SimulateClick();
                break;
            case IGrabbable:
                ButtonOf(ItemActionType.Grab)?.SimulateClick();
                break;
        }
    }

    public void ActivateButtonByType(ItemActionType type) => ButtonOf(type)?.Activate();

    // The buttons are the panel's own and end with it, so nothing needs unsubscribing.
    protected override void WhenCreated()
    {
        _actionButtons.ForEach(button => button.ItemActionButtonClicked += OnActionButtonClicked);
        _closeButton.ButtonClicked += _ => Close();
    }

    private UIActionPreviewButton? ButtonOf(ItemActionType type) => _actionButtons.Find(button => button.ItemActionType == type);

    private void OnActionButtonClicked(ItemActionType type)
    {
        // The item may have died while the panel stood open. IfAlive then gives null, no case
        // matches, and the panel only closes. The same happens with a vehicle that is blocked or
        // that the humanoid cannot drive.
        switch (type, InteractableObject.IfAlive())
        {
            // Stands before the IGrabbable case so that a person always goes through
            // GrabCharacter, whatever interfaces Humanoid has.
            case (ItemActionType.Grab, Humanoid other):
                Player.GrabCharacter(other);
                break;
            case (ItemActionType.Grab, IGrabbable item):
                Player.GrabItem(item);
                break;
            case (ItemActionType.Control, Humanoid other):
                other.TakeControl();
                break;
            case (ItemActionType.Drive, IDriveable { DrivingBlocked: false } vehicle) when Player.CanDrive:
                _humanoidController.Drive(vehicle);
                break;
            case (ItemActionType.Equip, IEquippable cloth):
                Player.EquipItem(cloth);
                break;
            case (ItemActionType.Inventory, Humanoid other):
                // The person is set first, because Show draws and watches whoever is set at that
                // moment.
                _characterInventory.InitHumanoid(other);
                _characterInventory.Show();
                break;
        }

        Close();
    }

    private void Close()
    {
        Hide();
        _itemsWidget.ShowCanvasGroup();
    }
}
