/*
 * Finds sound clips by reflection over the public static properties of the assembly that holds
 * Synth, then checks their samples for level and for a seamless loop. A second test builds one
 * awkward loop directly. Both measure smoothness with LargestStep.
 */
namespace Tarnwick.Tests.Sound;

using System.Reflection;
using Tarnwick.Data.Sound;
using Tarnwick.Engine.Audio;

public class SoundLibraryTests
{
    [Fact]
    public void EveryClipIsAudibleAndNeitherClipsNorClicks()
    {
        SoundClip[] clips =
        [
            .. typeof(Synth).Assembly.GetTypes()
                .SelectMany(type => type.GetProperties(BindingFlags.Public | BindingFlags.Static))
                .Where(property => property.PropertyType == typeof(SoundClip) || property.PropertyType == typeof(SoundClip[]))
                .SelectMany(property => property.GetValue(null) as SoundClip[] ?? [(SoundClip)property.GetValue(null)!]),
        ];

        Assert.NotEmpty(clips);
        Assert.All(clips.AsParallel().Select(clip => (clip.AssetName, clip.Samples)), clip =>
        {
            float[] samples = clip.Samples;
            Assert.True(samples.All(sample => MathF.Abs(sample) < 1), $"{clip.AssetName} clips");
            Assert.True(samples.Average(sample => sample * sample) > 1e-4f, $"{clip.AssetName} is all but silent");
            // Looping plays samples[0] right after samples[^1], so that jump may be no bigger than
            // the largest step inside the clip.
            Assert.True(MathF.Abs(samples[0] - samples[^1]) <= LargestStep(samples), $"{clip.AssetName} clicks at its ends");
        });
    }

    [Fact]
    public void AToneThatDoesNotFitItsLoopStillJoinsUp()
    {
        // Half a second at 100.5 Hz is 50.25 cycles, so an unadjusted sine would end near its peak
        // and jump back to zero.
        float[] samples = Synth.Loop("Hum", 0.5f, s => s.Sine(100.5f)).Samples;

        // A full-scale sine at that pitch moves by 0.0143 a sample at most.
        Assert.InRange(LargestStep([.. samples, .. samples]), 0.005f, 0.016f);
    }

    private static float LargestStep(float[] samples) => samples.Zip(samples.Skip(1), (a, b) => MathF.Abs(a - b)).Max();
}
