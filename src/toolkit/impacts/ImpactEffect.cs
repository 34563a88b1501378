namespace Tarnwick.Toolkit.Impacts;

using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Rendering;

/// <summary>One surface's answer to one kind of impact. Each of the sound, the particles and the decal may be missing.</summary>
public sealed record ImpactEffect
{
    /// <summary>One of them is played.</summary>
    public IReadOnlyList<SoundClip> Sounds { get; init; } = [];

    public float Volume { get; init; } = 1;

    /// <summary>A template that emits along +Z.</summary>
    public ParticleEmitter? Particles { get; init; }

    /// <summary>One of them is left behind.</summary>
    public IReadOnlyList<Material> Decals { get; init; } = [];

    public float DecalSize { get; init; } = 0.1f;
}
