/*
 * Blinks an image through a routine that first swings its colour and then fades it back. flash
 * starts the routine afresh, and stopFlash only clears isFlashing, which the routine notices on
 * its next frame. Enabling starts it when flashOnEnable is set or isFlashing was left on.
 */
namespace Corvane;

using Tarnwick.Engine.Audio;
using Tarnwick.Engine.UI;

/// <summary>Blinks an image between two colours, and fades back when it stops.</summary>
public sealed class FlashImg : Component
{
    private const float UntilStopped = -1f;
    private const float SameColor = 1e-10f;

    public bool isFlashing;
    public bool flashOnEnable = true;
    public bool disableOnDisable;
    public Image image = null!;
    public float speed = 3f;
    public float seconds = UntilStopped;
    public float secondsRand = -1f;
    public Color normalColor;
    public Color flashColor;
    public SoundClip? flashSnd;
    public float volume = 1f;

    private Routine? _flashing;

    public void flash()
    {
        // Ends the previous routine first, so that two never write the colour at once.
        _flashing?.Stop();
        if (SceneObject.IsActiveInScene)
            _flashing = StartRoutine(Blink());
    }

    public void flash(bool active)
    {
        if (active)
            flash();
        else
            stopFlash();
    }

    public void stopFlash() => isFlashing = false;

    protected override void WhenCreated() => image ??= Require<Image>();

    protected override void WhenEnabled() => flash(isFlashing || flashOnEnable);

    protected override void WhenDisabled()
    {
        // Without this option isFlashing may stay set, and the blinking begins again on the next
        // enabling.
        if (disableOnDisable)
        {
            _flashing?.Stop();
            stopFlash();
        }

        image.Color = normalColor;
    }

    private IEnumerator<Wait> Blink()
    {
        // With 5 seconds and a secondsRand of 2, the blinking lasts between 3 and 7 seconds.
        float left = seconds + (secondsRand > 0f ? secondsRand * Chance.Range(-1f, 1f) : 0f);
        isFlashing = true;
        yield return Wait.NextFrame;

        AircraftSnd.Play(flashSnd, volume);
        while (isFlashing)
        {
            // Follows the shared clock, so images of equal speed blink together. At a speed of 3,
            // a full swing there and back takes 2/3 of a second.
            image.Color = Color.Lerp(normalColor, flashColor, Maths.PingPong(Clock.Time * speed, 1f));
            left -= Clock.DeltaTime;
            // Set before the yield, so a stopFlash that arrives during the wait is not
            // overwritten.
            isFlashing = seconds == UntilStopped || left > 0f;
            yield return Wait.NextFrame;
        }

        // Each step covers only a share of the gap, so the fade needs a threshold to end.
        while (Vector4.DistanceSquared(image.Color.ToVector(), normalColor.ToVector()) >= SameColor)
        {
            image.Color = Color.Lerp(image.Color, normalColor, Clock.DeltaTime * speed);
            yield return Wait.NextFrame;
        }
    }
}
