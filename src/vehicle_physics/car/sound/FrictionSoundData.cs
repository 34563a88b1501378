namespace Kestrow;

using Tarnwick.Engine.Audio;

/// <summary>A scraping loop, and when the vehicle last scraped that way.</summary>
public sealed class FrictionSoundData(SoundSource source)
{
    public SoundSource Source { get; } = source;

    public float LastFrictionTime { get; set; }
}
