namespace Tarnwick.Toolkit.Impacts;

using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>Answers a hit with the sound, particles and decal of the surface that was hit.</summary>
public static class ImpactPlayer
{
    /// <summary>Metres a second below which an impact goes unnoticed.</summary>
    public const float QuietestSpeed = 1.2f;

    /// <summary>Metres a second from which an impact is at full strength.</summary>
    public const float FullSpeed = 10;

    private const float LeastVisibleSpeed = 5;
    private const float LeastVolume = 0.12f;
    private const float PitchSpread = 0.1f;
    private const float SizeSpread = 0.25f;

    static ImpactPlayer() => Runtime.OnReset(() => DefaultSurface = null);

    /// <summary>Stands in for colliders without an <see cref="ImpactSurface"/>.</summary>
    public static Surface? DefaultSurface { get; set; }

    public static Surface? SurfaceOf(Collider collider) => collider.GetInParents<ImpactSurface>()?.Surface ?? DefaultSurface;

    public static void Play(ImpactKind kind, in RayHit hit, float speed = FullSpeed) =>
        Play(kind, hit.Collider, hit.Point, hit.Normal, speed);

    /// <param name="normal">Points out of the surface.</param>
    public static void Play(ImpactKind kind, Collider? struck, Vector3 point, Vector3 normal, float speed = FullSpeed)
    {
        if (struck.IsAlive())
            Play(SurfaceOf(struck)?[kind], point, normal, speed, struck.Transform);
    }

    /// <param name="carrier">What the decal sticks to.</param>
    public static void Play(ImpactEffect? effect, Vector3 point, Vector3 normal, float speed, Transform carrier)
    {
        if (effect == null || speed < QuietestSpeed)
            return;

        Random dice = EffectPool.Dice;
        if (effect.Sounds.Count > 0)
        {
            float volume = effect.Volume * float.Lerp(LeastVolume, 1, Maths.InverseLerp(QuietestSpeed, FullSpeed, speed));
            EffectPool.PlaySound(effect.Sounds[dice.Next(effect.Sounds.Count)], point, volume, AroundOne(PitchSpread));
        }

        if (speed < LeastVisibleSpeed)
            return;

        EffectPool.PlayParticles(effect.Particles, point, normal);
        if (effect.Decals.Count > 0)
        {
            Material decal = effect.Decals[dice.Next(effect.Decals.Count)];
            EffectPool.PlaceDecal(decal, point, normal, effect.DecalSize * AroundOne(SizeSpread), carrier);
        }
    }

    private static float AroundOne(float spread) => 1 + spread * (EffectPool.Dice.NextSingle() * 2 - 1);
}
