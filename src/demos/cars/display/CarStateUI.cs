/*
 * Shows the state of the bound vehicle and refreshes it each frame. Initialize binds the vehicle
 * through the base class, hides the gauges that the car has no use for, builds the damage plan and
 * puts lamps and colours in their resting state; Uninitialize takes the plan down again. EachFrame
 * shows the speed of any vehicle, while everything after that needs a Car.
 */
namespace Kestrow;

using Tarnwick.Engine.UI;

/// <summary>A player's instrument panel: speed, gear, revs, turbo, boost, the lamps of the driving aids and a plan of the damage.</summary>
public sealed partial class CarStateUI : InitializePlayer
{
    private const string NeutralGear = "N";
    private const string RearGear = "R";
    private const float LampFadeSpeed = 10f;

    /// <summary>The seconds between two readings of the speed.</summary>
    public float UpdateSpeedTime;

    public Label CurrentSpeedText = null!;
    public Label MeasurementUnits = null!;
    public Label CurrentGearText = null!;
    public Image GearCircleImage = null!;

    public SceneObject TurboStateGO = null!;
    public Transform TurboArrowTransform = null!;
    public float ZeroTurboAngle;
    public float MaxTurboAngle = -90f;

    public SceneObject BoostStateGO = null!;
    public Image BoostFillImage = null!;
    public float ZeroBoostFillAmount;
    public float MaxBoostFillAmount = 1f;

    public Image? ABSIcon;
    public Image? TCSIcon;
    public Image? HandbrakeIcon;

    public Vector2 AnchorMinP1 = new(1f, 0.5f), AnchorMaxP1 = new(1f, 0.5f), AnchorPosP1 = new(-20f, 20f);
    public Vector2 AnchorMinP2 = new(1f, 0f), AnchorMaxP2 = new(1f, 0f), AnchorPosP2 = new(-20f, 20f);
    public float SplitScreenLocalScaleMultiplier = 0.7f;

    /// <summary>
    /// Null until a gear has been shown, so even neutral counts as a change the first time.
    /// </summary>
    private int? _shownGear;
    private float _updateSpeedTimer;

    public override bool Initialize(VehicleController? vehicle)
    {
        // The base call comes first because the lines below read Car and GameController. If it
        // refuses, the panel is left untouched.
        if (!base.Initialize(vehicle))
            return false;

        TurboStateGO.SetActive(Car is { Engine.EnableTurbo: true });
        BoostStateGO.SetActive(Car is { Engine.EnableBoost: true });
        DrawDamagePlan(vehicle!);
        if (GameController is { SplitScreen: true } game)
            MoveToHalf(isFirst: Car == game.PlayerCar1);

        foreach (Image? lamp in new[] { HandbrakeIcon, ABSIcon, TCSIcon })
            lamp?.Color = lamp.Color.WithAlpha(0f);

        // A fade dies with the object, and may have left the colour half way.
        CurrentRpmState = RpmState.Low;
        Tint(LowRpmColor);
        return true;
    }

    public override void Uninitialize()
    {
        // The watchers go before the images, or a later change of health would colour a destroyed
        // one. The engine's image is no copy and stays.
        StopWatchingParts();
        _wheelImages.ForEach(static image => image.SceneObject.Destroy());
        _wheelImages.Clear();
        base.Uninitialize();
    }

    protected override void WhenCreated() =>
        MeasurementUnits.Text = B.GameSettings.EnumMeasurementSystem == MeasurementSystem.Mile ? "mph" : "kmh";

    /// <summary>
    /// Covers a panel destroyed while still bound. A second call does no harm, as the first one
    /// empties the list of watchers.
    /// </summary>
    protected override void WhenDestroyed() => StopWatchingParts();

    protected override void EachFrame()
    {
        if (Vehicle is { } vehicle)
            ShowSpeed(vehicle);
        if (Car is not { } car)
            return;

        // While a change is under way the panel shows neutral.
        ShowGear(car.InChangeGear ? 0 : car.CurrentGear);
        ShowRevs(car);
        if (car.Engine.EnableTurbo)
            TurboArrowTransform.PointNeedle(ZeroTurboAngle, MaxTurboAngle, car.CurrentTurbo);

        // With 4 of 10 left the share is 0.4, which is then mapped onto the fill range of the
        // image.
        float boostLeft = Maths.InverseLerp(0f, car.Engine.BoostAmount, car.BoostAmount);
        BoostFillImage.FillAmount = Maths.Lerp(ZeroBoostFillAmount, MaxBoostFillAmount, boostLeft);

        ShowLamp(HandbrakeIcon, car.InHandBrake);
        ShowLamp(ABSIcon, car.ABSIsActive);
        // The aid must be switched on, with TCS above 0, and be holding back at this moment, with
        // its multiplier below 1.
        ShowLamp(TCSIcon, car.Steer.TCS > 0f && car.TCSMultiplayer < 1f);
    }

    /// <summary>
    /// A lamp lights at once but takes a tenth of a second to go out, so a brief pulse can still be
    /// seen. A missing lamp is skipped.
    /// </summary>
    private static void ShowLamp(Image? lamp, bool isLit) =>
        lamp?.Color = lamp.Color.WithAlpha(isLit ? 1f : Maths.MoveTowards(lamp.Color.A, 0f, LampFadeSpeed * Clock.DeltaTime));

    private void MoveToHalf(bool isFirst)
    {
        UiRect panel = Require<UiRect>();
        (panel.AnchorMin, panel.AnchorMax, panel.Offset) =
            isFirst ? (AnchorMinP1, AnchorMaxP1, AnchorPosP1) : (AnchorMinP2, AnchorMaxP2, AnchorPosP2);
        // The scale is set, not multiplied, so binding again does not shrink the panel further.
        Transform.LocalScale = new Vector3(SplitScreenLocalScaleMultiplier);
    }

    private void ShowSpeed(VehicleController vehicle)
    {
        // The timer starts at 0, so the first frame writes the speed at once. An UpdateSpeedTime
        // of 0 writes it every frame.
        if (_updateSpeedTimer > 0f)
            _updateSpeedTimer -= Clock.DeltaTime;
        else
            (CurrentSpeedText.Text, _updateSpeedTimer) = ($"{Maths.RoundToInt(vehicle.SpeedInHour)}", UpdateSpeedTime);
    }

    private void ShowGear(int gear)
    {
        // Gear -1 reads R, 0 reads N and 3 reads 3.
        if (gear != _shownGear)
            (_shownGear, CurrentGearText.Text) = (gear, gear switch { < 0 => RearGear, 0 => NeutralGear, _ => $"{gear}" });
    }
}
