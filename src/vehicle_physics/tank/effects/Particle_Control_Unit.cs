/*
 * Starts a short flash and a delayed sound as coroutines, then watches each frame until nothing is
 * left to see or hear and destroys the object. The light, the sound and the particles are each
 * optional.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Rendering;

/// <summary>An effect that plays once and removes itself: particles, a flash of light, and a sound that takes its time to arrive.</summary>
public sealed class Particle_Control_Unit : Component
{
    private const float FlashSeconds = 0.08f;
    private const float SpeedOfSound = 340.29f;
    private const float PitchLostFarAway = 0.9f;

    public ParticleEmitter? This_ParticleSystem;
    public bool Use_Random_Pitch;
    public float Random_Pitch_Min = 0.5f;
    public float Random_Pitch_Max = 1f;

    private SoundSource? audioSource;
    private Routine? soundOnItsWay;

    protected override void WhenStarted()
    {
        This_ParticleSystem ??= Get<ParticleEmitter>();
        if (Get<Light>() is { } light)
            StartRoutine(Flash(light));

        audioSource = Get<SoundSource>();
        if (audioSource is not null && Camera.Main is { } listener)
            soundOnItsWay = StartRoutine(Sound(audioSource, Vector3.Distance(Transform.Position, listener.Transform.Position)));
    }

    protected override void EachFrame()
    {
        // A sound that is still on its way is not playing yet, so its routine counts as well.
        // Otherwise an effect with short particles would be gone before its sound arrives.
        bool isHeard = soundOnItsWay is { IsRunning: true } || audioSource is { IsPlaying: true };
        if (!isHeard && This_ParticleSystem is not { IsAnyPlaying: true })
            SceneObject.Destroy();
    }

    private static IEnumerator<Wait> Flash(Light light)
    {
        light.IsEnabled = true;
        yield return Wait.Seconds(FlashSeconds);
        light.IsEnabled = false;
    }

    private IEnumerator<Wait> Sound(SoundSource source, float distance)
    {
        // Without the random pitch, distance lowers the note from 1 close by to 0.1 at FarDistance
        // and beyond.
        source.Pitch = Use_Random_Pitch
            ? Chance.Range(Random_Pitch_Min, Random_Pitch_Max)
            : 1f - PitchLostFarAway * Maths.Clamp01(distance / source.FarDistance);
        // At a clock scale of 1, a listener 680 metres away hears the sound about two seconds
        // late.
        yield return Wait.RealSeconds(distance / SpeedOfSound * Clock.Scale);
        source.Play();
    }
}
