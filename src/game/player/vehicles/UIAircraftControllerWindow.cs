/*
 * Links the aeroplane's flight model to the instruments, lamps and flares button. WhenCreated
 * subscribes the lamps to the model's three change events and draws them once, as the events tell
 * only of later changes. The stall warning is instead read in each frame. Construct must come
 * before WhenCreated, which already needs the controller.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Systems.Player.Controllers;
using Corvane.AircraftPhysics;
using Tarnwick.Engine.UI;

/// <summary>The HUD of an aeroplane: instruments, lamps for gear, brakes and flaps, a stall warning and the flares.</summary>
public sealed class UIAircraftControllerWindow : UIControllerWindow
{
    [Authored] internal Image _brakesImage = null!;
    [Authored] internal Image _gearImage = null!;
    [Authored] internal Image _flapsImage = null!;
    [Authored] internal Color _activeToggleColor = new(0f, 1f, 0f);
    [Authored] internal Color _inactiveToggleColor = new(0f, 0f, 0f, 0.5f);
    [Authored] internal AircrafSimpleHUD _instruments = null!;
    [Authored] internal SceneObject _stallWarning = null!;
    [Authored] internal UIButton _flaresButton = null!;

    private AircraftController _controller = null!;

    private Aircraft Model => _controller.Aircraft.AircraftActor;

    public void Construct(AircraftController controller) => _controller = controller;

    protected override void WhenCreated()
    {
        _instruments.flightScript = Model;
        _flaresButton.SetActive(_controller.Aircraft.FlareDispenser is not null);
        // The dispenser is looked up at each click, so a press does nothing if there is none by
        // then.
        _flaresButton.ButtonClicked += _ => _controller.Aircraft.FlareDispenser?.ForceFire();
        Model.brakeDelegate += UpdateToggles;
        Model.gearDelegate += UpdateToggles;
        Model.flapsDelegate += UpdateToggles;
        UpdateToggles();
    }

    /// <summary>
    /// A damaged aeroplane shows no warning, even in a stall.
    /// </summary>
    protected override void EachFrame() => _stallWarning.SetActive(Model is { isStall: true, isDamaged: false });

    protected override void WhenDestroyed()
    {
        // Without this, a model that outlives the window would go on calling into it.
        Model.brakeDelegate -= UpdateToggles;
        Model.gearDelegate -= UpdateToggles;
        Model.flapsDelegate -= UpdateToggles;
    }

    private void UpdateToggles()
    {
        _gearImage.Color = LampColor(Model.isGearDown);
        _brakesImage.Color = LampColor(Model.isBraking);
        // Any extension lights the lamp: 0 is dark, 0.25 is lit.
        _flapsImage.Color = LampColor(Model.getFlaps() > 0f);
    }

    private Color LampColor(bool isLit) => isLit ? _activeToggleColor : _inactiveToggleColor;
}
