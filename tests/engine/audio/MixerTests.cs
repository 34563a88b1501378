/*
 * Plays generated sounds through the mixer and checks the samples that come out. The constructor
 * opens the mixer and adds a listener, and Dispose closes it again because Mixer.IsOpen is static
 * and would carry over to other tests. Listen takes turns between running an engine frame and
 * rendering a sixtieth of a second.
 */
namespace Tarnwick.Engine.Tests.Audio;

using Tarnwick.Engine.Audio;

public sealed class MixerTests : IDisposable
{
    private readonly TestEngine _engine = TestEngine.Start();

    /// <summary>
    /// A sine with a peak of 0.5. Exactly 441 cycles fit into its one second, so a loop joins end
    /// to start without a jump.
    /// </summary>
    private readonly SoundClip _tone = new("Tone", 1, () =>
        [.. Enumerable.Range(0, Mixer.SampleRate).Select(i => 0.5f * MathF.Sin(MathF.Tau * 441 * i / Mixer.SampleRate))]);

    public MixerTests()
    {
        Mixer.IsOpen = true;
        new SceneObject("Ears").Add<SoundListener>();
    }

    public void Dispose()
    {
        Mixer.IsOpen = false;
        _engine.Dispose();
    }

    /// <summary>
    /// The peaks fit 0.5 * 5 / distance: all of it at 5 and a quarter at 20. At 10 to the right the
    /// ears differ, but their combined power equals 0.25 in each. At 150 the sound is silent.
    /// </summary>
    [Theory]
    [InlineData(0, 5, 0.5f, 0.5f)]
    [InlineData(0, 20, 0.125f, 0.125f)]
    [InlineData(10, 0, 0.112f, 0.335f)]
    [InlineData(0, 150, 0, 0)]
    public void ASoundIsHeardFromWhereItIs(float x, float z, float left, float right)
    {
        SourceAt(x, z).Play();

        Vector2[] heard = Listen(0.1f);

        Assert.Equal(left, heard.Max(frame => frame.X), 0.005f);
        Assert.Equal(right, heard.Max(frame => frame.Y), 0.005f);
    }

    [Fact]
    public void BothPitchesChangeTheNoteAndTheLength()
    {
        SoundSource source = SourceAt(0, 1);
        (source.Pitch, Mixer.Pitch) = (4, 0.5f);
        source.Play();

        Vector2[] heard = Listen(0.4f);
        // The pitches multiply to 2, so 441 Hz becomes 882 Hz, or about 353 rising zero crossings
        // in 0.4 seconds. The clip is over after 0.5 seconds.
        Assert.InRange(heard.Zip(heard.Skip(1)).Count(pair => pair.First.X < 0 && pair.Second.X >= 0), 351, 354);
        Assert.True(source.IsPlaying);

        Listen(0.15f);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void ALoopGoesOnUntilItsObjectIsDestroyedAndThenFades()
    {
        SoundSource source = SourceAt(0, 1);
        source.Loops = true;
        source.Play();
        Vector2[] playing = Listen(2.5f);

        source.SceneObject.Destroy();
        Vector2[] heard = [.. playing, .. Listen(0.2f)];

        Assert.Equal(0.5f, playing[^200..].Max(frame => frame.X), 0.005f);
        // A cut at the loop's seam or at the destruction would show as a step steeper than the
        // tone's own slope, so both recordings are joined before measuring.
        Assert.InRange(heard.Zip(heard.Skip(1), (a, b) => MathF.Abs(a.X - b.X)).Max(), 0, 0.035f);
        Assert.All(heard[^200..], frame => Assert.Equal(Vector2.Zero, frame));
    }

    [Fact]
    public void AHundredSoundsAndABrokenOneDoNotClip()
    {
        // A NaN that reached the mix would spoil the whole sum and fail the range check. The
        // hundred tones would reach a peak near 50 if nothing held them back.
        SoundSource broken = SourceAt(0, 1);
        (broken.Pitch, broken.Volume) = (float.NaN, float.NaN);
        broken.Play();
        SoundSource source = SourceAt(0, 1);
        for (int i = 0; i < 100; i++)
            source.PlayOnce(_tone);

        Vector2[] heard = Listen(0.2f);

        Assert.All(heard, frame => Assert.InRange(frame.X, -1, 1));
        Assert.True(heard.Max(frame => frame.X) > 0.9f);
    }

    [Fact]
    public void WithoutADeviceSoundsKeepTimeButAreNeverMade()
    {
        Mixer.IsOpen = false;
        SoundSource source = SourceAt(0, 1);
        // The factory throws if the samples are ever asked for, so timing has to rest on the
        // stated length of one second.
        source.Clip = new SoundClip("Unheard", 1, () => throw new InvalidOperationException());
        source.Play();
        _engine.Run(0.5f);
        source.Pause();
        _engine.Run(2);
        source.Play();

        // Paused time does not count: 0.5 + 0.4 is still within the second, and 0.2 more is past
        // it.
        _engine.Run(0.4f);
        Assert.True(source.IsPlaying);
        _engine.Run(0.2f);
        Assert.False(source.IsPlaying);
    }

    private SoundSource SourceAt(float x, float z)
    {
        SoundSource source = new SceneObject("Source").Add(new SoundSource { Clip = _tone });
        source.Transform.Position = new Vector3(x, 0, z);
        return source;
    }

    private Vector2[] Listen(float seconds)
    {
        List<Vector2> heard = [];
        // Left and right samples alternate. Whole buffers are rendered, so slightly more than the
        // requested time can come back.
        float[] buffer = new float[Mixer.SampleRate / 60 * 2];
        while (heard.Count < seconds * Mixer.SampleRate)
        {
            _engine.RunFrames();
            Mixer.Render(buffer);
            heard.AddRange(buffer.Chunk(2).Select(pair => new Vector2(pair[0], pair[1])));
        }

        return [.. heard];
    }
}
