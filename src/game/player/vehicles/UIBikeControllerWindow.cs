/*
 * Hands the window's two gauges the controller and nitrous components found on the controller's
 * bike, so Construct has to run before either gauge needs its source.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Systems.Player.Controllers;
using Wendleby;

/// <summary>The HUD of a motorbike.</summary>
public sealed class UIBikeControllerWindow : UIControllerWindow
{
    [Authored] internal Speedometer _speedometer = null!;
    [Authored] internal NitrousUI _nitrous = null!;

    public void Construct(BikeController bikeController) =>
        (_speedometer.controller, _nitrous.nitrousScript) =
            (bikeController.Bike.Get<RB_Controller>(), bikeController.Bike.Get<NitrousManager>());
}
