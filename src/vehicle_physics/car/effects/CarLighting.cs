/*
 * Groups the lamps below it by type and switches a group through SetActive, which also raises
 * OnSetActiveLight and passes the command on to AdditionalLighting. EachFrame follows the car's
 * brake and the gear event drives the reverse lights, while head lights and signals wait for
 * calls. A signal blinks in a routine that works on _activeTurns, the list TurnsEnable replaces at
 * each call.
 */
namespace Kestrow;

public enum TurnsStates { Off, Left, Right, Alarm }

/// <summary>Works the lamps below it: brake and reverse lights by the car beside it, head lights and signals on command.</summary>
public sealed class CarLighting : Component
{
    /// <summary>Seconds that a signal is lit, and then dark.</summary>
    public float TurnsSwitchHalfRepeatTime = 0.5f;

    /// <summary>
    /// Empty until WhenStarted fills it. A lookup gives an empty group for a missing key, so
    /// earlier commands reach no lamps instead of failing.
    /// </summary>
    private ILookup<CarLightType, LightObject> _lights = Array.Empty<LightObject>().ToLookup(light => light.CarLightType);
    private List<LightObject> _activeTurns = [];
    private Routine? _blinking;
    /// <summary>
    /// The brake state last shown, kept so that lamps and listeners are told only of changes.
    /// </summary>
    private bool _inBrake;

    public event Action<CarLightType, bool>? OnSetActiveLight;

    public bool MainLightsIsOn { get; private set; }

    public TurnsStates CurrentTurnsState { get; private set; }

    /// <summary>Another's lamps that follow every command: a trailer's.</summary>
    public CarLighting? AdditionalLighting { get => field.IfAlive(); set; }

    /// <summary>
    /// Letting go of a car also puts out the reverse lights, since its gear changes are no longer
    /// heard. Null is accepted and leaves no car to follow.
    /// </summary>
    public CarController? Car
    {
        get;
        set
        {
            if (field is not null)
            {
                field.OnChangeGearAction -= ShowGear;
                SetActiveReverse(false);
            }

            field = value;
            value?.OnChangeGearAction += ShowGear;
        }
    }

    public void SetActiveMainLights(bool value) => SetActive(CarLightType.Main, value);

    public void SetActiveBrake(bool value) => SetActive(CarLightType.Brake, value);

    public void SetActiveReverse(bool value) => SetActive(CarLightType.Reverse, value);

    public void SwitchMainLights()
    {
        // Without head lights of its own, it neither flips the flag nor raises the event.
        if (_lights.Contains(CarLightType.Main))
            SetActiveMainLights(MainLightsIsOn = !MainLightsIsOn);
    }

    /// <summary>Starts a signal, or ends it if it is the one that is blinking.</summary>
    public void TurnsEnable(TurnsStates state)
    {
        // The old lamps are put out before the list is replaced, as a signal stopped in its lit
        // half would otherwise stay lit.
        _blinking?.Stop();
        Switch(_activeTurns, false);
        // Compared before the state is overwritten. Left while Left is blinking gives false and
        // ends it; Left while Right is blinking gives true and changes sides.
        bool starts = state != CurrentTurnsState;
        CurrentTurnsState = starts ? state : TurnsStates.Off;
        if (state != TurnsStates.Off)
            OnSetActiveLight.SafeInvoke(state == TurnsStates.Left ? CarLightType.TurnLeft : CarLightType.TurnRight, starts);

        _activeTurns = CurrentTurnsState switch
        {
            TurnsStates.Left => [.. _lights[CarLightType.TurnLeft]],
            TurnsStates.Right => [.. _lights[CarLightType.TurnRight]],
            TurnsStates.Alarm => [.. _lights[CarLightType.TurnLeft], .. _lights[CarLightType.TurnRight]],
            _ => [],
        };
        // For Off the list is empty, and Blink ends at its first test.
        _blinking = StartRoutine(Blink());
        AdditionalLighting?.TurnsEnable(state);
    }

    public void SwithOffAllLights()
    {
        SetActiveMainLights(false);
        SetActiveBrake(false);
        SetActiveReverse(false);
        TurnsEnable(TurnsStates.Off);
    }

    protected override void WhenStarted()
    {
        List<LightObject> lights = GetAllInChildren<LightObject>();
        _lights = lights.ToLookup(light => light.CarLightType);
        Car = Get<CarController>();
        lights.ForEach(light => light.TryInitSoftSwitch());
    }

    protected override void EachFrame()
    {
        // Without a car the comparison with null is false, so the brake lamps then change only by
        // command, as on a trailer.
        bool isBraking = Car?.CurrentBrake > 0f;
        if (isBraking != _inBrake)
            SetActiveBrake(_inBrake = isBraking);
    }

    private static void Switch(IEnumerable<LightObject> lights, bool value)
    {
        foreach (LightObject light in lights)
            light.IfAlive()?.Switch(value);
    }

    private void SetActive(CarLightType type, bool value)
    {
        Switch(_lights[type], value);
        OnSetActiveLight.SafeInvoke(type, value);
        AdditionalLighting?.SetActive(type, value);
    }

    private void ShowGear(int gear) => SetActiveReverse(gear < 0);

    private IEnumerator<Wait> Blink()
    {
        for (bool isLit = true; _activeTurns.Count > 0; isLit = !isLit)
        {
            Switch(_activeTurns, isLit);
            yield return Wait.Seconds(TurnsSwitchHalfRepeatTime);
        }
    }
}
