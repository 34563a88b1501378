using Tarnwick.Engine.Audio;

/// <summary>The settings of a bumper. Nothing reads them.</summary>
public sealed class CarBumperConfig : Asset
{
    public float Health { get; init; }

    public SoundClip? DetachSound { get; init; }
}
