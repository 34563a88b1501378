/*
 * Assembles a walking creature on top of a CreatureFrame: the frame supplies body, skin, ragdoll,
 * sounds and camera, and the constructor adds the entity, path following, sight, severable limbs
 * and gore. Each step leans on earlier ones through the shared Frame and Creature, so their order
 * matters. WithBite is optional and returns the template, so that it can be chained before Build,
 * which completes the entity and returns its root. Bites are found by two sensors under that root,
 * both filtered by BiteRule.
 */
namespace Tarnwick.Data.Creatures;

using CodeBase.Gameplay.Entities._Base;
using CodeBase.Gameplay.Entities.Creature.Base;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.People;
using Tarnwick.Data.Sound;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Graphs;
using Tarnwick.Toolkit.Painting;
using Tarnwick.Toolkit.Sensors;

/// <summary>Builds a whole <see cref="Creature"/> of a species.</summary>
internal sealed class WalkerTemplate
{
    /// <summary>
    /// Turn about X that the jaw bone is given while the setter made in WithBite is enabled.
    /// </summary>
    private const float HeldJawDegrees = 20f;

    private static readonly BoneMask UpperBody = new(Species.Chest);
    private static readonly PaintBrush[] ToothMarks = [new(Palette.Blood, radius: 0.11f)];

    public WalkerTemplate(Species species, int health, AimTargetTag tags, float sight, Graph mind)
    {
        // Comes first, as NewCreature and all the Add methods read Frame.
        Frame = new CreatureFrame(species, species.Clips.Walker);
        Frame.Player.Layer(Creature.UpperBodyLayer).Mask = UpperBody;
        // NewCreature runs while Creature is still null and may only use Frame. AddLife then puts
        // the entity on the root, and the steps below need it there for Creature.Transform.
        Creature = Frame.AddLife(NewCreature(species, tags), health, mind);
        // The capsule's radius serves as both reach and slow range, and AddFollower sets both
        // speeds to 1, so the walker does not slow down near a waypoint.
        Frame.AddFollower(new CreaturePathFollower { Creature = Creature, PathSeeker = Frame.AddSeeker() }, species.Capsule.Radius);
        Creature._deathEvent.Wire(Creature, static creature => creature.PlayDeathSound());
        AddSight(sight);
        AddLimbs();
        AddGore();
    }

    public CreatureFrame Frame { get; }

    public Creature Creature { get; }

    public SceneObject Build() => Frame.Complete(Creature);

    /// <summary>Makes each hit savage whatever is within a ball in front of the creature, or below that.</summary>
    /// <param name="damage">To each bone or thing in the ball, or to the one victim that is held.</param>
    /// <param name="center">Of the ball, in the model's space.</param>
    /// <param name="radius">Of the ball.</param>
    /// <param name="grip">If given, a being in the ball is seized and held at this point of the mouth.</param>
    public WalkerTemplate WithBite(float damage, Vector3 center, float radius, Vector3? grip = null)
    {
        // Made even without a grip, at the ball's centre, because the biter takes it as its
        // reference and the jaw's setter sits on it.
        Transform hold = Frame.OnBone(Species.Head, "Hold", grip ?? center).Transform;
        hold.LocalRotation = Quaternion.FromAngles(0f, 0f, 90f);
        var openJaw = new TransformSetterItem
        {
            Transform = Frame.Bone(Species.Jaw),
            RotationIsEnabled = true,
            Rotation = Quaternion.FromAngles(HeldJawDegrees, 0f, 0f),
        };
        // Without a grip the grab sensor gets a mask of no layers, so it finds nobody to seize,
        // while the damage sensor works as usual. The release point lies half a radius behind the
        // centre: for z 0.9 and radius 0.4, at z 0.7. The setter starts disabled, which leaves the
        // jaw to the animation until something is held.
        CreatureBiter biter = Creature.Biter = Frame.Root.Add(new CreatureBiter
        {
            Being = Creature,
            GrabSensor = Feeler("Grab sensor", center, radius, grip is null ? LayerMask.Of() : GameLayers.Bones),
            DamageSensor = Feeler("Damage sensor", center, radius, GameLayers.Bones | GameLayers.Things),
            GrabRigidbody = Frame.Root.AddChild("Grip").Add(new Body { IsKinematic = true }),
            GrabReferenceTransform = hold,
            GrabReleaseTransform = Frame.Root.AddChild("Release", center - Vector3.Forward * (radius / 2f)).Transform,
            GrabTransformSetter = hold.SceneObject.Add(new LateUpdateTransformSetter { IsEnabled = false, Items = [openJaw] }),
            BiteDamageParameters = new DamageParameters { _damageCount = damage, _damageType = DamageType.Cut },
            MaterialTypeToDecalDictionary = { [PaintMaterialType.Skin] = ToothMarks },
        });

        Creature.HitCalled.Wire(biter, static jaws => jaws.Bite());
        // A creature that falls over lets go of its victim. This comes on top of the handler that
        // AddLife wired to the same event.
        Frame.Ragdoll.LostBalance.Wire(biter, static jaws => jaws.ReleaseGrab());
        return this;
    }

    /// <summary>
    /// Call it once only, as AddLegs puts a new movement and its targets on the root each time.
    /// There is one skin for each ornament, of which the frame has left just the first active.
    /// </summary>
    private Creature NewCreature(Species species, AimTargetTag tags) => new()
    {
        Movement = Frame.AddLegs(),
        TargetTags = tags,
        HitAction = CharacterAction.Of(species.Clips.Attack, fadeSeconds: 0.05f),
        TauntAction = CharacterAction.Of(species.Clips.Roar),
        SpitOutAction = CharacterAction.Of(species.Clips.Spit),
        _pelvisTransform = Frame.Bone(Species.Hips),
        _fleshMaterial = species.Surface,
        _skins = Frame.Ornaments.ConvertAll(ornament => new CreatureSkin { SceneObject = ornament.SceneObject }),
        _mouthSource = Frame.Mouth,
        _appearanceAudioClips = [.. species.Voice.Appearance],
        _painAudioClips = [.. species.Voice.Pain],
        _deathAudioClips = [.. species.Voice.Death],
        _regularAudioClips = [.. species.Voice.Regular],
        _screamAudioClips = [.. species.Voice.Scream],
    };

    /// <summary>A ball that is drawn out down to the ground, for whoever lies there.</summary>
    private AreaSensor Feeler(string name, Vector3 center, float radius, LayerMask layers)
    {
        // The gap between the ball's underside and the ground at y 0, or 0 if the ball reaches the
        // ground. For a centre at 1 and a radius of 0.4 it is 0.6, so the capsule is 1.4 high
        // around y 0.7 and spans 0 to 1.4: the top of the ball stays where it was.
        float drop = MathF.Max(center.Y - radius, 0f);
        return Frame.Root.AddChild(name, center + Vector3.Down * (drop / 2f)).Add(new AreaSensor
        {
            Shape = AreaShape.Capsule,
            Radius = radius,
            Height = 2f * radius + drop,
            PulsesByItself = false,
            ReportsColliders = true,
            DetectsTriggers = false,
            DetectsLayers = layers,
            Ignored = [Creature.Transform],
            Filters = [new BiteRule()],
        });
    }

    private void AddSight(float range)
    {
        SceneObject eyes = Frame.Root.AddChild("Sight");
        // Looks for the triggers that AddLife gives each being: they are on the NoRay layer and
        // have a body of their own, as RequiresBody demands. The creature carries such a trigger
        // too, hence Ignored.
        AreaSensor sensor = eyes.Add(new AreaSensor
        {
            IsEnabled = false,
            Radius = range,
            PulseInterval = 0.3f,
            RequiresBody = true,
            DetectsLayers = LayerMask.Of(Layers.NoRay),
            Ignored = [Creature.Transform],
        });
        eyes.Add(new AimTargetsSensor { _sensor = sensor, _updateNearestTargetTime = 0.5f });
    }

    private void AddLimbs()
    {
        Creature._transformSetter = Frame.Root.Add(new LateUpdateTransformSetter());
        Creature._paintables = [Frame.Skin.SceneObject.Add(new PaintableMesh { PaintMaterialType = PaintMaterialType.Skin })];
        // LimbsOf leaves out empty chains, so a species without a tail or forelimbs gets no limb
        // for them. The head is added by hand because the ragdoll counts it as trunk.
        Creature._injuryLimbs = [.. CreatureRagdoll.LimbsOf(Frame.Species).Select(limb => LimbOf(limb.Bones)), LimbOf([Species.Head])];
    }

    /// <summary>
    /// The bones must run from the trunk outwards: the first one names the limb, keys the species'
    /// cache of pieces and places the wound. The piece stays hidden until the limb comes off.
    /// </summary>
    private InjuryLimb LimbOf(string[] bones)
    {
        Species species = Frame.Species;
        SkinnedVisual piece = Frame.Show(species.Piece(bones), Frame.Animator.SceneObject, $"Severed {bones[0]}");
        piece.SetActive(false);
        var stump = new PaintMark(species.Skeleton[bones[0]].Position, species.Capsule.Radius * 0.55f, species.WoundColor, PaintShape.Hole);
        return new InjuryLimb
        {
            Name = bones[0],
            SkinnedMeshRenderer = piece,
            InjuryTexture = new PaintPattern(stump),
            BoneTransforms = [.. bones.Select(Frame.Bone)],
            IsHead = bones[0] == Species.Head,
        };
    }

    private void AddGore()
    {
        SceneObject burst = Frame.Root.AddChild("Burst"), drips = Frame.Root.AddChild("Drips");
        // Only flesh bleeds. Any other surface shatters into chips of the wound colour, 22 in the
        // burst and 6 in the drips.
        bool bleeds = Frame.Species.Surface == Surfaces.Flesh;
        Creature._detachSoundEffect =
            burst.Add(new SoundSource { Clip = (bleeds ? BodySounds.Tearing : ImpactSounds.Shatter)[0], Volume = 0.4f });
        Creature._detachEffect = bleeds ? PersonTemplate.AddBloodBurst(burst) : burst.Add(Splinters(count: 22));
        Creature._dynamicDrops = bleeds ? PersonTemplate.AddBloodDrips(drips) : drips.Add(Splinters(count: 6));
    }

    private ParticleEmitter Splinters(int count)
    {
        ParticleEmitter chips = ParticleEffects.Chips(Frame.Species.WoundColor, count, size: 0.09f);
        chips.PlaysWhenEnabled = false;
        return chips;
    }

    /// <summary>No jaws get through armour. By itself a creature also spares its own kind, which crowds round the same prey.</summary>
    private sealed class BiteRule : ISensorFilter
    {
        public bool Process(Detection detection, Sensor sensor)
        {
            // Fails to match when there is no humanoid above the object, so things and creatures
            // go on to the next test.
            if (detection.Object.GetInParents<Humanoid>() is { IsUnderArmour: true })
                return false;

            Creature biter = sensor.GetInParents<Creature>()!;
            // An object outside any creature gives null, which differs from a set ID, and is kept.
            // One of the same kind is kept only while the biter's own graph is not playing. The
            // lookup of the biter relies on the sensor being a child of the creature's root, as
            // Feeler makes it.
            return detection.Object.GetInParents<Creature>()?.ResourceID != biter.ResourceID || !biter.Require<GraphOwner>().IsPlaying;
        }
    }
}
