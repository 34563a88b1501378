/*
 * Builds the balloon gun and the balloon that it ties to things. Build makes the gun from Design
 * and adds a reactor that holds a balloon template. BuildBalloon makes that template from
 * BalloonBody, and AddRig then gives it lift, a rope, sounds and a way to pop. AddRig looks up the
 * body, health container and mesh renderers on the entity, so it has to run after the entity is
 * built.
 */
namespace Tarnwick.Data.Weapons.Gadgets;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Weapons.Kit;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Impacts;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The balloon gun and its balloons. Four of them lift a person.</summary>
public static class BalloonGuns
{
    /// <summary>The anchor spring of a being that the fourth balloon takes off its feet.</summary>
    public const float FootingOfBeings = 0.4f;

    private static readonly Material[] Skins =
        [.. new[] { Red, Orange, Yellow, Lime, Teal, Blue, Purple, Pink }.Select(color => new Material { Color = color, Gloss = 0.85f })];

    /// <summary>
    /// A tied balloon can turn freely but moves only within a limit on the three linear axes. The
    /// limit itself is not set here; AddRig passes a random length range of 1.2 to 2.2 beside these
    /// parameters.
    /// </summary>
    private static readonly ConfigurableJointParameters Tether = new()
    {
        _xMotion = AxisFreedom.Limited,
        _yMotion = AxisFreedom.Limited,
        _zMotion = AxisFreedom.Limited,
        _angularXMotion = AxisFreedom.Free,
        _angularYMotion = AxisFreedom.Free,
        _angularZMotion = AxisFreedom.Free,
    };

    public static WeaponEntity BalloonGun { get; } = WeaponsContent.Entry(
        "7387f61a286b429e8641cb3e05a57130", "Balloon gun", Build, "Ties a balloon to whatever it hits.");

    /// <summary>
    /// The one solid is a sphere centred on the round top of GadgetModels.Balloon, at height 0.41
    /// and just inside that model's radius of 0.235. The knot and neck therefore collide with
    /// nothing. Move both together if the model changes.
    /// </summary>
    internal static EntityTemplate BalloonBody => new("Balloon", GadgetModels.Balloon.Gloss(Color.White))
    {
        Mass = 1f,
        Solids = Solids.Of(Sphere(0.23f, 8).At(0, 0.41f, 0)),
        Surface = Surfaces.Rubber,
        Health = 1,
    };

    /// <summary>
    /// The muzzle lies just past the balloon on the nozzle: that model starts at 0.485 and its
    /// height of 0.645, scaled by 0.17, takes it to about 0.595.
    /// </summary>
    internal static GunTemplate Design => new("Balloon gun", GadgetModels.BalloonGun, V(0, GadgetModels.Axis, 0.6f))
    {
        Hold = GunHold.Shouldered(foreEndHeight: 0.022f),
        SightHeight = 0.16f,
        ShotsAMinute = 300,
        Range = 60f,
        Calibre = 0.05f,
        Recoil = (0.2f, 0f, 0.05f),
        Blast = new MuzzleBlast(GadgetSounds.Puffs) { Carries = 6f, Extra = () => ParticleEffects.Puffs(White, 4, 0.08f, spread: 15) },
    };

    private static ParticleEmitter Shreds => field ??= ParticleEffects.Effect("Shreds", ParticleEffects.Chips(White, 10, 0.09f));

    private static SceneObject Build()
    {
        RangeWeapon gun = Design.Build(new RangeWeapon());

        gun.Reactors.Add(new AttachBalloonAfterShot { _balloon = Template.Build(BuildBalloon) });
        return gun.SceneObject;
    }

    private static Balloon BuildBalloon()
    {
        Balloon balloon = BalloonBody.Build(new Balloon { _characterRagdollRelaxValue = 0.2f });
        balloon._rig = AddRig(balloon.SceneObject);
        return balloon;
    }

    /// <summary>Makes a balloon of an entity that was built from <see cref="BalloonBody"/>.</summary>
    internal static BalloonRig AddRig(SceneObject root)
    {
        // With gravity off, the helium force needs to overcome only damping.
        Body body = root.Require<Body>();
        (body.UsesGravity, body.LinearDamping, body.AngularDamping) = (false, 14f, 4f);
        // Starts inactive, so a balloon that is tied to nothing shows no rope.
        SceneObject rope = root.AddChild("String");
        rope.SetActive(false);
        // The steady force starts at the same 40 as _forceWhenFree, so keep the two equal.
        // Attached balloons use 190, so four pull with 760 together.
        var rig = new BalloonRig
        {
            _selfRigidbody = body,
            _healthContainer = root.Require<Game.DamageSystem.HealthContainer>(),
            _randomLength = new Vector2(1.2f, 2.2f),
            _randomMaterials = Skins,
            _meshRenderersContainer = root.Require<MeshRenderersContainer>(),
            _balloonSource = root.Add<SoundSource>(),
            _inflateClip = GadgetSounds.Inflate,
            _snapClip = GadgetSounds.Twang,
            _heliumForce = root.Add(new SteadyForce { Force = Vector3.Up * 40f }),
            _forceWhenFree = 40f,
            _forceWhenAttach = 190f,
            _ropeRenderer = rope.Add(new LineVisual { Width = 0.012f }),
            _attachParameters = Tether,
        };
        // The position is read when the event fires, so the pop happens where the balloon is by
        // then, not where it was built.
        rig._popped.Wire(root.Transform, static balloon => Pop(balloon.Position));
        return rig;
    }

    /// <summary>
    /// Both effects go through the pool rather than the balloon's own sound source. The clip is the
    /// one that bubbles burst with, played lower.
    /// </summary>
    private static void Pop(Vector3 position)
    {
        EffectPool.PlaySound(GadgetSounds.Pop, position, pitch: 0.7f);
        EffectPool.PlayParticles(Shreds, position, Vector3.Up);
    }
}
