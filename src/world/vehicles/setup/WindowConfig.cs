using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Rendering;

/// <summary>What the windows of imported cars are given.</summary>
public sealed class WindowConfig : Asset
{
    public float Health { get; init; }

    public SoundClip[] DestroyGlassClips { get; init; } = [];

    public DamageableGlass.DamageState[] DamageStates { get; init; } = [];

    public required ParticleEmitter GlassDestroyParticles { get; init; }
}
