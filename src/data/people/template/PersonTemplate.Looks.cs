/*
 * Fills in a Humanoid's looks and sounds: spare skins, a picture for a face, voice and body
 * sounds, and blood. AddSkins has to run before AddGore, as it stores the body's renderer, on
 * whose object AddGore sets up the painting. The body and limb meshes must already hang under
 * _meshesRoot by the names looked up here. Limbs follow the order of Regions throughout, and the
 * blood emitters come from Blood, with Staining added where their drops are to leave marks.
 */
namespace Tarnwick.Data.People;

using CodeBase.Gameplay.Entities._Base;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.People.Clips;
using Tarnwick.Data.Posing;
using Tarnwick.Data.Sound;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Painting;

// What is seen and heard of a person: skins, the drawn face, the voice, footsteps and wounds.
public static partial class PersonTemplate
{
    private const float FaceWidth = 0.34f;
    private const float HalfHeadDepth = 0.125f;

    /// <summary>In the order that a humanoid expects.</summary>
    private static readonly (PersonLimb Limb, HumanBone[] Bones)[] Regions =
    [
        (PersonLimb.LeftArm, [HumanBone.LeftUpperArm, HumanBone.LeftLowerArm, HumanBone.LeftHand]),
        (PersonLimb.RightArm, [HumanBone.RightUpperArm, HumanBone.RightLowerArm, HumanBone.RightHand]),
        (PersonLimb.LeftLeg, [HumanBone.LeftUpperLeg, HumanBone.LeftLowerLeg, HumanBone.LeftFoot]),
        (PersonLimb.RightLeg, [HumanBone.RightUpperLeg, HumanBone.RightLowerLeg, HumanBone.RightFoot]),
        (PersonLimb.Head, [HumanBone.Head]),
    ];

    private static readonly PaintBrush[] Bruises =
    [
        new(Color.Hex(0x5B2A55, alpha: 0.75f), radius: 0.085f, PaintShape.Soft),
        new(Palette.Blood.WithAlpha(0.85f), radius: 0.035f),
    ];

    /// <summary>A square of side 1 that shows a whole picture to someone in front of it.</summary>
    private static Mesh Quad => field ??= new Mesh
    {
        AssetName = "Quad",
        Positions = [new(0.5f, -0.5f, 0f), new(0.5f, 0.5f, 0f), new(-0.5f, 0.5f, 0f), new(-0.5f, -0.5f, 0f)],
        Normals = [Vector3.Forward, Vector3.Forward, Vector3.Forward, Vector3.Forward],
        Uvs = [new(0f, 0f), new(0f, 1f), new(1f, 1f), new(1f, 0f)],
        Triangles = [0, 1, 2, 0, 2, 3],
    };

    /// <summary>
    /// One template for each splat, made at first use. Every staining emitter of every person gets
    /// this same list, so nobody may change it.
    /// </summary>
    private static List<BloodParticle.Stain> BloodStains => field ??=
        [.. Decals.Blood.Select(splat => new BloodParticle.Stain(StainOf(splat), Offset: 0.012f, Scale: (0.12f, 0.42f)))];

    private static void AddSkins(Humanoid person, PersonOptions options)
    {
        SkinnedVisual body = person._meshesRoot.Find(Mannequin.BodyName)!.Require<SkinnedVisual>();
        person._skinMeshRenderer = body;
        // OfType leaves out empty entries, so if there are any, an index here is not the mesh's
        // bone index.
        person._bones = [.. body.Bones.OfType<Transform>()];
        if (options.Skins.Count == 0)
            return;

        // Inactive, so that these visuals are not drawn and only hold meshes and materials to be
        // taken from.
        SceneObject wardrobe = person.SceneObject.AddChild("Skins");
        wardrobe.SetActive(false);
        // The limb renderers run in the order of Regions, as do the injury limbs of AddGore, so
        // the same index means the same limb in both.
        person._skins =
        [
            .. options.Skins.Select(skin => new HumanoidSkin
            {
                Race = skin.Race,
                Renderer = Keep(skin.Mannequin.Body),
                LimbRenderers = [.. Regions.Select(region => Keep(skin.Mannequin.Limb(region.Limb)))],
            }),
        ];

        SkinnedVisual Keep(SkinnedModel model) => wardrobe.Add(new SkinnedVisual { Mesh = model.Mesh, Materials = [.. model.Materials] });
    }

    /// <summary>Hidden until the person is given a picture for a face. From behind there is only its outline.</summary>
    private static void AddFace(Humanoid person)
    {
        SceneObject face = person._animator.Bone(HumanBone.Head)!.SceneObject.AddChild("Picture", Vector3.Up * 0.092f);
        face.SetActive(false);
        face.Transform.LocalScale = new Vector3(FaceWidth, FaceWidth, 1f);
        person._faceTransform = face.Transform;
        person._faceFrontRenderer = face.AddChild("Front", Vector3.Forward * HalfHeadDepth)
            .Add(new MeshVisual { Mesh = Quad, Material = PaperIn(Color.White) });
        person._faceBackRenderer = face.AddChild("Back", Vector3.Back * HalfHeadDepth, Quaternion.FromAngles(0f, 180f, 0f))
            .Add(new MeshVisual { Mesh = Quad, Material = PaperIn(Color.Black) });

        // A new material for each call, so that a picture set on one person's face does not show
        // up on another's.
        static Material PaperIn(Color color) =>
            new() { AssetName = "Face", Color = color, Blending = Blending.Transparent, Gloss = 0f };
    }

    private static void AddSounds(Humanoid person, float voicePitch)
    {
        SceneObject root = person.SceneObject;
        person._mouthAudioSource = root.AddChild("MouthAudio", Vector3.Up * Landmarks.Mouth)
            .Add(new SoundSource { Pitch = voicePitch, Volume = 0.7f, FarDistance = 70f });
        person._painClips = [.. BodySounds.Pain];
        person._scaryToFallClips = [.. BodySounds.FallScreams];
        person._deathClips = [.. BodySounds.LastBreaths];

        // The clip set here is what Play gives on a jump. Footsteps and whooshes share the source
        // but bring their own clips.
        SoundSource limbs = root.AddChild("BodyAudio").Add(new SoundSource { Clip = BodySounds.Jump, Volume = 0.6f, FarDistance = 30f });
        person._rootMotionMovement._jumped.Wire(limbs, static limbs => limbs.Play());
        // The names have to match the events in the clips. Whoosh also opens the hit window of a
        // strike, so moving it in a clip moves both the sound and the blow.
        person._animator.SceneObject.Add(new AnimatorEventsProvider
        {
            _reactors =
            [
                new PlaySound { _eventName = PersonEvents.Step, _source = limbs, _clips = BodySounds.Footsteps, _volume = 0.5f },
                new PlaySound { _eventName = PersonEvents.Whoosh, _source = limbs, _clips = BodySounds.Whooshes },
            ],
        });
    }

    private static void AddGore(Humanoid person)
    {
        SceneObject skin = person._skinMeshRenderer!.SceneObject;
        person._targetBodyPaintable = skin.Require<PaintSurface>();
        person._injuryLimbs = [.. Regions.Select(region => InjuryLimbOf(person, region.Limb, region.Bones))];

        // The pieces are painted while they are hidden too, so that a limb comes off with the wounds that it had.
        List<SceneObject> pieces = person._injuryLimbs.ConvertAll(limb => limb.SkinnedMeshRenderer!.SceneObject);
        // The body must bring its own PaintSurface, as required above, while the limbs get theirs
        // here, before the PaintableMesh goes on the same object.
        pieces.ForEach(piece => piece.Add<PaintSurface>());
        // The body comes first, so limb i of _injuryLimbs is at i + 1 here: the head, last in
        // Regions, is 4 there and 5 here.
        person._paintables = [.. pieces.Prepend(skin).Select(mesh => mesh.Add<PaintableMesh>())];
        person._bruiseDecals = Bruises;
        person._layerMask = Solid;
        person._minMagnitude = 6f;
        person._period = 0.25f;

        SceneObject gore = person.SceneObject.AddChild("Gore");
        person._bruiseParticles = gore.AddChild("Bruizers").AddChild("BruizerHit").Add(Blood(count: 7, speed: 2f, EmitterShape.Sphere));
        person._bloodExplosionEffect = Staining(gore.AddChild("BloodExplosion").Add(Blood(count: 120, speed: 7f, EmitterShape.Sphere)), 30);
        person._detachEffect = AddBloodBurst(gore.AddChild("Detach"));
        person._detachSoundEffect = person._detachEffect.SceneObject.Add(new SoundSource { Clip = BodySounds.Tearing[0], Volume = 0.45f });
        person._dynamicDrops = AddBloodDrips(gore.AddChild("Drips"));
    }

    /// <summary>The spray of a limb that comes off.</summary>
    internal static ParticleEmitter AddBloodBurst(SceneObject owner) =>
        Staining(owner.Add(Blood(count: 40, speed: 4.5f, EmitterShape.Cone)), 12);

    /// <summary>What a stump does afterwards.</summary>
    internal static ParticleEmitter AddBloodDrips(SceneObject owner)
    {
        // At 26 drops a second, 9 seconds make about 234, far more than the limit of 24 stains.
        ParticleEmitter drips = owner.Add(Blood(count: 4, speed: 1.8f, EmitterShape.Cone));
        (drips.PerSecond, drips.Duration, drips.ConeAngle) = (26f, 9f, 22f);
        return Staining(drips, 24);
    }

    private static InjuryLimb InjuryLimbOf(Humanoid person, PersonLimb limb, HumanBone[] bones)
    {
        // The child is found by the enum member's own name, such as LeftArm, so renaming a member
        // breaks the lookup unless the mesh is renamed too.
        SkinnedVisual piece = person._meshesRoot.Find($"{limb}")!.Require<SkinnedVisual>();
        return new InjuryLimb
        {
            Name = $"{limb}",
            SkinnedMeshRenderer = piece,
            InjuryTexture = Mannequin.StumpOf(limb),
            BoneIdS = [.. bones],
            IsHead = limb == PersonLimb.Head,
        };
    }

    /// <summary>
    /// Playing on enable is off, or a person would bleed as soon as they were switched on.
    /// </summary>
    private static ParticleEmitter Blood(int count, float speed, EmitterShape shape)
    {
        ParticleEmitter drops = ParticleEffects.Drops(count, speed);
        (drops.Shape, drops.PlaysWhenEnabled) = (shape, false);
        return drops;
    }

    /// <summary>
    /// Drops collide with floors and walls alone and end there, so they pass through people, and
    /// one that meets nothing is gone after 1.5 seconds. Hands back the same emitter.
    /// </summary>
    private static ParticleEmitter Staining(ParticleEmitter drops, int mostStains)
    {
        (drops.CollidesWith, drops.DiesOnHit, drops.Lifetime) = (LayerMask.Of(Layers.Floor, Layers.Wall), true, 1.5f);
        drops.SceneObject.Add(new BloodParticle { _particles = drops, _spawnEffects = BloodStains, maxSpawnedEffects = mostStains });
        return drops;
    }

    /// <summary>
    /// The splat is a child turned to lie flat, which leaves the root's own rotation free for
    /// whoever places the stain.
    /// </summary>
    private static SceneObject StainOf(Material splat) => Template.Build(() =>
    {
        var stain = new SceneObject("Blood stain");
        stain.AddChild("Splat", localRotation: Quaternion.FromAngles(-90f, 0f, 0f))
            .Add(new MeshVisual { Mesh = Quad, Material = splat, CastsShadows = false });
        return stain;
    });
}
