/*
 * Shows the driver of a craft the buttons that fit it, and passes their clicks on to the seat or
 * the controller. Construct has to run first, as it stores the controller that WhenOpening takes
 * the chair from. WhenOpening reads once what the chair has, so a module gained or lost later does
 * not change the buttons until the window opens again.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Gameplay.Crafts;
using CodeBase.Infrastructure.Systems.Player;
using CodeBase.Infrastructure.Systems.Player.Controllers;
using Tarnwick.Engine.Input;

/// <summary>The HUD of a craft: a switch for each kind of module that it has, and the way out.</summary>
public sealed class UIVehicleCraftControllerWindow : UIServiceWindow
{
    /// <summary>Only for a test drive: in the sandbox, Esc opens the menu.</summary>
    [Authored] internal ClosesOnEscape _wayBackToBuilding = null!;

    [Authored] internal UIButton _outButton = null!;
    [Authored] internal UIButton _switchViewModeButton = null!;
    [Authored] internal SceneObject _modulesRoot = null!;
    [Authored] internal UIHighlightedButton _hoversButton = null!;
    [Authored] internal UIHighlightedButton _turbinesButton = null!;
    [Authored] internal UIHighlightedButton _sawsButton = null!;
    [Authored] internal UIHighlightedButton _propellersButton = null!;
    [Authored] internal UIHighlightedButton _turnChainsButton = null!;
    [Authored] internal UIHighlightedButton _bendChainsButton = null!;
    [Authored] internal UIHighlightedButton _expandChainsButton = null!;

    private PlayerManager _playerManager = null!;
    private VehicleCraftController _controller = null!;

    /// <summary>
    /// The cast needs a craft controller to be the current one: another kind throws here, while
    /// null passes and only fails in WhenOpening.
    /// </summary>
    public void Construct(PlayerManager playerManager) =>
        (_playerManager, _controller) = (playerManager, (VehicleCraftController)playerManager.CurrentInteractableObjectController!);

    protected override void WhenOpening(object?[] parameters)
    {
        Chair chair = _controller.Chair;
        _modulesRoot.SetActive(chair.HasAnyModules);
        _switchViewModeButton.SetActive(_controller.CanSwitchView);
        _wayBackToBuilding.IsEnabled = !chair.HasDriver;
        Offer(_outButton, _playerManager.LastBindedInteractable is not null, Leave);
        Offer(_hoversButton, chair.HasHovers, chair.ToggleHovers);
        Offer(_turbinesButton, chair.HasTurbines, chair.ToggleTurbines);
        Offer(_sawsButton, chair.HasSaws, chair.ToggleSaws);
        Offer(_propellersButton, chair.HasPropellers, chair.TogglePropellers);
        Offer(_turnChainsButton, chair.HasTurnChains, chair.ToggleTurnChain);
        Offer(_bendChainsButton, chair.HasBendChains, chair.ToggleBendChain);
        Offer(_expandChainsButton, chair.HasExpandChains, chair.ToggleExpandChain);
    }

    /// <summary>
    /// The click is bound even for a button that stays hidden, so showing it later is enough to
    /// make it work.
    /// </summary>
    private void Offer(UIButton button, bool isOffered, Action action)
    {
        button.SetActive(isOffered);
        OnClick(button, action);
    }

    /// <summary>
    /// The driver is checked at the click and not at opening. Without a driver Out would do
    /// nothing, so a test drive has to end through ReturnToBuilding.
    /// </summary>
    private void Leave()
    {
        if (_controller.Chair.HasDriver)
            _controller.Out();
        else
            _controller.ReturnToBuilding();
    }
}
