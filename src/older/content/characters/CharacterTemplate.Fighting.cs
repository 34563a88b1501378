/*
 * Gives a puppet character its grip, its blows, its hurt zones and its sounds, each through a
 * method that adds components to the objects in CharacterParts. The order of calls matters,
 * because later steps look up what earlier ones added, and CharacterParts.Find throws if it is
 * missing. AddFighting needs the inventory from AddHands, and AddSounds needs the combat from
 * AddFighting and the head and damage system from AddDamage. AddDamage in turn expects a
 * TargetCollector to be there already. Components that must travel with the character hang from
 * the walker or its bones, the rest from the root, which stays put.
 */
namespace Tarnwick.Data.Older.Characters;

using Game.Character;
using Game.HitReactionSystem;
using Game.InteractiveSystem;
using Game.WeaponSystem;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Sound;
using Tarnwick.Data.Weapons.Kit;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Impacts;
using Tarnwick.Toolkit.Puppets;

// What a character does with its hands and feet, what hurts it, and how all that sounds.
public static partial class CharacterTemplate
{
    private const float Reach = 1.6f;
    /// <summary>
    /// These weigh shots, piercing and cuts, not punches. As multipliers they turn a shot of 10
    /// into 30 on the head, 10 on the trunk and 6 on a limb.
    /// </summary>
    private const float HeadShotFactor = 3f;
    private const float LimbFactor = 0.6f;

    /// <summary>What each muscle is, in the muscles' order.</summary>
    private static readonly BodyPart[] PartOfMuscle =
    [
        BodyPart.Pelvis,
        BodyPart.LeftUpperLeg, BodyPart.LeftLowerLeg, BodyPart.LeftFoot,
        BodyPart.RightUpperLeg, BodyPart.RightLowerLeg, BodyPart.RightFoot,
        BodyPart.Chest, BodyPart.Chest,
        BodyPart.LeftUpperArm, BodyPart.LeftForearm, BodyPart.LeftHand,
        BodyPart.Head,
        BodyPart.RightUpperArm, BodyPart.RightForearm, BodyPart.RightHand,
    ];

    private static void AddHands(CharacterParts character)
    {
        // Hung from the walker and not the root, or the sensor would stay behind where the
        // character was made.
        SceneObject reach = character.Walker.AddChild("Reach", new Vector3(0f, 0.7f, 0.4f));
        // The held thing has two anchors: the animated fist for its looks and the last muscle for
        // its physics. By the order in PartOfMuscle the last muscle is the right hand, so a new
        // muscle order would move the grip. Throws are velocity changes, so light and heavy things
        // leave the hand equally fast.
        CharacterHandling handling = character.Root.Add(new CharacterHandling
        {
            _characterAnimator = character.Animator,
            _interactiveObjectCollector =
                reach.Add(new InteractableObjectCollector { _itemSensor = reach.Add(Sensor(character, Reach, 0.2f)), _highlight = false }),
            _controlls = character.Puppet.Controls,
            _characterInventory = character.Root.Add<CharacterInventory>(),
            _visualRoot = character.Animator.CoreAnimationComponent.Fist,
            _physicalRoot = AddFist(character.Puppet.Puppet.Muscles[^1].Transform),
            _throwForce = new ForceParameters { _force = 16f, _forceMode = ForceKind.VelocityChange },
            _throwTorqueForce = new ForceParameters { _force = 7f, _forceMode = ForceKind.VelocityChange },
            _collidersForIgnore = character.Colliders,
        });
        // The controller and the entity's Interactives both hold the handling, so a replacement
        // has to be set in both places.
        character.Controller._characterHandling = handling;
        character.Entity.Interactives.Add(handling);
    }

    private static void AddFighting(CharacterParts character)
    {
        // One hand and one foot can strike, both on the right, so a clip that hits with the left
        // side would touch nothing. The kick is the heavier blow: 20 damage against 12, and an
        // unpin of 400 against 70.
        CharacterCombat combat = character.Root.Add(new CharacterCombat
        {
            _characterAnimator = character.Animator,
            _character = character.Controller,
            _characterInventory = character.Find<CharacterInventory>(),
            _characterArmLimb = AddLimb(character, HumanBone.RightHand, damage: 12f, unpin: 70f, shove: 35f),
            _characterLegLimb = AddLimb(character, HumanBone.RightFoot, damage: 20f, unpin: 400f, shove: 130f),
            _characterBodyColliders = character.Colliders,
        });
        character.Controller._characterCombat = combat;
        character.Entity.Interactives.Add(combat);
    }

    /// <param name="shove">The impulse on what is struck.</param>
    private static CharacterLimb AddLimb(CharacterParts character, HumanBone bone, float damage, float unpin, float shove)
    {
        // A ball that touches nothing, turned so that its up axis, along which it is swept, leads out of the limb.
        SceneObject tip = character.Puppet.Animator.Bone(bone)!.SceneObject
            .AddChild("Striking tip", Vector3.Down * 0.03f, Quaternion.FromAngles(180f, 0f, 0f));
        tip.Layer = Layers.Intangible;
        // Kinematic, so it follows the bone it hangs from and is not pushed about by what it
        // strikes.
        Body body = tip.Add(new Body { IsKinematic = true });
        tip.Add(new SphereCollider { Radius = 0.13f });
        // JoltMuscle takes a force, so the impulse is divided by the length of a step: with a step
        // of 0.02, a shove of 35 becomes 1750, which over that one step gives 35 again. ApplyForce
        // gets half as a plain impulse, 17.5 for the fist and 65 for the foot. The fist's relaxing
        // mask is empty, so a kick can make a body go limp and a punch cannot.
        return tip.Add(new CharacterLimb
        {
            Rigidbody = body,
            _limbRigidbodies = [body],
            _layers = Flesh | LayerMask.Of(Layers.PhysicalObject),
            Reactors =
            [
                new JoltMuscle { _unpin = unpin, _force = shove / Clock.DefaultStep, _striker = character.Walker.Transform },
                new Game.WeaponSystem.RelaxRagdoll { _layerMask = bone == HumanBone.RightFoot ? Flesh : LayerMask.None },
                new ApplyForce { _forceParameters = new ForceParameters { _force = shove / 2f, _forceMode = ForceKind.Impulse } },
                new DealDamage { _damageParameters = new DamageParameters { _damageCount = damage, _damageType = DamageType.Punch } },
                new PlayEffect(),
            ],
        });
    }

    /// <summary>
    /// Must run before anything reads CharacterParts.BodyParts, which requires a HumanBodyPart on
    /// every muscle.
    /// </summary>
    private static void AddDamage(CharacterParts character)
    {
        foreach (Muscle muscle in character.Puppet.Puppet.Muscles)
        {
            // The table has 16 entries, looked up by muscle index. A puppet with more muscles
            // would run past its end, and one in another order would get wrong parts without any
            // error.
            BodyPart type = PartOfMuscle[muscle.Index];
            // The class chosen here, and not the BodyPart value, decides the damage region below:
            // the head makes 1, pelvis and both chest muscles 3, and arms and legs 12.
            HumanBodyPart part = type switch
            {
                BodyPart.Head => new Head(),
                BodyPart.Chest or BodyPart.Pelvis => new HumanBodyPart(),
                _ => new global::Limb(),
            };
            (part.BodyPartType, part.VisualBone, part.ReduceInertia) = (type, muscle.Target, false);
            muscle.SceneObject.Add(part);
            muscle.SceneObject.Add(new ContactImpacts { Surface = Surfaces.Flesh });
        }

        // Read after the loop, since it looks up the parts just added. The property builds a new
        // list at each reading, so one copy is kept for the three regions.
        List<HumanBodyPart> parts = character.BodyParts;
        CharacterDamageSystem damage = character.Root.Add(new CharacterDamageSystem
        {
            _characterAnimator = character.Animator,
            _character = character.Controller,
            _healthContainer = character.Health,
            _characterBodyParts =
            [
                Region("Head", parts.OfType<Head>(), HeadShotFactor),
                Region("Trunk", parts.Where(part => part is not (Head or global::Limb)), 1f),
                Region("Limbs", parts.OfType<global::Limb>(), LimbFactor),
            ],
        });
        character.Root.Add(new CharacterProxyData { _damageSystem = damage, _targetsCollector = character.Find<TargetCollector>() });
    }

    /// <summary>
    /// Damage types without an entry here, such as the Punch dealt by the character's own limbs,
    /// get no factor from the region.
    /// </summary>
    private static CharacterBodyPart Region(string name, IEnumerable<IDamageable> receivers, float woundFactor) => new()
    {
        BodyPartName = name,
        _damageSenders = [.. receivers],
        _damageMultipliers = [new(DamageType.Shot, woundFactor), new(DamageType.Pierce, woundFactor), new(DamageType.Cut, woundFactor)],
    };

    private static void AddSounds(CharacterParts character)
    {
        // One source on the walker serves both footsteps and handling, so its volume and range
        // apply to both.
        SoundSource limbs = character.Walker.AddChild("Body audio").Add(new SoundSource { Volume = 0.4f, FarDistance = 30f });
        limbs.SceneObject.Add(new MovementSounds
        {
            _animatorEventsProvider = character.Animator,
            _characterMovement = character.Controller,
            _footstepSoundSource = limbs,
            _footstepSounds = BodySounds.Footsteps,
            _crouchClip = BodySounds.Footsteps[0],
            _standClip = BodySounds.Footsteps[1],
            _jumpClip = BodySounds.Jump,
        });
        limbs.SceneObject.Add(new HandlingSounds
        {
            _animatorEventsProvider = character.Animator,
            _characterCombat = character.Find<CharacterCombat>(),
            _handlingSource = limbs,
            _aimInClip = GunSounds.Grab,
            _aimOutClip = GunSounds.Drop,
            _throwClip = BodySounds.Jump,
            _whooshClips = BodySounds.Whooshes,
        });

        // The mouth's source sits on the head's own object, so cries come from wherever the head
        // goes.
        Head head = character.Find<Head>();
        head._mouthAudioSource = head.SceneObject.Add(new SoundSource { Volume = 0.7f, FarDistance = 70f });
        // Its _dismembermentSystem stays unset here; AddDismemberment finds this component and
        // fills it in, so sounds have to be added before gore.
        character.Root.Add(new HitAudioReaction
        {
            _healthContainer = character.Health,
            _characterDamageSystem = character.Find<CharacterDamageSystem>(),
            _mouthSource = head._mouthAudioSource,
            _hitClips = BodySounds.Pain,
            _deadClips = BodySounds.FallScreams,
            _deadSilentClips = BodySounds.LastBreaths,
            _detachLimbMoanClips = BodySounds.LastBreaths,
            _reactOnDismemberLimb = true,
        });
    }
}
