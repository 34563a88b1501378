/*
 * Lays out the controls of cars, bikes, tanks, helicopters and aeroplanes. All but the aeroplane
 * go through Seated, which adds the sight, view, fire and exit buttons to what the vehicle brings:
 * its own buttons and its overlays. The aeroplane calls View directly with a layout of its own.
 * Trigger and SecondTrigger build a fire button and also store it in the view, so a layout has to
 * call each of them once for its view.
 */
namespace Tarnwick.Data.Older;

using Tarnwick.Data.Huds;
using Tarnwick.Data.Menus;
using Tarnwick.Data.Vehicles;
using Tarnwick.Data.Vehicles.Armour;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

// The controls of what drives and flies.
internal sealed partial class PlayerHud
{
    private const string VehicleAimControl = "<Mouse>/rightButton";
    private const float VehicleSliderWidth = 150f;

    private static Node Car()
    {
        var view = new UIPlayerVehicleControllerView();
        return Seated(view, "Car", Key.C, Hud.Help(("W", "Throttle"), ("S", "Brake, reverse"), ("A D", "Steer")), [Siren(view)]);
    }

    private static Node Bike()
    {
        var view = new UIPlayerBikeControllerView();
        Node help = Hud.Help(("W", "Throttle"), ("S", "Brake, reverse"), ("A D", "Steer"), ("Q E", "Lean back, forwards"));
        // The siren is stored in the view by its helper, while Nitro works by its key alone and
        // the view holds no reference to it.
        return Seated(view, "Bike", Key.C, help, [Siren(view), Hud.Action(Icons.Flame, "Nitro", Key.LeftShift)]);
    }

    private static Node Tank()
    {
        Node rangeRing = ArmourHuds.RangeRing();
        Node hitPoint = ArmourHuds.HitMarker();
        Node targetPoint = Ui.AimMark().At(Spot.Center);
        Node sight = ArmourHuds.Sight(rangeRing);
        // These nodes are both fields of the view, which can move or switch them, and parts of the
        // layout. The range ring is not passed to Seated, since it already lies inside the sight.
        var view = new UIPlayerTankControllerView
        {
            _aimUi = sight,
            _aimReticleInnerRectTransform = rangeRing.Rect,
            _aimReticleInnerRotationZMax = 270f,
            _aimHitPointRectTransform = hitPoint.Rect,
            _aimTargetPointRectTransform = targetPoint.Rect,
        };
        // The slider is written into the view while the gauge is built, so the view must exist
        // first.
        Node zoom = Instruments(Ui.Icon(Icons.Search), Ui.Slider().Width(VehicleSliderWidth).As(out view._aimMagnificationSlider));
        Node help = Hud.Help(("W S", "Drive"), ("A D", "Turn"), ("Wheel", "Zoom the sight"));
        // The empty list means that a tank has no buttons of its own; the sight, marks and zoom
        // gauge go in as overlays.
        return Seated(view, "Tank", Key.X, help, [], sight, hitPoint, targetPoint, zoom);
    }

    private static Node Helicopter()
    {
        Node sight = Ui.Icon(Icons.Crosshair, 30f).Named("Gun sight").At(Spot.Center).ClickThrough();
        // The two lift buttons take the place of the siren in the shared row, ahead of View and
        // Get out.
        Node[] lift = [Hud.Action(Icons.ArrowDown, "Down", Key.Q), Hud.Action(Icons.ArrowUp, "Up", Key.E)];
        Node help = Hud.Help(("W S", "Forwards, back"), ("A D", "Turn"));
        return Seated(new UIPlayerHelicopterControllerView { _aimUi = sight }, "Helicopter", Key.C, help, lift, sight);
    }

    /// <summary>It has no buttons to aim and to switch the view, so its help names the keys.</summary>
    private static Node Aeroplane()
    {
        // As Seated is not used, _aimButton, _relaxButton and _viewModeButton are not set here.
        var view = new UIPlayerAircraftControllerView { _blackToggle = Theme.Line };
        // The slider has to come out first, because the throttle component on the next line is
        // given it.
        Node lever = Ui.Slider().As(out Slider slider).Width(VehicleSliderWidth)
            .With(new UIAircraftThrottleSlider { _slider = slider }, out view._throttleSlider);
        return View(view, "Aeroplane",
            Hud.Help(("S W", "Nose up, down"), ("A D", "Bank"), ("C", "View"), (Hud.RightClick, "Sight")),
            Hud.Stick(),
            SecondTrigger(view),
            Instruments(
                FlyingHuds.Captioned("Throttle", lever),
                FlyingHuds.Lamp(Icons.Brake, "Brakes", out view._brakesImage),
                FlyingHuds.Lamp(Icons.Wind, "Flaps", out view._flapsImage),
                FlyingHuds.Lamp(Icons.Wheel, "Gear", out view._gearImage)),
            Hud.Actions(
                Hud.Row(Hud.Action(Icons.Minus, "Slower", Key.Q), Hud.Action(Icons.Plus, "Faster", Key.E)),
                Hud.Row(Trigger(view, "Launch"), Hud.Action(Icons.Exit, "Get out", Key.F))));
    }

    /// <summary>
    /// T is inferred from the view, so callers don't name the vehicle type. The own buttons go in
    /// the second row before View and Get out; overlays go first in the layer, before the help,
    /// stick and buttons.
    /// </summary>
    private static Node Seated<T>(
        UISeatedControllerView<T> view, string name, Key viewKey, Node help, Node[] own, params Node[] overlays) where T : class, IVehicle
    {
        // Sight and Relax press the same control, so they act as two faces of one switch; the view
        // holds both.
        Node aim = Hud.Action(Icons.Binoculars, "Sight", Hud.RightClick, VehicleAimControl);
        Node relax = Hud.Action(Icons.EyeOff, "Relax", Hud.RightClick, VehicleAimControl);
        Node switchView = Hud.Action(Icons.Camera, "View", viewKey);
        (view._aimButton, view._relaxButton, view._viewModeButton) = (aim, relax, switchView);
        Node actions = Hud.Actions(
            Hud.Row(aim, relax, Trigger(view, "Fire")),
            Hud.Row([.. own, switchView, Hud.Action(Icons.Exit, "Get out", Key.F)]));
        return View(view, name, [.. overlays, help, Hud.Stick(), SecondTrigger(view), actions]);
    }

    /// <summary>
    /// Takes road views only, which is why the car and the bike can share it.
    /// </summary>
    private static Node Siren<T>(UIRoadControllerView<T> view) where T : class, IVehicle =>
        Hud.Command(Icons.Warning, "Siren", Key.O).AsButton(out view._sirenButton);

    /// <summary>
    /// Besides returning the button it sets _shotButton, so a second call for the same view would
    /// replace the first button there. The text is free: the aeroplane says Launch where the others
    /// say Fire.
    /// </summary>
    private static Node Trigger<T>(UISeatedControllerView<T> view, string text) where T : class, IVehicle
    {
        Node fire = Hud.TriggerAction(Icons.Crosshair, text);
        view._shotButton = fire;
        return fire;
    }

    /// <summary>
    /// Sets _shotAdditionalButton as Trigger sets _shotButton. The view can switch the button
    /// itself, while TouchOnly acts on the holder around it.
    /// </summary>
    private static Node SecondTrigger<T>(UISeatedControllerView<T> view) where T : class, IVehicle
    {
        Node fire = Hud.TriggerAction(Icons.Crosshair, "Fire");
        view._shotAdditionalButton = fire;
        return Holder(fire).At(Spot.Left, Hud.Margin).With(new TouchOnly());
    }

    /// <summary>
    /// Puts the dials in one framed row among the HUD's gauges; the tank's zoom and the aeroplane's
    /// instruments both use it.
    /// </summary>
    private static Node Instruments(params Node[] dials) => Hud.Gauges(
        Ui.Row(dials).Gap(Theme.Gap).Padding(Theme.LargeGap, Theme.SmallGap).Background(Theme.Glass, Theme.Gap).Outlined(Theme.Line));
}
