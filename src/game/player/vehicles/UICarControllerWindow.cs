/*
 * Opens the window with the nitro and light-bar buttons shown or hidden by what the controller
 * reports. Construct must come before Open, since the button checks and the Vehicle that the base
 * class subscribes to both read the controller.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Gameplay.Entities._Base;
using CodeBase.Infrastructure.Systems.Player.Controllers;

/// <summary>The HUD of a car. It shows only the buttons of what the car has.</summary>
public sealed class UICarControllerWindow : UIRightableVehicleWindow
{
    [Authored] internal UIButton _nitroButton = null!;
    [Authored] internal UIButton _lightbarButton = null!;

    private CarController _carController = null!;

    protected override RightableVehicle Vehicle => _carController.Car;

    public void Construct(CarController carController) => _carController = carController;

    public override Task Open(params object?[] parameters)
    {
        _nitroButton.SetActive(_carController.HasNitro);
        _lightbarButton.SetActive(_carController.HasLightbar);
        return base.Open(parameters);
    }
}
