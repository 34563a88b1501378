/*
 * Lights a flare at random intervals for as long as the component lives, and removes the component
 * if its object lacks a particle emitter or a light.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Rendering;

/// <summary>An illumination flare that goes up again and again.</summary>
public sealed class Flare_Control_Unit : Component
{
    private const float SecondsToBrighten = 0.5f;

    public float Min_Interval = 1f;
    public float Max_Interval = 10f;

    protected override void WhenStarted()
    {
        if (Get<ParticleEmitter>() is { } particles && Get<Light>() is { } light)
            StartRoutine(Light_Control(particles, light));
        else
            DestroyComponent();
    }

    private static IEnumerator<Wait> Fade(Light light, float intensity, float perSecond)
    {
        // The exact comparison ends because MoveTowards stops on the target instead of passing it.
        while (light.Intensity != intensity)
        {
            light.Intensity = Maths.MoveTowards(light.Intensity, intensity, perSecond * Clock.DeltaTime);
            yield return Wait.NextFrame;
        }
    }

    private IEnumerator<Wait> Light_Control(ParticleEmitter particles, Light light)
    {
        // The light's own setting is the peak, so it is read before the light is put out.
        float targetIntensity = light.Intensity;
        light.Intensity = 0f;
        while (true)
        {
            yield return Wait.Seconds(Chance.Range(Min_Interval, Max_Interval));
            particles.Play();
            yield return Wait.For(Fade(light, targetIntensity, targetIntensity / SecondsToBrighten));
            // Dividing by the longest particle lifetime makes the glow end with the last particle.
            yield return Wait.For(Fade(light, 0f, targetIntensity / particles.Lifetime.Max));
        }
    }
}
