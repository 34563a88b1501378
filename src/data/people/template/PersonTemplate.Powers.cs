/*
 * Gives a person extra abilities: flight shockwaves, a dash attack and laser eyes for the
 * super-human, and a rope to swing on. AddSuperPowers and AddRope are called from Build once the
 * animator, ragdoll and movement are on the person, because they read those fields without
 * creating them. The effects are built once, as child objects. Shockwaves and whooshes are wired
 * to callbacks that play them, while the lasers and their hum sit on inactive roots which the
 * person keeps and which have to be activated.
 */
namespace Tarnwick.Data.People;

using Core.Systems.InteractableSystem;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.People.Clips;
using Tarnwick.Data.Sound;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Cameras;
using Tarnwick.Toolkit.Ragdolls;

// What only some people can do.
public static partial class PersonTemplate
{
    private const float EyeSpacing = 0.074f;

    private static readonly Color LaserRed = Color.Hex(0xFF3B2F);

    /// <summary>
    /// One pixel wide, as the colour changes across the beam and not along it. OffCenter times 2.5
    /// reaches 1 at 0.4, so the pale core fades out within the inner 40 %: at uv.Y 0.6 OffCenter is
    /// 0.2, and the colour is halfway to LaserRed.
    /// </summary>
    private static readonly Material Beam = new()
    {
        AssetName = "Laser",
        IsLit = false,
        Blending = Blending.Transparent,
        Texture = Texture.Generate(1, 32, static uv => Color.Lerp(Color.Hex(0xFFE2C8), LaserRed, Maths.Clamp01(OffCenter(uv) * 2.5f))),
    };

    /// <summary>The ragged glow round a beam. Its noise is read along a circle, so that it repeats without a seam.</summary>
    private static readonly Material BeamGlow = new()
    {
        AssetName = "Laser glow",
        IsLit = false,
        Blending = Blending.Transparent,
        Texture = Texture.Generate(128, 16, static uv => LaserRed.WithAlpha(Maths.Clamp01(
            Noise.Perlin(5f + 2f * MathF.Cos(uv.X * MathF.Tau), 5f + 2f * MathF.Sin(uv.X * MathF.Tau) + uv.Y) * 1.3f - OffCenter(uv)))),
    };

    /// <summary>
    /// The square at 223 lies just off 220, the second harmonic of the saw at 110, so the two beat
    /// about three times a second and the hum throbs.
    /// </summary>
    private static readonly SoundClip LaserHum = Synth.Loop("Laser eyes", 1, s =>
        s.Saw(110).LowPass(1400) + s.Square(223).LowPass(900) * 0.5f + s.Noise().BandPass(3800) * 0.4f);

    private static readonly SoundClip Boom = Synth.Clip("Super blow", 0.9f, s =>
        (ImpactSounds.Thump(s, 55, 0.4f) + s.Noise().LowPass(Contour.Glide(3000, 200, 0.25f)).Decay(0.45f)).Drive(3).Reverb(0.5f));

    /// <summary>From 0 on the middle line of a strip to 1 at its edges.</summary>
    private static float OffCenter(Vector2 uv) => MathF.Abs(uv.Y * 2f - 1f);

    /// <summary>
    /// Needs _rootMotionMovement, which AddMovement sets. The dash becomes the whole of _hits, so
    /// attacks listed there before are dropped.
    /// </summary>
    private static void AddSuperPowers(Humanoid person)
    {
        person.SuperHuman = true;

        // Touching a wall ends a flight, at any height.
        person._rootMotionMovement._needRelaxAfterFall = false;
        person._knockoutBlocked = true;
        person._deactivated = true;

        // Made before the shockwaves, since the last of them hangs on its _struck callback.
        SupermanStrikeAttack dash = Dash(person);
        person._hits = [dash];
        AddShockwave(person, "Take-off", person._tookOff, strength: 0.35f);
        AddShockwave(person, "Landing", person._landed, strength: 1f);
        AddShockwave(person, "Dash blow", dash._struck, strength: 0.8f);
        AddLaserEyes(person);
    }

    /// <summary>A ring of dust at the feet, with a boom and a jolt of the view.</summary>
    private static void AddShockwave(Humanoid person, string name, Callback cause, float strength)
    {
        // Strength scales both the count and the top speed. At 1 there are 30 puffs at up to 13;
        // at 0.35 there are 10, because the cast cuts 10.5 down, at up to 8.45.
        ParticleEmitter dust = ParticleEffects.Puffs(Palette.Concrete.Lighter(0.3f).WithAlpha(0.6f), (int)(30 * strength), size: 0.4f);
        (dust.Shape, dust.Radius, dust.Speed, dust.PlaysWhenEnabled) = (EmitterShape.Ring, 0.3f, (5f, 6f + 7f * strength), false);
        SceneObject wave = person.SceneObject.AddChild(name, Vector3.Up * 0.3f);
        // Wire hands the component back to the handler, which therefore captures nothing and can
        // be static.
        cause.Wire(wave.Add(dust), static dust => dust.Play());
        cause.Wire(wave.Add(new SoundSource { Clip = Boom, Volume = 0.8f * strength }), static boom => boom.Play());
        cause.Wire(wave.Add(new ShakeSource { Amplitude = 0.12f * strength }), static shake => shake.Shake(Vector3.Down));
    }

    /// <summary>The beams meet on their target, and the head turns to it while they burn.</summary>
    private static void AddLaserEyes(Humanoid person)
    {
        SceneObject lasers = person.SceneObject.AddChild("Lasers");
        lasers.SetActive(false);
        // Has to be set before AddLaser runs, which gives this one transform to both beams.
        person._lasersTarget = lasers.AddChild("Target", new Vector3(0f, Landmarks.Eyes, 15f)).Transform;
        lasers.Add(new LookAtTargetBones
        {
            animator = person._animator,
            target = person._lasersTarget,
            bodyWeight = 0.25f,
            clampWeight = 0.6f,
        });

        // The eyes hang on the head bone and not under the lasers, so the beams start from
        // wherever the animated head is. Each lies half of EyeSpacing, 0.037, from the middle.
        SceneObject head = person._animator.Bone(HumanBone.Head)!.SceneObject;
        foreach (float side in (float[])[-0.5f, 0.5f])
            AddLaser(lasers.AddChild("Beam"), head.AddChild("Eye", new Vector3(side * EyeSpacing, 0.108f, 0.105f)).Transform, person);

        person._lasersRoot = lasers;
        person._lasersSoundRoot = person.SceneObject.AddChild("LaserAudio", Vector3.Up * Landmarks.Eyes);
        // Switched off before the source is added, because the source plays as soon as it is
        // enabled. Activating this root is what starts the hum.
        person._lasersSoundRoot.SetActive(false);
        person._lasersSoundRoot.Add(new SoundSource { Clip = LaserHum, Loops = true, PlaysWhenEnabled = true, Volume = 0.35f });
    }

    private static void AddLaser(SceneObject beam, Transform eye, Humanoid person)
    {
        // With a count of 0 the sparks come only from the rate of 90 a second, for as long as the
        // emitter plays.
        ParticleEmitter sparks = ParticleEffects.Embers(count: 0, speed: 7f, size: 0.04f);
        (sparks.PerSecond, sparks.Duration, sparks.Loops, sparks.PlaysWhenEnabled) = (90f, 1f, true, false);
        ParticleEmitter glare = ParticleEffects.Flash(size: 0.09f);
        (glare.PerSecond, glare.Duration, glare.Loops, glare.IsLocal) = (40f, 1f, true, true);
        beam.Add(new LineVisual { Material = Beam, Width = 0.03f });
        // The mask includes Flesh, and the eyes sit in the person's own head, whose bones are on a
        // flesh layer. Ignored therefore names the whole person, or the ray could end where it
        // starts.
        beam.Add(new Quillet_Laser
        {
            HitStart = eye,
            RaycastTarget = person._lasersTarget,
            NoiseStrip = beam.AddChild("Glow").Add(new LineVisual { Material = BeamGlow, Width = 0.12f }),
            NoiseTextureLength = 0.4f,
            FlashEffect = beam.AddChild("Glare").Add(glare).Transform,
            HitEffect = beam.AddChild("Sparks").Add(sparks).Transform,
            Ignored = person.Transform,
            LayerMask = Solid | Flesh,
            HitOffset = 0.03f,
            MaxLength = 120f,
        });
    }

    /// <summary>
    /// Covers 9 in 0.3 seconds, which is 30 a second. The offset lifts the strike from the root,
    /// which is at the feet, to 1.5 above it.
    /// </summary>
    private static SupermanStrikeAttack Dash(Humanoid person)
    {
        var dash = new SupermanStrikeAttack
        {
            Name = "Dash",
            _preStrikeAction = CharacterAction.Of(FightClips.DashWindUp, speed: 1.3f),
            _strikeAction = CharacterAction.Of(FightClips.DashBlow, speed: 1.2f, fadeSeconds: 0.04f),
            _strikeMask = Solid | Flesh,
            _strikeDistance = 9f,
            _strikeDuration = 0.3f,
            _strikeOffset = Vector3.Up * 1.5f,
            _strikeForceScale = new Vector2(9f, 13f),
        };
        // A pitch below 1 makes the whoosh deeper and longer; the rope uses another one at 1.5 for
        // a short, sharp whip.
        SoundSource rush = person.SceneObject.AddChild("DashAudio").Add(new SoundSource { Clip = BodySounds.Whooshes[0], Pitch = 0.7f });
        dash._startHit.Wire(rush, static rush => rush.Play());
        return dash;
    }

    /// <summary>
    /// Independent of the super powers, so a person may have both. The magnet and the line start
    /// disabled and are handed to the swing. CatchLayer leaves out the flesh layers and loose
    /// objects, so the rope does not catch on people.
    /// </summary>
    private static void AddRope(Humanoid person)
    {
        SceneObject rope = person.SceneObject.AddChild("Rope");
        RopeSwingTest swing = person.SceneObject.Add(new RopeSwingTest
        {
            Humanoid = person,
            RagdollAnimator = person.RagdollAnimator,
            BodyAnimator = person._animator,
            RopeAttacher = rope.Add(new RagdollMagnet { IsEnabled = false, Rig = person.RagdollAnimator, ReelSpeed = 5f }),
            LineRend = rope.Add(new LineVisual { IsEnabled = false, Width = 0.03f, StartColor = Palette.Sand, EndColor = Palette.Sand }),
            LeftHandToRightHandPushPower = 0.6f,
            CatchLayer = LayerMask.Of(Layers.Default, Layers.Floor, Layers.Wall),
        });
        SoundSource whip = person.SceneObject.AddChild("RopeAudio").Add(new SoundSource { Clip = BodySounds.Whooshes[1], Pitch = 1.5f });
        swing._attached.Wire(whip, static whip => whip.Play());
    }
}
