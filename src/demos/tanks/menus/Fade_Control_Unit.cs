namespace Pelloran.Ironrut;

using Tarnwick.Engine.Audio;
using Tarnwick.Engine.UI;

/// <summary>Fades picture and sound in when a scene opens, and out before the next.</summary>
public sealed class Fade_Control_Unit : SceneUnit<Fade_Control_Unit>
{
    /// <summary>Loading makes a scene's first frames long, and they must not use up the fade.</summary>
    private const float LongestFrame = 0.1f;

    /// <summary>It covers the screen.</summary>
    public Image Fade_Image = null!;

    public float Fade_Time = 1f;

    public void Fade_In() => Begin(from: 0f, to: 1f);

    public void Fade_Out() => Begin(from: 1f, to: 0f);

    protected override void WhenStarted()
    {
        Fade_Image ??= Require<Image>();
        Fade_In();
    }

    // The next scene may have no fade to bring the sound back.
    protected override void WhenDestroyed() => Mixer.Volume = 1f;

    private void Begin(float from, float to)
    {
        StopAllRoutines();
        StartRoutine(Fade(from, to));
    }

    private IEnumerator<Wait> Fade(float from, float to)
    {
        for (float time = 0f; time < Fade_Time; time += MathF.Min(Clock.RealDeltaTime, LongestFrame))
        {
            Reveal(Maths.Lerp(from, to, time / Fade_Time));
            yield return Wait.NextFrame;
        }

        Reveal(to);
    }

    private void Reveal(float share) => (Mixer.Volume, Fade_Image.Color) = (share, Fade_Image.Color.WithAlpha(1f - share));
}
