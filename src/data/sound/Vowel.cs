/*
 * Holds the resonances between which Synth.Voice slides its three band-pass filters, from one
 * vowel's values to another's over the length of a clip.
 */
namespace Tarnwick.Data.Sound;

/// <summary>The three resonances of a mouth, in hertz.</summary>
public readonly record struct Vowel(float Low, float Middle, float High)
{
    public static Vowel Ah { get; } = new(780, 1200, 2600);

    public static Vowel Eh { get; } = new(560, 1800, 2500);

    public static Vowel Ee { get; } = new(300, 2250, 3000);

    public static Vowel Oh { get; } = new(500, 850, 2450);

    public static Vowel Oo { get; } = new(320, 800, 2250);

    public static Vowel Uh { get; } = new(620, 1150, 2400);
}
