namespace Tarnwick.Data.Creatures;

using Tarnwick.Data.Sound;
using Tarnwick.Engine.Audio;
using static Tarnwick.Data.Sound.Contour;

/// <summary>A throat, and the five kinds of call that come out of it.</summary>
/// <param name="Name">Whose it is.</param>
/// <param name="Pitch">Of an ordinary call, in hertz.</param>
/// <param name="Seconds">The length of an ordinary call.</param>
/// <param name="Vowel">The shape of the mouth as a call opens.</param>
internal sealed record CreatureVoice(string Name, float Pitch, float Seconds, Vowel Vowel)
{
    private const int Takes = 2;
    private const float Peak = 0.8f;

    public float Rasp { get; init; } = 0.3f;

    /// <summary>How often a second the pitch flutters: slow for a bleat, fast for a growl or a buzz.</summary>
    public float Flutter { get; init; } = 7f;

    /// <summary>How much of the sound comes from the chest, or for a high voice is a whistle.</summary>
    public float Body { get; init; } = 0.4f;

    public float Echo { get; init; } = 0.15f;

    public SoundClip[] Appearance => field ??= Call("greeting", length: 1.3f, from: 0.8f, top: 1.15f, to: 1.3f, strain: 1.5f);

    public SoundClip[] Regular => field ??= Call("call", length: 1f, from: 0.9f, top: 1f, to: 0.8f, strain: 1f);

    public SoundClip[] Pain => field ??= Call("yelp", length: 0.55f, from: 1.3f, top: 1.7f, to: 1f, strain: 2.5f);

    public SoundClip[] Scream => field ??= Call("scream", length: 1.8f, from: 0.9f, top: 1.5f, to: 1.1f, strain: 4f);

    public SoundClip[] Death => field ??= Call("last cry", length: 2f, from: 1.3f, top: 1.4f, to: 0.45f, strain: 2f);

    private SoundClip[] Call(string kind, float length, float from, float top, float to, float strain)
    {
        float end = Seconds * length;
        return Synth.Takes($"{Name} {kind}", Takes, end + Echo, s =>
        {
            float pitch = Pitch * s.Between(0.9f, 1.1f);
            Contour tune = Through((0f, pitch * from), (end * 0.25f, pitch * top), (end, pitch * to)).Wobble(Flutter, 0.07f);
            Signal throat = s.Voice(tune, Vowel, Vowel.Oh, Rasp).Level() + s.Triangle(tune).Level(Body);
            return (throat.Drive(strain) * Through((0f, 0f), (end * 0.08f, 1f), (end * 0.6f, 0.8f), (end, 0f))).Reverb(Echo, 0.2f);
        }, Peak);
    }
}
