/*
 * Gives a car its sound sources, its particle emitters and its skid marks, and hands them to the
 * components that play them. Build calls AddSounds, and the CarSFX that comes back goes on to the
 * deformable bodywork's core. AddChassis calls AddEffects, which needs the body for the places of
 * exhaust and engine. Beacon serves the light bar. Beacons and engine smoke start inactive, so
 * something else has to switch them on.
 */
namespace Tarnwick.Data.Vehicles;

using Kestrow;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Sound;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Rendering;

// What a car sounds like, and the smoke, flames and marks that it leaves.
internal partial class CarBuilder
{
    private static readonly Gradient FadingOut = Gradient.Between(Color.White, Color.White.WithAlpha(0f));
    private static readonly Material Rubber =
        new() { AssetName = "Skid mark", Blending = Blending.Transparent, IsLit = false, IsTwoSided = true };

    private static ParticleEmitter Beacon(SceneObject bar, Vector3 place, Color color)
    {
        SceneObject beacon = bar.AddChild("Beacon", place);
        // Light and emitter share this object, so activating it turns on both. It is switched off
        // before they are added, so neither shows beforehand.
        beacon.SetActive(false);
        beacon.Add(new Light { Kind = LightKind.Point, Color = color, Intensity = 2.5f, Range = 7f, CastsShadows = false });
        return beacon.Add(new ParticleEmitter
        {
            Material = ParticleMaterials.Glow,
            IsLocal = true,
            Burst = 2,
            Duration = 0f,
            Color = color,
            Size = 1.4f,
            Speed = 0f,
            Lifetime = 0.12f,
        });
    }

    /// <summary>
    /// The material decides how the jet behaves. Smoke isn't local, so it stays behind as the car
    /// drives on, and it grows by 3.5; anything else counts as flame, moves with the pipe and grows
    /// by 0.4. The test is for ParticleMaterials.Smoke itself, so another smoky material would be
    /// treated as flame.
    /// </summary>
    private static ParticleEmitter Jet(Material material, Color color, float size, float seconds, float speed) => new()
    {
        Material = material,
        Loops = true,
        IsLocal = material != ParticleMaterials.Smoke,
        Color = color,
        ColorOverLife = FadingOut,
        Size = size,
        Growth = material == ParticleMaterials.Smoke ? 3.5f : 0.4f,
        Lifetime = seconds,
        Speed = speed,
        ConeAngle = 6f,
    };

    /// <summary>
    /// The engine array must hold at least three clips, in the order low, medium, high. A shorter
    /// one throws here, and clips after the third are ignored.
    /// </summary>
    internal static CarSFX AddSounds(SceneObject root, SoundClip[] engine)
    {
        SceneObject sounds = root.AddChild("Sounds");
        // Runs from the start at volume 0, so it is heard only once its volume is raised.
        SoundSource turbo = Loop("Turbo", CarSounds.Turbo, volume: 0f);
        turbo.PlaysWhenEnabled = true;
        return sounds.Add(new CarSFX
        {
            EngineSourceRef = Loop("Engine"),
            LowEngineClip = engine[0],
            MediumEngineClip = engine[1],
            HighEngineClip = engine[2],
            MinEnginePitch = 0.55f,
            MaxEnginePitch = 2.1f,
            StartEngineClip = CarSounds.Start,
            StopEngineClip = CarSounds.Stop,
            TurboSource = turbo,
            TurboBlowOffClip = CarSounds.BlowOff,
            BoostSource = Loop("Boost", CarSounds.Boost),
            BackFireClips = [.. CarSounds.Backfires],
            SpeedWindSource = Loop("Wind", AmbientSounds.Wind),
            WindSoundStartSpeed = 15f,
            WindSoundMaxSpeed = 70f,
            WindSoundStartPitch = 1f,
            WindSoundMaxPitch = 2.5f,
            WheelsEffectSourceRef = Loop("Tyres"),
            GroundSounds = [.. Enum.GetValues<GroundType>().Select(TyresOn)],
            FrictionEffectSourceRef = Loop("Scraping", CarSounds.Scrape),
            DefaultFrictionClip = CarSounds.Scrape,
            DefaultCollisionClip = ImpactSounds.Metal[2],
            CollisionEvents =
                [new ColissionEvent(ImpactSounds.Flesh[0], GameLayers.Bones | LayerMask.Of(Layers.Character, Layers.Player), 0f, 15f)],
            LowSuspensionClip = CarSounds.Thumps[0],
            MediumSuspensionClip = CarSounds.Thumps[1],
            HighSuspensionClip = CarSounds.Thumps[2],
            EasyShardsClip = ImpactSounds.Glass[0],
            MediumShardsClip = ImpactSounds.Shatter[0],
            HardShardsClip = ImpactSounds.Shatter[1],
            OtherEffectsSource = sounds.Add(new SoundSource { NearDistance = 7f }),
        });

        // Each loop gets a child and a source of its own, so volume and pitch can change
        // separately. Engine and tyres pass no clip, as theirs are in the fields of CarSFX.
        SoundSource Loop(string name, SoundClip? clip = null, float volume = 1f) =>
            sounds.AddChild(name).Add(new SoundSource { Clip = clip, Loops = true, Volume = volume, NearDistance = 6f, FarDistance = 70f });

        // Called once for each value of GroundType, so a value added to the enum gets the gravel
        // sounds unless it is named here.
        static GroundSound TyresOn(GroundType ground) => ground is GroundType.Default or GroundType.Asphalt
            ? new GroundSound { GroundType = ground, IdleGroundClip = CarSounds.RollOnRoad, SlipGroundClip = CarSounds.Squeal }
            : new GroundSound { GroundType = ground, IdleGroundClip = CarSounds.RollOnGravel, SlipGroundClip = CarSounds.SlideOnGravel };
    }

    private void AddEffects()
    {
        SceneObject effects = _root.AddChild("Effects");
        ParticleEmitter sparks = ParticleEffects.Sparks.Instantiate(effects.Transform);
        effects.Add(new CarVFX
        {
            TrailRef = effects.AddChild("Skid mark").Add(new TrailVisual
            {
                Material = Rubber,
                LiesFlat = true,
                Width = _lines.TyreWidth,
                Lifetime = 14f,
                Spacing = 0.3f,
                StartColor = Palette.Black.WithAlpha(0.6f),
                EndColor = Palette.Black.WithAlpha(0f),
            }),
            CollisionParticlesList = [new CollissionParticles(sparks, GameLayers.Placement, 0f, float.PositiveInfinity)],
            ExhaustParticles =
                Pipes(() => Jet(ParticleMaterials.Smoke, Palette.Silver.WithAlpha(0.14f), size: 0.12f, seconds: 0.4f, speed: 2f)),
            BackFireParticles = Pipes(() => Jet(ParticleMaterials.Flash, Palette.Yellow, size: 0.6f, seconds: 0.1f, speed: 3f)),
            BoostParticles = Pipes(() => Jet(ParticleMaterials.Glow, Color.Hex(0x4D9BFF), size: 0.45f, seconds: 0.16f, speed: 6f)),
            EngineHealth75Particles = Smoke(Palette.White.WithAlpha(0.5f)),
            EngineHealth50Particles = Smoke(Palette.Grey.WithAlpha(0.65f)),
            EngineHealth25Particles = Smoke(Palette.Black.WithAlpha(0.75f)),
        });

        // Takes a function and not an emitter, because each of the two pipes needs an emitter of
        // its own. The factor side mirrors X: an exhaust place of (0.5, 0.3, -2) gives pipes at
        // -0.5 and 0.5, both facing backwards.
        List<ParticleEmitter> Pipes(Func<ParticleEmitter> jet) =>
        [
            .. new[] { -1f, 1f }.Select(side =>
                effects.AddChild("Pipe", body.ExhaustPlace * new Vector3(side, 1f, 1f), Quaternion.Looking(Vector3.Back)).Add(jet())),
        ];

        ParticleEmitter Smoke(Color color)
        {
            ParticleEmitter smoke = ParticleEffects.Smoke.Instantiate(effects.Transform);
            smoke.Transform.LocalPosition = body.EnginePlace + Vector3.Up * 0.25f;
            (smoke.Color, smoke.OtherColor, smoke.PlaysWhenEnabled) = (color, null, true);
            // Together with PlaysWhenEnabled this makes activation the only switch: the smoke
            // waits here unseen and starts as soon as its object is made active.
            smoke.SetActive(false);
            return smoke;
        }
    }
}
