/*
 * Eases the needle and the dial's fill towards the engine's revs, and fades the gear text, its
 * circle and the needle to the colour of the current zone. ShowRevs runs each frame, but only a
 * change of CurrentRpmState starts a fade, so that state and the tint have to be set together, as
 * Initialize does.
 */
namespace Kestrow;

using Tarnwick.Engine.UI;

/// <content>The rev counter, which changes colour towards the limiter.</content>
public sealed partial class CarStateUI
{
    private const float NeedleRate = 15f;
    /// <summary>
    /// Both widths are measured down from the cut-off. If that is 7000, then 6800 is high, 6000 is
    /// medium and 5500 is low.
    /// </summary>
    private const float HighZoneWidth = 300f;
    private const float MediumZoneWidth = 1500f;

    public Image ArrowImage = null!;
    public Transform ArrowRotateTransform = null!;
    public float ZeroRpmArrowAngle;
    public float MaxRpmArrowAnle;
    public Image FillTachometrImage = null!;
    public float ZeroRpmFill;
    public float MaxRpmFill;
    public Color LowRpmColor, MediumRpmColor, HighRpmColor;
    public float ChangeColorSpeed = 10f;

    private float _rpmPercent;
    private Routine? _fade;

    public enum RpmState { Low, Medium, High }

    public RpmState CurrentRpmState { get; private set; }

    private void ShowRevs(CarController car)
    {
        // At 60 frames a second each frame closes 15 / 60, a quarter, of the remaining gap.
        _rpmPercent = Maths.Lerp(_rpmPercent, car.EngineRPM / car.MaxRPM, NeedleRate * Clock.DeltaTime);
        ArrowRotateTransform.PointNeedle(ZeroRpmArrowAngle, MaxRpmArrowAnle, _rpmPercent);
        FillTachometrImage.FillAmount = Maths.Lerp(ZeroRpmFill, MaxRpmFill, _rpmPercent);

        (RpmState zone, Color color) = (car.Engine.CutOffRPM - car.EngineRPM) switch
        {
            < HighZoneWidth => (RpmState.High, HighRpmColor),
            < MediumZoneWidth => (RpmState.Medium, MediumRpmColor),
            _ => (RpmState.Low, LowRpmColor),
        };
        if (zone == CurrentRpmState)
            return;

        CurrentRpmState = zone;
        // Two running fades would overwrite each other's colours.
        _fade?.Stop();
        _fade = StartRoutine(FadeTo(color));
    }

    private IEnumerator<Wait> FadeTo(Color target)
    {
        // Starting from the colour now shown avoids a jump when a fade is cut short.
        Color start = CurrentGearText.Color;
        for (float progress = 0f; progress < 1f; progress += ChangeColorSpeed * Clock.DeltaTime)
        {
            Tint(Color.Lerp(start, target, progress));
            yield return Wait.NextFrame;
        }

        // The loop ends without drawing progress 1, so the exact target is set here.
        Tint(target);
    }

    private void Tint(Color color) => CurrentGearText.Color = GearCircleImage.Color = ArrowImage.Color = color;
}
