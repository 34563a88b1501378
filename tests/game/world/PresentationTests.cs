/*
 * Checks two things a player hears or sees: a looping random sound with no delay between clips,
 * and the colour a text gradient gives to one point.
 */
namespace Tarnwick.Gameplay.Tests;

using Tarnwick.Data.Explosives;
using Tarnwick.Engine.Audio;
using Tarnwick.Testing;

public sealed class PresentationTests
{
    [Fact]
    public void RandomSoundsThatLoopWithoutADelayDoNotHangTheFrame()
    {
        using var engine = TestEngine.Start();
        var cricket = new SceneObject("Cricket");
        SoundSource source = cricket.Add(new SoundSource());

        // With looping on and no delay set, picking the next clip must not spin within one frame.
        // Three frames are enough to show that the loop returns.
        cricket.Add(new PlayRandomAudioClipWithRandomDelay { Source = source, Clips = [BlastSounds.Hiss], LoopIsEnabled = true }).Play();
        engine.RunFrames(3);

        Assert.True(source.IsPlaying);
    }

    [Theory]
    [InlineData(GradientType.Horizontal, 10f, 0.75f)]
    [InlineData(GradientType.Vertical, 10f, 0.25f)]
    [InlineData(GradientType.Horizontal, 0f, 1f)]
    public void AGradientStartsAtTheLeftOrTheTopAndSurvivesAnEmptyRange(GradientType type, float size, float brightness)
    {
        // The point lies a quarter of the size from the origin on both axes. Horizontally that
        // leaves 1 - 0.25 = 0.75; vertically it is three quarters down from the top, which leaves
        // 0.25. A size of 0 must give the starting colour, not a division by zero.
        Color color = new GradientText { GradientType = type }.ColorAt(new Vector2(size / 4f), new Rect(Vector2.Zero, new Vector2(size)));

        Assert.Equal(brightness, color.R, tolerance: 0.001f);
    }
}
