/*
 * Updates the gauges for the aircraft's systems, one method to each, called from the HUD's physics
 * step. Engine, fuel and flaps glide towards their readings through fields that persist between
 * steps, while the gear display changes only when the gear state does.
 */
namespace Corvane.AircraftPhysics;

using Tarnwick.Engine.UI;

// The gauges of engine, fuel, flaps, gear and brakes.
public sealed partial class AircrafSimpleHUD
{
    public bool useEngine = true;
    public float engineAmplitude = 100f, engineOffSet, engineFilterFactor = 0.05f;
    public Slider? engineSliderUI;
    public Image? engineFillUI;
    public Label? engineTxt;

    public bool useFuel = true;
    public float fuelAmplitude = 100f, fuelFilterFactor = 0.0125f;
    public Slider? fuelSliderUI;
    public Image? fuelFillUI;
    public Label? fuelTxt;

    public bool useFlaps = true;
    public float flapsFilterFactor = 0.05f;
    public Slider? flapsSliderUI;
    public Image? flapsFillUI;
    public Label? flapsTxt;

    public bool useGear = true;
    public string gearDownTxt = "DOWN", gearUpTxt = "UP";
    public Label? gearTxt;
    public SceneObject[] gearLights = [];
    public FlashImg[] gearFlashLights = [];

    public bool useBrake = true;
    public Label? brakeTxt;

    private float engine, fuel, flaps;
    /// <summary>
    /// Null until the gear has been shown since the HUD was last enabled.
    /// </summary>
    private bool? _shownGear;

    private void ShowEngine(FlightScript model)
    {
        if (!useEngine)
            return;

        float idle = engineOffSet * Maths.Sign(model.getThrottle());
        // The offset is an idle reading that is added only while the engine runs. With an offset
        // of 10, half throttle aims for 60, and for 50 with the engine off.
        engine = Maths.Lerp(engine, model.getThrottle() * engineAmplitude + (model.getEngineOn() ? idle : 0f), engineFilterFactor);
        engineSliderUI?.Value = engine / engineAmplitude;
        // Dividing by the amplitude plus idle makes full forward throttle fill the bar exactly:
        // 110 / 110 = 1.
        engineFillUI?.FillAmount = MathF.Abs(engine / (engineAmplitude + idle));
        engineTxt?.Text = $"{Maths.RoundToInt(engine)}";
    }

    private void ShowFuel(FlightScript model)
    {
        if (!useFuel)
            return;

        // The small share makes a slow needle: from 0 towards 100 it shows 1.25 after one step and
        // about 50 after 55. fuelAmplitude must not be 0, as the slider and bar divide by it.
        fuel = Maths.Lerp(fuel, fuelAmplitude * model.getFuel(), fuelFilterFactor);
        fuelSliderUI?.Value = fuel / fuelAmplitude;
        fuelFillUI?.FillAmount = fuel / fuelAmplitude;
        fuelTxt?.Text = $"{Maths.RoundToInt(fuel)}";
    }

    private void ShowFlaps(FlightScript model)
    {
        if (!useFlaps)
            return;

        flaps = Maths.Lerp(flaps, model.getFlaps(), flapsFilterFactor);
        flapsSliderUI?.Value = flaps;
        flapsFillUI?.FillAmount = flaps;
        // The text takes the model's angle directly, so it can jump ahead of the gliding bar.
        flapsTxt?.Text = $"{model.getFlapsAngle()}";
    }

    private void ShowGear(FlightScript model)
    {
        bool isDown = model.getIsGearDown();
        // Going on only after a change matters because flash() restarts the blinking, which would
        // otherwise begin anew in each step.
        if (!useGear || _shownGear == isDown)
            return;

        // The first showing after enabling sets lights and text without flashing, since nothing
        // has changed yet.
        if (_shownGear is not null)
            Array.ForEach(gearFlashLights, static light => light.flash());

        foreach (SceneObject light in gearLights)
            light.SetActive(isDown);

        gearTxt?.Text = isDown ? gearDownTxt : gearUpTxt;
        _shownGear = isDown;
    }
}
