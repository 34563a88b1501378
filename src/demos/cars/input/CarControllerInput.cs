/*
 * Turns the player's input into the values a car reads from its ICarControl, and passes single
 * commands straight on to the car, its lights or its lightbar. Initialize binds the vehicle, then
 * the actions, and last makes this the car's control; Uninitialize undoes this while Car is still
 * known. Callbacks only store values, and EachFrame moves the steering, updates the camera state
 * and reads the shortcut keys.
 */
namespace Kestrow;

using Tarnwick.Engine.Input;

/// <summary>The human driver. Its actions, or on-screen controls through its setters, work the car that it is bound to.</summary>
public sealed partial class CarControllerInput : InitializePlayer, ICarControl
{
    private const float TimeScaleStep = 0.1f;

    /// <summary>How far the steering moves in a second; full lock is 1.</summary>
    public float HorizontalChangeSpeed = 10f;

    public event Action? OnChangeViewAction;

    public float Acceleration { get; private set; }

    public float BrakeReverse { get; private set; }

    public float Horizontal { get; private set; }

    public float Pitch { get; private set; }

    public bool HandBrake { get; private set; }

    public bool Boost { get; private set; }

    public float TargetHorizontal { get; private set; }

    public bool IsFirstPlayer { get; private set; }

    private CarLighting? CarLighting { get; set; }

    private CarLightbarParticles? CarLightbar { get; set; }

    public override bool Initialize(VehicleController? vehicle)
    {
        base.Initialize(vehicle);
        // Needs the vehicle bound above, which decides in a split screen which player this is.
        BindActions();
        // A vehicle that is not a car still gets its actions bound, but has no control or lights
        // to take over.
        if (Car is not { } car)
            return IsInitialized;

        (CarLighting, CarLightbar) = (car.Get<CarLighting>(), car.Get<CarLightbarParticles>() ?? car.Lightbar);

        // A car that follows a path keeps its driver, and the player rides along.
        if (car.Get<ICarControl>() is not PositioningAIControl)
            car.CarControl = this;

        return IsInitialized;
    }

    public override void Uninitialize()
    {
        // Clears the control only if it is this one, so a path-following driver keeps its place.
        if (Car is { } car && car.CarControl == this)
            car.CarControl = null;

        ReleaseActions();
        (CarLighting, CarLightbar, Horizontal) = (null, null, 0f);
        base.Uninitialize();
    }

    public void SetAcceleration(float value) => Acceleration = value;

    public void SetBrakeReverse(float value) => BrakeReverse = value;

    /// <summary>
    /// Sets only the goal. Horizontal, which the car reads, follows it in EachFrame.
    /// </summary>
    public void SetSteer(float value) => TargetHorizontal = value;

    public void SetPitch(float value) => Pitch = value;

    public void SetHandBrake(bool value) => HandBrake = value;

    public void SetBoost(bool value) => Boost = value;

    public void NextGear() => Car?.NextGear();

    public void PrevGear() => Car?.PrevGear();

    public void SwitchLights() => CarLighting?.SwitchMainLights();

    public void SwitchLightbar() => CarLightbar?.Switch();

    public void SwitchLeftTurnSignal() => CarLighting?.TurnsEnable(TurnsStates.Left);

    public void SwitchRightTurnSignal() => CarLighting?.TurnsEnable(TurnsStates.Right);

    public void SwitchAlarm() => CarLighting?.TurnsEnable(TurnsStates.Alarm);

    public void ConnectTrailer() => Car?.TryConnectDisconnectTrailer();

    public void ResetCar() => Vehicle?.ResetVehicle();

    public void RestoreCar() => Vehicle?.RestoreVehicle();

    public void ChangeView() => OnChangeViewAction.SafeInvoke();

    /// <summary>
    /// Does nothing unless a PlayerController sits above this object.
    /// </summary>
    public void TryExitFromCar() => GetInParents<PlayerController>()?.ExitFromCar();

    protected override void EachFrame()
    {
        // At the default speed, centre to full lock takes 0.1 seconds and lock to lock 0.2.
        Horizontal = Maths.MoveTowards(Horizontal, TargetHorizontal, HorizontalChangeSpeed * Clock.DeltaTime);
        TrackCameraRotation();
        // Only the first player reads these keys, otherwise one press in a split screen would act
        // twice.
        if (IsFirstPlayer && GameController is { } game)
            ReadShortcuts(game);
    }

    /// <summary>
    /// Covers destruction without Uninitialize, so that the actions keep no handlers into a dead
    /// object.
    /// </summary>
    protected override void WhenDestroyed() => ReleaseActions();

    private static void ReadShortcuts(GameController game)
    {
        if (Keyboard.WentDown(Key.F3))
            game.RestartScene();
        // Changing cars is left out in a split screen.
        if (Keyboard.WentDown(Key.N) && !game.SplitScreen)
            game.SetNextCar();
        if (Keyboard.WentDown(Key.Equals))
            game.ChangeTimeScale(TimeScaleStep);
        if (Keyboard.WentDown(Key.Minus))
            game.ChangeTimeScale(-TimeScaleStep);
    }
}
