namespace Tarnwick.Data.Weapons.Kit;

using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Cameras;
using Tarnwick.Toolkit.Tweens;
using static Tarnwick.Data.Effects.ParticleEffects;

/// <summary>What is heard, seen and felt at a muzzle, whether or not the shot hits.</summary>
public sealed record MuzzleBlast(params SoundClip[] Reports)
{
    private const float LightSeconds = 0.05f;

    /// <summary>The width of the flame in metres; 0 for a gun that burns no powder.</summary>
    public float FlashSize { get; init; }

    /// <summary>Metres that the view of someone close by is jolted.</summary>
    public float Shake { get; init; }

    /// <summary>Metres within which the report is at full volume.</summary>
    public float Carries { get; init; } = 12f;

    /// <summary>How far behind the muzzle spent cases fly out, if any do.</summary>
    public float? PortBehind { get; init; }

    public Color CaseColor { get; init; } = Palette.Brass;

    /// <summary>Makes more particles to come out of the muzzle.</summary>
    public Func<ParticleEmitter>? Extra { get; init; }

    /// <summary>Adds what it needs to a muzzle, and gives the reactors that work it.</summary>
    public List<IReactor<IShootable>> ReactorsAt(SceneObject muzzle)
    {
        SoundSource source = muzzle.Add(new SoundSource { NearDistance = Carries, FarDistance = Carries * 25f });
        List<IReactor<IShootable>> reactors =
        [
            new PlaySoundAfterShot { _audioSource = source, _shotClips = Reports },
            new PlayEffectAfterShot { _particleSystems = [.. AddParticles(muzzle)] },
        ];

        if (FlashSize > 0f)
            reactors.Add(AddLight(muzzle));
        if (Shake > 0f)
        {
            ShakeSource shake = muzzle.Add(new ShakeSource { Amplitude = Shake, Duration = 0.16f, Range = Carries });
            reactors.Add(new ShakeCameraAfterShot { _impulseSource = shake });
        }

        return reactors;
    }

    private static ParticleEmitter Add(SceneObject muzzle, string name, ParticleEmitter emitter, Vector3 at = default, Vector3 angles =
        default)
    {
        emitter.PlaysWhenEnabled = false;
        return muzzle.AddChild(name, at, Quaternion.FromAngles(angles)).Add(emitter);
    }

    private static void Blink(Light light)
    {
        light.IsEnabled = true;
        Tween.Call(() => light.IsEnabled = false, LightSeconds).Of(light);
    }

    private IEnumerable<ParticleEmitter> AddParticles(SceneObject muzzle)
    {
        if (FlashSize > 0f)
        {
            ParticleEmitter star = Flash(FlashSize, 0.055f);
            star.IsLocal = true;
            yield return Add(muzzle, "Flash", star, Vector3.Forward * (FlashSize * 0.2f));
            yield return Add(muzzle, "Flame", Flame());
            yield return Add(muzzle, "Embers", Embers(5, speed: 16, size: 0.014f, spread: 12, seconds: 0.14f));
            yield return Add(muzzle, "Smoke", Puffs(Palette.Silver.WithAlpha(0.22f), 3, FlashSize * 0.25f, spread: 12));
        }

        if (PortBehind is { } behind)
            yield return Add(muzzle, "Cases", SpentCase(), new Vector3(0.03f, 0.01f, -behind), new Vector3(-40f, 100f, 0f));
        if (Extra is not null)
            yield return Add(muzzle, "Extra", Extra());
    }

    private ParticleEmitter Flame() => new()
    {
        Material = ParticleMaterials.Fire,
        IsLocal = true,
        Burst = 7,
        Duration = 0,
        ConeAngle = 5,
        Color = Palette.Lamp,
        OtherColor = Palette.Orange,
        Size = (FlashSize * 0.2f, FlashSize * 0.42f),
        Speed = (FlashSize * 4f, FlashSize * 26f),
        Lifetime = 0.055f,
    };

    private ParticleEmitter SpentCase() => new()
    {
        Material = ParticleMaterials.Drop,
        Burst = 1,
        Duration = 0,
        ConeAngle = 14,
        Color = CaseColor,
        Size = 0.016f,
        Streak = 0.008f,
        Speed = (2.2f, 3.2f),
        Gravity = 1,
        Lifetime = 0.8f,
    };

    private InvokeEventAfterShot AddLight(SceneObject muzzle)
    {
        var light = new Light { Kind = LightKind.Point, Color = Palette.Yellow, Intensity = 2f, Range = FlashSize * 8f, IsEnabled = false };
        muzzle.AddChild("Light", Vector3.Forward * 0.2f).Add(light);
        return new InvokeEventAfterShot { _shotNoData = new Callback().Wire(light, static light => Blink(light)) };
    }
}
