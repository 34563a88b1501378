namespace Tarnwick.Toolkit.Impacts;

using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Rendering;

/// <summary>Sounds, particles and decals to fire and forget. Their objects are reused, so their number is bounded.</summary>
public static class EffectPool
{
    public const int MostSounds = 32;
    public const int MostDecals = 160;
    public const int MostCopiesOfAnEffect = 16;

    // Clears the paint on roads and floors, which itself floats a little over the collider.
    private const float LiftOnFloors = 0.025f;
    private const float LiftOnWalls = 0.006f;

    private static readonly SoundSource OrdinaryReach = new();
    private static readonly Dictionary<ParticleEmitter, Recycler<ParticleEmitter>> Particles = [];

    private static readonly Recycler<SoundSource> Sounds =
        new(MostSounds, () => new SceneObject("Pooled sound").Add<SoundSource>(), source => !source.IsPlaying);

    private static readonly Recycler<ImpactDecal> Decals = new(MostDecals, ImpactDecal.Create, decal => !decal.IsRunning);

    static EffectPool() => Runtime.OnReset(() =>
    {
        Particles.Clear();
        Sounds.Living.Clear();
        Decals.Living.Clear();
        Dice = new Random(0);
    });

    /// <summary>Apart from <see cref="Chance"/>, so that effects never change how a seeded game plays out.</summary>
    internal static Random Dice { get; private set; } = new(0);

    /// <param name="reach">A source, usually of a template, whose distances the sound takes.</param>
    public static void PlaySound(SoundClip? clip, Vector3 position, float volume = 1, float pitch = 1, SoundSource? reach = null)
    {
        if (clip == null)
            return;

        reach ??= OrdinaryReach;
        SoundSource source = Sounds.Take();
        (source.Clip, source.Volume, source.Pitch) = (clip, volume * reach.Volume, pitch);
        (source.Spatial, source.NearDistance, source.FarDistance) = (reach.Spatial, reach.NearDistance, reach.FarDistance);
        source.Transform.Position = position;
        source.Play();
    }

    /// <summary>Plays a copy of a template whose emitters do not loop, with its +Z along a direction.</summary>
    public static void PlayParticles(ParticleEmitter? template, Vector3 position, Vector3 direction, float scale = 1)
    {
        if (template == null)
            return;

        if (!Particles.TryGetValue(template, out Recycler<ParticleEmitter>? copies))
            Particles[template] = copies = CopiesOf(template);

        ParticleEmitter effect = copies.Take();
        effect.Transform.SetPose(position, Quaternion.Looking(direction));
        effect.Transform.LocalScale = template.Transform.LocalScale * scale;
        effect.Play();
    }

    public static void PlaceDecal(Material material, Vector3 point, Vector3 normal, float size, Transform carrier)
    {
        Quaternion rotation = Quaternion.Looking(normal) * Quaternion.FromAngles(0, 0, Dice.NextSingle() * 360);
        float lift = Maths.Lerp(LiftOnWalls, LiftOnFloors, normal.Y);
        Decals.Take().Stick(material, new Pose(point + normal * lift, rotation), size, carrier);
    }

    public static void ClearDecals() => Decals.PutAllAway();

    public static void ClearParticles()
    {
        foreach (Recycler<ParticleEmitter> copies in Particles.Values)
            copies.PutAllAway();
    }

    private static Recycler<ParticleEmitter> CopiesOf(ParticleEmitter template) =>
        new(MostCopiesOfAnEffect, () => template.Instantiate(), static copy => !copy.IsAnyPlaying);
}
