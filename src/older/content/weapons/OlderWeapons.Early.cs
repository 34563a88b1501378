/*
 * Builds three guns whose firing is done by a component on the gun's object, and a straw target
 * with limbs that can come off. Each gun starts as an unarmed one from HeldWeapons, gets its
 * action component, and then a GunTrigger module whose pulled event calls that action. The carbine
 * is wired by hand, while the shredder and the dart gun share BuildAround. The scarecrow is a root
 * body with a head and two arms jointed to it, plus a component that knows how the hands reach for
 * a lost head.
 */
namespace Tarnwick.Data.Older;

using Game.DismembermentSystem;
using Game.InteractiveSystem;
using Game.Older;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Older.Characters;
using Tarnwick.Data.Weapons;
using Tarnwick.Data.Weapons.Gadgets;
using Tarnwick.Data.Weapons.Kit;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using static Tarnwick.Data.Modelling.Shapes;
using GunTrigger = Game.WeaponSystem.GunTrigger;

// The earliest guns, which are components and not modules, and a target whose limbs they wear loose.
public static partial class OlderWeapons
{
    /// <summary>
    /// Distance from an arm's middle to its shoulder or its hand. The arms sit at x = ±0.5, so the
    /// shoulders come out at ±0.25 and the hands at ±0.75.
    /// </summary>
    private const float HalfAnArm = 0.25f;

    public static ResourceEntity Carbine { get; } = Gun("a17c5e92d4b0483f96e1c08b3f7d52a4", "Carbine", BuildCarbine);

    public static ResourceEntity Shredder { get; } = Gun("3c84f0b61e7a49d5b92d6a5e08c1f7b3", "Shredder", BuildShredder);

    public static ResourceEntity DartGun { get; } = Gun("f2605d8ab93c47e1a7b4e91c6d3058f2", "Dart gun", BuildDartGun);

    /// <summary>
    /// This goes to the catalogue directly because its builder returns a bare SceneObject, where
    /// the gun builders return an InteractableObject.
    /// </summary>
    public static ResourceEntity Scarecrow { get; } = OlderCatalogue.Entry(
        new ResourceEntity { ID = "8b9e27d450f64c3a8d15f3a7c2e6b049", ResourceName = "Scarecrow", EntityType = EntityType.Prop },
        BuildScarecrow);

    /// <summary>
    /// An impulse is divided by the mass of what it hits, so the same shove moves a light object
    /// faster than a heavy one.
    /// </summary>
    private static ForceParameters Shove(float impulse) => new() { _force = impulse, _forceMode = ForceKind.Impulse };

    private static InteractableObject BuildCarbine()
    {
        GunTemplate rifle = Firearms.RifleDesign;
        GunTemplate design = rifle with
        {
            Name = "Carbine",
            Shape = rifle.Shape + GunParts.Hoop(0.44f, 0.022f, 0.01f).Onwards(3, 0.04f).Metal(Palette.Brass),
            IsAutomatic = false,
            Bullet = new Bullet(Damage: 60, Punch: 80),
        };
        (InteractableObject gun, SceneObject muzzle, FirearmParameters parameters) = design.BuildUnarmed();
        global::Rifle action = gun.SceneObject.Add(
            new global::Rifle { _shotLayerMask = GameLayers.Shots, ShotPosition = muzzle.Transform, FirearmParameters = parameters });
        // The reactors come from the changed design, so they carry the carbine's own bullet. Any
        // RelaxAfterShot among them gets an unpin of 80 × 1.2 = 96, and an ApplyHitAfterShot joins
        // the list because the bullet is not null.
        List<IReactor<IShootable>> reactors = design.ReactorsAt(muzzle);
        var trigger = new GunTrigger { ShotPosition = muzzle.Transform, FirearmParameters = parameters, _gun = action, Reactors = reactors };
        // The action is passed in as the event's target, which lets the handlers be static and
        // capture nothing. Release is wired as well, so that letting go reaches StopShooting.
        trigger._pulled.Wire(action, static (carbine, aim) => carbine.Shot(aim.Origin, aim.Direction));
        trigger._released.Wire(action, static carbine => carbine.StopShooting());
        return gun.With(trigger, action);
    }

    private static InteractableObject BuildShredder()
    {
        GunTemplate shotgun = Firearms.ShotgunDesign;
        Shape drum = Cylinder(0.07f, 0.07f).AlongZ().At(0f, -0.04f, 0.12f).Metal(Palette.Gunmetal);
        // Damage and shoves are set on the action itself. BuildAround never asks the design for
        // its reactors, so changing the Bullet or Blast of the shotgun design would not alter what
        // this gun does.
        var action = new RaycastFirearm
        {
            _hitDamageParameters = new DamageParameters { _damageCount = 20f },
            _hitPhysicalObjectForceParameters = Shove(30f),
            _hitRagdollObjectForceParameters = Shove(8f),
            _detachCount = 1,
        };
        // At 300 shots a minute there are 0.2 seconds between shots. BuildAround copies this rate
        // to the action, and BuildUnarmed copies it to the firearm parameters.
        GunTemplate design = shotgun with { Name = "Shredder", Shape = shotgun.Shape + drum, IsAutomatic = true, ShotsAMinute = 300 };
        return BuildAround(action, design, GunSounds.Shotgun[0], ParticleEffects.Flash(0.6f));
    }

    private static InteractableObject BuildDartGun()
    {
        GunTemplate rifle = Firearms.SniperRifleDesign;
        Shape flask = Capsule(0.025f, 0.2f).AlongZ().At(0f, 0.02f, 0.5f).Gloss(Palette.Pink);
        // A velocity change ignores mass, so the dart leaves at the same speed however heavy the
        // syringe is made.
        var action = new ProjectileFirearm
        {
            _projectile = Template.Build(() => Syringes.Build("Dart", Palette.Pink, new SyringeInflateHead())),
            _projectileForce = new ForceParameters { _force = 30f, _forceMode = ForceKind.VelocityChange },
            _layerMask = GameLayers.Shots,
        };
        GunTemplate design = rifle with { Name = "Dart gun", Shape = rifle.Shape + flask, Recoil = (0.5f, 0.1f, 0.04f) };
        // WithScope looks for the gun's module and takes the first of its scopes, so it can only
        // follow BuildAround, which adds the trigger holding those parameters.
        return BuildAround(action, design, GadgetSounds.Puffs[0], ParticleEffects.Puffs(Palette.White, 4, 0.08f, spread: 15f)).WithScope();
    }

    /// <summary>
    /// Arms a gun with an action the caller has already set up for its kind of shot. Muzzle, fire
    /// rate and grip are filled in here because they exist only once the unarmed gun is built.
    /// </summary>
    private static InteractableObject BuildAround(Firearm action, GunTemplate design, SoundClip report, ParticleEmitter blast)
    {
        (InteractableObject gun, SceneObject muzzle, FirearmParameters parameters) = design.BuildUnarmed();
        (action._projectilePosition, action._fireRate, action._grabbable) = (muzzle.Transform, design.ShotsAMinute, gun.GetInteractive<Grabbable>());
        // Both effects hang on the action's fired event and not on the trigger, so pulling the
        // trigger does not play them by itself. The sound's clip is read back from the source
        // because a static handler cannot capture report.
        action._fired.Wire(muzzle.Add(blast.OnCue()), static emitter => emitter.Play())
            .Wire(muzzle.Add(new SoundSource { Clip = report, Volume = 0.7f }), static source => source.PlayOnce(source.Clip));
        var trigger = new GunTrigger { ShotPosition = muzzle.Transform, FirearmParameters = parameters };
        // Adding the action returns it, so this one call both attaches it to the gun and makes it
        // the target of the trigger.
        trigger._pulled.Wire(gun.SceneObject.Add(action), static (firearm, aim) => firearm.TryShot(aim.Origin, aim.Direction));
        return gun.With(trigger);
    }

    private static SceneObject BuildScarecrow()
    {
        Shape post = Cylinder(0.4f, 0.1f).Grounded().Matte(Palette.Concrete) + Rod(V(0f, 0.1f, 0f), V(0f, 1f, 0f), 0.04f).Matte(Palette.DarkWood)
            + Capsule(0.18f, 0.65f).At(0f, 1.15f, 0f).Matte(Palette.Brick);
        Shape head = Sphere(0.15f).Matte(Palette.Sand) + Sphere(0.025f).At(0.055f, 0.03f, 0.13f).MirrorX().Matte(Palette.Black)
            + (Cylinder(0.24f, 0.015f) + Cone(0.13f, 0.18f).Grounded()).At(0f, 0.1f, 0f).Matte(Palette.DarkWood);
        Shape arm = Capsule(0.06f, 2f * HalfAnArm).AlongX().Matte(Palette.Brick)
            + Sphere(0.05f).At(HalfAnArm, 0f, 0f).MirrorX().Matte(Palette.Yellow);
        // The root needs its body before any limb is added, since AddStrawLimb joins each limb to
        // it.
        SceneObject root = new EntityTemplate("Scarecrow", post) { Mass = 90f, Surface = Surfaces.Wood }.BuildBody();
        // The head is made first and kept, because the holding data below refers to it. It is the
        // only limb with an entry there, and each entry gives one joint for either hand.
        OldLimb top = AddStrawLimb(root, BodyPart.Head, head, V(0f, 1.64f, 0f), new ConfigurableJointParameters());
        root.Add(new HoldingDismemberedLimb
        {
            _healthContainer = CharacterTemplate.AddHealth(root, 100),
            _leftArm = new() { Limb = AddStrawLimb(root, BodyPart.LeftUpperArm, arm, V(-0.5f, 1.33f, 0f), Shoulder(side: -1f)) },
            _rightArm = new() { Limb = AddStrawLimb(root, BodyPart.RightUpperArm, arm, V(0.5f, 1.33f, 0f), Shoulder(side: 1f)) },
            _limbHandlingData =
                [new() { Limb = top, HoldLeftHandParameters = Clutch(side: -1f), HoldRightHandParameters = Clutch(side: 1f) }],
        });
        // Completion comes last, when the health, the limbs and their joints are already on the
        // root.
        return OlderTemplates.Complete(root).SceneObject;
    }

    /// <summary>A joint that turns freely at a point along a straw arm.</summary>
    private static ConfigurableJointParameters Swivel(float x) => new()
    {
        _keepSelfAnchor = true,
        _anchor = V(x, 0f, 0f),
        _angularXMotion = AxisFreedom.Free,
        _angularYMotion = AxisFreedom.Free,
        _angularZMotion = AxisFreedom.Free,
    };

    /// <summary>Holds an arm out on a spring.</summary>
    private static ConfigurableJointParameters Shoulder(float side)
    {
        // The minus sign puts the pivot at the inner end of the arm. For the right arm, side 1
        // gives x = -0.25 in the arm's own space, which is 0.25 from the post's centre; side -1
        // mirrors this.
        ConfigurableJointParameters joint = Swivel(-side * HalfAnArm);
        (joint._rotationDriveMode, joint._targetRotation) = (RotationDriveKind.Slerp, Quaternion.Identity);
        // The spring pulls the arm back towards its target rotation, and the damper keeps it from
        // swinging on for long.
        joint._slerpDrive = new AxisDrive(Spring: 80f, Damper: 8f);
        return joint;
    }

    /// <summary>Draws a hand to where the lost limb was.</summary>
    private static ConfigurableJointParameters Clutch(float side)
    {
        // Here the sign is kept, so the pivot is the outer end, where the yellow hand sits: x =
        // 0.25 for the right arm and -0.25 for the left.
        ConfigurableJointParameters joint = Swivel(side * HalfAnArm);
        // Left on, this would take the connected anchor from wherever the hand happens to be when
        // the joint is set up, and there would be no distance left for the drives to close.
        joint._autoconfigureConnectedAnchor = false;
        // The axes must be free to move, or the drives could not draw the hand across the gap.
        joint._xMotion = joint._yMotion = joint._zMotion = AxisFreedom.Free;
        // This spring is fifty times as stiff as the shoulder's 80, so the pull on the hand wins
        // over the one holding the arm out.
        joint._xDrive = joint._yDrive = joint._zDrive = new AxisDrive(Spring: 4000f, Damper: 300f);
        return joint;
    }

    /// <summary>
    /// Makes a limb with a body of its own, jointed to the root, which must already have one. The
    /// joint settings decide whether it sits like the head or swings like an arm.
    /// </summary>
    private static OldLimb AddStrawLimb(SceneObject root, BodyPart part, Shape shape, Vector3 place, ConfigurableJointParameters joint)
    {
        SceneObject limb = root.AddChild($"{part}", place);
        limb.Layer = Layers.PhysicalObject;
        Body body = limb.Add(new Body { Mass = 3f });
        // The box is 85% of the shape's bounds, which leaves 7.5% of the size uncovered on each
        // side.
        limb.Add(new BoxCollider { Center = shape.Bounds.Center, Size = shape.Bounds.Size * 0.85f });
        joint.ApplyParametersToJoint(limb.Add(new AxisJoint { ConnectedBody = root.Require<Body>() }));
        // The limb keeps both its visible straw and a template for a loose piece. The template
        // uses the same shape and the same mass of 3, so keep them in step when changing either.
        return limb.Add(new OldLimb
        {
            _bodyPart = part,
            _attachAmount = 3,
            _visualRoot = shape.AddAsChild(limb, "Straw").Transform,
            _deactivateRigidbodyWhenDetach = [body],
            _interactiveObjects = [Template.Build(() => new EntityTemplate("Straw", shape) { Mass = 3f, Surface = Surfaces.Wood }.BuildOlder())],
        });
    }
}
