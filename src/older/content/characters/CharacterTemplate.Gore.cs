/*
 * Shows harm on a character: bruises and wounds painted on the skin, damage from hard knocks, and
 * limbs and organs that come off. AddGore does the wiring and ends with AddDismemberment, which
 * builds the loose pieces in advance and leaves them inactive for the Dismemberment component. It
 * relies on the body parts from AddDamage and the HitAudioReaction from AddSounds, so both must
 * have run before. AddWoundHolding is a separate extra that needs LimbPins on the character. The
 * shapes are modelled once, on first use, and shared by all characters.
 */
namespace Tarnwick.Data.Older.Characters;

using Game.DismembermentSystem;
using Game.HitReactionSystem;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.People;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Painting;
using Tarnwick.Toolkit.Posing;
using static Tarnwick.Data.Modelling.Shapes;

// How harm shows on a character, and what comes off it.
public static partial class CharacterTemplate
{
    private const float BruisingSpeed = 4f;

    /// <summary>Health lost for each newton second of a knock, if that comes to more than the least.</summary>
    private const float TrunkHarm = 0.15f, LimbHarm = 0.3f, LeastKnockHarm = 20f;

    private static readonly PaintBrush Bruise = new(Palette.Purple.Darker(0.45f).WithAlpha(0.55f), 0.07f);

    private static Shape Stump => field ??= Sphere(0.058f, 10).Scale(1f, 0.6f, 1f).Gloss(Palette.Blood)
        + Capsule(0.016f, 0.12f, 8).At(0f, 0.015f, 0f).Matte(Palette.Cream);

    /// <summary>
    /// Modelled on one side and mirrored across X, so a change to either ball alters both hips
    /// alike.
    /// </summary>
    private static Shape Hipbone => field ??= Sphere(0.07f, 10).At(0.07f, -0.06f, 0f).MirrorX().Gloss(Palette.Blood)
        + Sphere(0.03f, 8).At(0.09f, -0.115f, 0f).MirrorX().Matte(Palette.Cream);

    /// <summary>
    /// Four folds, 0.03 apart from z = -0.045 to 0.045 and so centred on the origin, then mirrored
    /// into the second half.
    /// </summary>
    private static Shape Brain => field ??= Capsule(0.024f, 0.09f, 8).Rotate(0f, 0f, 35f).At(0.03f, 0f, -0.045f)
        .Row(4, 0f, 0f, 0.03f).MirrorX().Gloss(Palette.Pink);

    /// <summary>
    /// Three tilted rings, each 0.035 higher than the last and shifted 0.012 sideways.
    /// </summary>
    private static Shape Colon => field ??= Torus(0.06f, 0.024f, 12).Rotate(14f, 0f, 8f).Row(3, 0.012f, 0.035f, 0f).Gloss(Palette.Coral);

    /// <summary>For someone who carries no gun: the left hand never leaves the wound again.</summary>
    public static void AddWoundHolding(CharacterParts character) => character.Root.Add(new WoundsHolding
    {
        _leftHandIKTarget = character.Root.AddChild("Wound").Transform,
        _fullBody = character.Find<LimbPins>(),
        _humanBodyParts = character.BodyParts.FindAll(part => part.BodyPartType is BodyPart.Chest or BodyPart.Pelvis),
    });

    /// <summary>
    /// A whole limb is filed under its topmost part, so a lookup by forearm, hand, lower leg or
    /// foot finds no entry.
    /// </summary>
    private static Dictionary<BodyPart, SkinPiece> PiecesOf(Mannequin look)
    {
        return new()
        {
            [BodyPart.LeftUpperArm] = Piece(PersonLimb.LeftArm),
            [BodyPart.RightUpperArm] = Piece(PersonLimb.RightArm),
            [BodyPart.LeftUpperLeg] = Piece(PersonLimb.LeftLeg),
            [BodyPart.RightUpperLeg] = Piece(PersonLimb.RightLeg),
        };

        SkinPiece Piece(PersonLimb limb) => new(look.Limb(limb).Mesh, [.. look.Limb(limb).Materials]);
    }

    private static void AddGore(CharacterParts character, Mannequin look)
    {
        SceneObject gore = character.Root.AddChild("Gore");
        // The first renderer has to be the skinned body with a PaintSurface on it; anything else
        // makes the cast or the Require fail.
        var body = (SkinnedVisual)character.Renderers.Renderers[0];
        PaintSurface skin = body.Require<PaintSurface>();
        List<HumanBodyPart> parts = character.BodyParts;
        parts.ForEach(part => part.SceneObject.Add<RelaxMuscle>());

        // Body and clothes are the same surface here, so a wound marks one skin whichever of the
        // two is asked for.
        DeformableSystem wounds = character.Root.Add(new DeformableSystem { _body = skin, _clothes = skin });
        gore.Add(new MutilationsDrawer { _characterAppearance = character.Controller.CharacterAppearance, _limbs = [.. parts] });
        BruisesDrawer bruises = gore.Add(new BruisesDrawer
        {
            _targetBodyPaintable = skin,
            _ignoredCollidersContainer = character.Colliders,
            _bruiseDecals = [Bruise],
            _collisionSenders = [.. parts],
            _minMagnitude = BruisingSpeed,
            _layerMask = GameLayers.Placement,
        });
        // When the appearance changes its skin, the new surface must reach both painters, or they
        // would go on marking the old one. The wounds' two fields are set together to keep them
        // equal.
        character.Controller.CharacterAppearance._bodySkinChanged
            .Wire(wounds, static (marked, worn) => marked._body = marked._clothes = worn)
            .Wire(bruises, static (drawer, worn) => drawer._targetBodyPaintable = worn);
        // Harm is impulse times multiplier and counts above 20. A knock of 100 newton seconds
        // costs a limb 30 health, but comes to 15 on the trunk and does nothing there; the trunk
        // needs more than about 133, a limb more than about 67. The character's own colliders are
        // ignored, so its limbs do not hurt it by touching each other.
        gore.Add(new CollisionDamage
        {
            _damageCollisionSenders =
            [
                .. parts.Select(part => new DamageCollisionSender
                {
                    BodyPart = part,
                    _impulseMultiplier = part is global::Limb ? LimbHarm : TrunkHarm,
                    _minMagnitude = LeastKnockHarm,
                }),
            ],
            _ignoredColliders = character.Colliders,
            AllowedLayers = GameLayers.Scenery,
            Blood = AddSpurt(gore, drops: 12).Require<ParticleEmitter>(),
        });
        AddDismemberment(character, gore, look, body);
    }

    /// <summary>
    /// The emitter waits for a cue and does not play by itself. AddGore takes just the emitter for
    /// knocks, with 12 drops, while AddDismemberment uses the whole drawer, with 40.
    /// </summary>
    private static SplattersDrawer AddSpurt(SceneObject gore, int drops)
    {
        SceneObject spurt = gore.AddChild("Blood", localRotation: Quaternion.FromAngles(-90f, 0f, 0f));
        return spurt.Add(new SplattersDrawer
        {
            _impactParticles = spurt.Add(ParticleEffects.Drops(drops, speed: 3.5f).OnCue()),
            _downLayerMask = GameLayers.Scenery,
            _forwardLayerMask = GameLayers.Scenery,
        });
    }

    private static void AddDismemberment(CharacterParts character, SceneObject gore, Mannequin look, SkinnedVisual body)
    {
        // Under the root and not the walker, so pieces that have come off are not dragged along by
        // a body that still moves.
        SceneObject remains = character.Root.AddChild("Remains");
        RigAnimator animator = character.Puppet.Animator;
        // OfType leaves out empty bone slots, so the code below can use each bone without a null
        // check.
        Transform[] bones = [.. body.Bones.OfType<Transform>()];
        SplattersDrawer spurt = AddSpurt(gore, drops: 40);
        Body brain = AddOrgan(remains, "Brain", Brain), colon = AddOrgan(remains, "Colon", Colon);
        // The leg parts are those whose bone lies outside the waist's branch of the skeleton. A
        // part with no visual bone is left out as well, since comparing null with false gives
        // false.
        Dismemberment cuts = gore.AddChild("Dismemberment").Add(new Dismemberment
        {
            _character = character.Controller,
            _characterAppearance = character.Controller.CharacterAppearance,
            _drawer = spurt,
            _dismemberParticles = spurt._impactParticles,
            _limbs = character.BodyParts,
            _legsLimbParts = character.BodyParts.FindAll(part => part.VisualBone?.IsWithin(WaistOf(bones)) == false),
            _headd = body,
            _upperBodySkin = AddUpperBody(remains, look, bones),
            _hipbone = Hipbone.AddAsChild(animator.Bone(HumanBone.Hips)!.SceneObject, "Hipbone").SceneObject,
            _brain = brain.SceneObject,
            _brainRigidbody = brain,
            _colon = colon.SceneObject,
            _brainParent = remains,
        });
        // It hangs on the living skeleton's hips, so while active it would be drawn inside an
        // uncut character.
        cuts._hipbone.SetActive(false);
        (cuts._leftArmRenderer, cuts._leftArmFakeBones) = AddLostLimb(remains, look, PersonLimb.LeftArm, bones);
        (cuts._rightArmRenderer, cuts._rightArmFakeBones) = AddLostLimb(remains, look, PersonLimb.RightArm, bones);
        (cuts._leftLegRenderer, cuts._leftLegFakeBones) = AddLostLimb(remains, look, PersonLimb.LeftLeg, bones);
        (cuts._rightLegRenderer, cuts._rightLegFakeBones) = AddLostLimb(remains, look, PersonLimb.RightLeg, bones);
        character.Find<HitAudioReaction>()._dismembermentSystem = cuts;

        var entrails = new MeshRenderersContainer { _renderers = [brain.Require<MeshVisual>(), colon.Require<MeshVisual>()] };
        remains.Add(new ActivateCharacterEntrailsBySettings { _entrailsMeshContainer = remains.Add(entrails) });
    }

    /// <summary>
    /// Throws if the skeleton has no bone of this name; both the leg parts and the upper body
    /// depend on it.
    /// </summary>
    private static Transform WaistOf(Transform[] bones) => bones.First(bone => bone.Name == "spine_01");

    /// <summary>
    /// Made inactive before it gets its collider and body, so it does not drop out of the character
    /// at once. The ball collider is a rough fit for either shape, and the angular damping stops it
    /// rolling on for long.
    /// </summary>
    private static Body AddOrgan(SceneObject remains, string name, Shape shape)
    {
        SceneObject organ = shape.AddAsChild(remains, name).SceneObject;
        organ.SetActive(false);
        organ.Layer = Layers.PhysicalObject;
        organ.Add(new SphereCollider { Radius = 0.05f });
        return organ.Add(new Body { Mass = 2.5f, AngularDamping = 4f, Interpolates = true });
    }

    /// <summary>The whole body's mesh, with all that is below the waist drawn together into one point.</summary>
    private static SceneObject AddUpperBody(SceneObject remains, Mannequin look, Transform[] bones)
    {
        // The new bone array keeps its length and order, because the mesh refers to bones by
        // position. Bones in the waist's branch stay, and the others give way to the knot, whose
        // collapsed scale pulls their vertices to the waist. The knot hangs from the waist, so the
        // closed end moves with the trunk.
        Transform waist = WaistOf(bones), knot = waist.SceneObject.AddChild("Knot").Transform;
        knot.LocalScale = Dismemberment.Collapsed;
        SkinnedVisual trunk = look.Body.AddTo(remains.AddChild("Upper body"), bones);
        (trunk.Bones, trunk.RootBone) = (Array.ConvertAll(bones, bone => bone.IsWithin(waist) ? bone : knot), waist);
        trunk.SceneObject.SetActive(false);
        return trunk.SceneObject;
    }

    /// <summary>
    /// Makes one extra transform for each bone slot of the piece, keyed by its index, so five bones
    /// give keys 0 to 4. They are flat children of the lost limb, without the skeleton's hierarchy,
    /// so moving one does not carry the others along. The piece's own Bones array is left as AddTo
    /// set it.
    /// </summary>
    private static (SkinnedVisual Piece, Dictionary<int, Transform> FakeBones) AddLostLimb(
        SceneObject remains, Mannequin look, PersonLimb limb, Transform[] bones)
    {
        SceneObject lost = remains.AddChild($"Lost {limb}");
        lost.SetActive(false);
        SkinnedVisual piece = look.Limb(limb).AddTo(lost, bones);
        var fakeBones =
            Enumerable.Range(0, piece.Bones.Length).ToDictionary(index => index, index => lost.AddChild($"Bone {index}").Transform);
        // Bone 0 anchors both the mesh and the stump, so the two stay together; a piece without
        // bones would fail here.
        piece.RootBone = fakeBones[0];
        Stump.AddAsChild(fakeBones[0].SceneObject, "Stump");
        return (piece, fakeBones);
    }
}
