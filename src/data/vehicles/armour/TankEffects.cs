/*
 * Builds the particle effects of tanks. Once assembles short bursts with a light and a sound, and
 * Lasting assembles looping fire and smoke with a timer. The effect properties make their template
 * at first use and keep it, while the emitter methods give a new emitter at every call, since each
 * is added to an object of its own. TankBuilder calls Dust directly, for the trails behind the
 * tracks.
 */
namespace Tarnwick.Data.Vehicles.Armour;

using Pelloran.Ironrut;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Rendering;
using static Tarnwick.Data.Effects.ParticleEffects;
using static Tarnwick.Data.Modelling.Palette;

/// <summary>The fire, smoke, sparks and dust of tanks.</summary>
internal static class TankEffects
{
    /// <summary>
    /// In seconds. The wreck burns for all of it, and the turret's smoke lasts a quarter, 10
    /// seconds.
    /// </summary>
    private const float BurnsFor = 40f;

    /// <summary>
    /// The last colour is fully transparent, so the flame fades out instead of vanishing at once.
    /// </summary>
    private static readonly Gradient Cooling =
        new((0, White), (0.15f, Lamp), (0.35f, Yellow), (0.65f, Orange), (1, Charcoal.WithAlpha(0)));

    public static SceneObject MuzzleFire => field ??= Template.Build(() => Once("Muzzle fire", ArmourSounds.Gun,
        Flash(4f, 0.07f), Flame(), GunSmoke(0.9f), Embers(24, speed: 40, size: 0.05f, spread: 14, seconds: 0.4f)));

    /// <summary>
    /// A spread of 180 throws sparks and puffs to all sides, where the muzzle's embers keep to a
    /// narrow 14.
    /// </summary>
    public static SceneObject Ricochet => field ??= Template.Build(() => Once("Ricochet", ArmourSounds.Clang,
        Flash(3.5f, 0.09f), Embers(80, speed: 22, size: 0.07f, spread: 180, seconds: 0.9f), Puffs(Slate, 12, 0.6f, spread: 180)));

    /// <summary>
    /// Add gives back the component, so SceneObject is needed to get to the root that the template
    /// is made from.
    /// </summary>
    public static SceneObject Wreck => field ??= Template.Build(() =>
        Lasting("Wreck fire", BurnsFor, Blaze(), Pall(size: 1.1f)).Add(VehicleParts.Crackling()).SceneObject);

    public static SceneObject TurretSmoke => field ??= Template.Build(() => Lasting("Turret smoke", BurnsFor / 4f, Pall(size: 0.4f)));

    /// <summary>
    /// It sets no rate of its own: TankBuilder adds an Emission_Control_Unit beside it, which holds
    /// the curve and the highest rate.
    /// </summary>
    public static ParticleEmitter Dust() => new()
    {
        Material = ParticleMaterials.Smoke,
        Loops = true,
        ConeAngle = 35,
        Radius = 0.2f,
        Color = Sand.WithAlpha(0.3f),
        Size = (0.35f, 0.6f),
        Growth = 3.2f,
        Speed = (0.6f, 2f),
        Drag = 2,
        Spin = (-50, 50),
        Lifetime = (0.6f, 1.1f),
    };

    /// <summary>The cloud that hangs in front of a heavy gun.</summary>
    public static ParticleEmitter GunSmoke(float size) => new()
    {
        Material = ParticleMaterials.Smoke,
        Burst = 16,
        Duration = 0,
        ConeAngle = 50,
        Color = Silver.WithAlpha(0.35f),
        OtherColor = Grey.WithAlpha(0.35f),
        Size = (size * 0.5f, size),
        Growth = 3,
        Speed = (size * 3, size * 15),
        Drag = 5,
        Gravity = -0.08f,
        Spin = (-50, 50),
        Lifetime = (0.6f, 1.3f),
    };

    /// <summary>
    /// The particles start together and fast, and strong drag slows them within their 0.28 seconds
    /// at most, so the flame is long but brief.
    /// </summary>
    private static ParticleEmitter Flame() => new()
    {
        Material = ParticleMaterials.Fire,
        Burst = 20,
        Duration = 0,
        ConeAngle = 13,
        ColorOverLife = Cooling,
        Size = (0.5f, 1f),
        Growth = 2,
        Speed = (6, 48),
        Drag = 12,
        Spin = (-200, 200),
        Lifetime = (0.12f, 0.28f),
    };

    /// <summary>
    /// It needs at least one layer, or layers[0] throws. The first goes on the root, beside the
    /// Particle_Control_Unit, and the rest on children.
    /// </summary>
    private static SceneObject Once(string name, SoundClip sound, params ParticleEmitter[] layers)
    {
        var root = new SceneObject(name);
        root.Add(layers[0]);
        Array.ForEach(layers[1..], layer => root.AddChild("Layer").Add(layer));
        root.Add(new Light { Kind = LightKind.Point, Color = Orange, Intensity = 3f, Range = 12f });
        root.Add(new SoundSource { Clip = sound, NearDistance = 25f, FarDistance = 600f });
        // The slight change of pitch keeps shots fired in a row from sounding the same.
        root.Add(new Particle_Control_Unit { Use_Random_Pitch = true, Random_Pitch_Min = 0.92f, Random_Pitch_Max = 1.05f });
        return root;
    }

    private static SceneObject Lasting(string name, float seconds, params ParticleEmitter[] layers)
    {
        var root = new SceneObject(name);
        // The layers sit on children turned to look up, so that fire and smoke rise while the root
        // itself stays unturned.
        Array.ForEach(layers, layer => root.AddChild("Layer", default, Quaternion.Looking(Vector3.Up)).Add(layer));
        // The layers given to it loop, so it is this timer that sets how long the effect lasts.
        return root.Add(new Delete_Timer_Unit { Count = seconds }).SceneObject;
    }

    /// <summary>
    /// At 45 a second, living about 0.73 seconds on average, some 33 flames are in the air at a
    /// time. The negative gravity lifts them, and they shrink to 0.3 of their size as they fade.
    /// </summary>
    private static ParticleEmitter Blaze() => new()
    {
        Material = ParticleMaterials.Fire,
        Loops = true,
        PerSecond = 45,
        Radius = 0.75f,
        ColorOverLife = new Gradient((0, Lamp), (0.2f, Yellow), (0.55f, Orange), (1, Red.WithAlpha(0))),
        Size = (0.8f, 1.4f),
        SizeOverLife = Curve.Linear((0, 1), (1, 0.3f)),
        Speed = (1f, 2.5f),
        Gravity = -0.4f,
        Spin = (-120, 120),
        Lifetime = (0.5f, 0.95f),
    };

    /// <summary>Smoke that shows only once it has risen above the flames.</summary>
    private static ParticleEmitter Pall(float size) => new()
    {
        Material = ParticleMaterials.Smoke,
        Loops = true,
        PerSecond = 7,
        ConeAngle = 10,
        Color = Charcoal.WithAlpha(0.6f),
        OtherColor = Slate.WithAlpha(0.6f),
        ColorOverLife = new Gradient((0.15f, Color.White.WithAlpha(0)), (0.35f, Color.White), (1, Color.White.WithAlpha(0))),
        Size = (size * 0.7f, size),
        Growth = 3.5f,
        Speed = (size * 2f, size * 3f),
        Gravity = -0.05f,
        Turbulence = 0.6f,
        Spin = (-40, 40),
        Lifetime = (2.2f, 3.2f),
    };
}
