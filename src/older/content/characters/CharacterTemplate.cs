/*
 * Assembles a puppet character from an empty scene object up to a wired entity. AddBody creates
 * the puppet, its controller, its health and the containers of colliders and renderers, and
 * returns them as a CharacterParts that the later steps extend in place. Those steps look up what
 * earlier ones left on the character, so the order of calls in Build matters. AddFist, AddAnimator
 * and AddHealth take plain parts instead of a CharacterParts, so they also serve code that has
 * none.
 */
namespace Tarnwick.Data.Older.Characters;

using Game.Character;
using Game.DamageSystem;
using Game.InteractiveSystem;
using Tarnwick.Data.Older.Puppets;
using Tarnwick.Data.People;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Graphs;
using Tarnwick.Toolkit.Painting;
using Tarnwick.Toolkit.Posing;
using Tarnwick.Toolkit.Sensors;

/// <summary>Builds a whole puppet character. Each feature is a step of <see cref="Build"/>, on top of those before it.</summary>
public static partial class CharacterTemplate
{
    /// <summary>
    /// Much wider than the ranges in OlderMinds, such as the 9 at which a bystander takes fright,
    /// so a target is known before those distances are tested.
    /// </summary>
    private const float SightRange = 35f;
    /// <summary>
    /// Given to the three third-person setups; the first-person one is made without it.
    /// </summary>
    private const float ViewSeconds = 0.3f;

    /// <summary>
    /// Sensor clears these layers from the default mask, so colliders on the ragdoll layers are not
    /// detected.
    /// </summary>
    private static readonly LayerMask Flesh = LayerMask.Of(Layers.Ragdoll, Layers.StableRagdoll);

    /// <param name="skin">The kit that it wears until it is given another.</param>
    public static CharacterParts Build(string name, SkinID skin, int health = 100)
    {
        // Has to come first, as it makes the CharacterParts that the other steps take. The skin
        // must be a key of SkinKits.All, or the lookup inside throws KeyNotFoundException.
        CharacterParts character = AddBody(new SceneObject(name), skin, health);
        AddSkins(character, skin);
        AddCameras(character);
        AddSenses(character);
        AddHands(character);
        AddFighting(character);
        AddDamage(character);
        AddSounds(character);
        // Gets the kit chosen at build time, not one put on later.
        AddGore(character, SkinKits.All[skin]);
        // Late in the order because the modifiers search by type for components such as
        // Dismemberment, CollisionDamage and MovementSounds, which must be present by then.
        AddModifiers(character);
        character.Entity.Offering(new LoseCharacterBalanceAction { _characterController = character.Controller });
        return character;
    }

    /// <summary>A point in the right fist, turned as IK takes a hand: +Z past the knuckles, +Y on the thumb's side.</summary>
    internal static Transform AddFist(Transform hand) =>
        hand.SceneObject.AddChild("Fist", new Vector3(-0.025f, -0.085f, 0f), Quaternion.Looking(Vector3.Down, Vector3.Forward)).Transform;

    /// <summary>
    /// Puts recoil, aim stance and CharacterAnimator on the animator's own object, with one
    /// GunRecoil serving the last two. The controller that the animator carries at this moment
    /// becomes the default, so it has to be assigned before the call.
    /// </summary>
    internal static CharacterAnimator AddAnimator(RigAnimator animator, Transform eyes)
    {
        SceneObject figure = animator.SceneObject;
        GunRecoil recoil = figure.Add<GunRecoil>();
        Transform fist = AddFist(animator.Bone(HumanBone.RightHand)!);
        return figure.Add(new CharacterAnimator
        {
            Animator = animator,
            _defaultController = animator.Controller,
            RecoilAnimation = recoil,
            CoreAnimationComponent = figure.Add(new AimStance { Animator = animator, Fist = fist, Eyes = eyes, Recoil = recoil }),
        });
    }

    /// <summary>
    /// Maximum and current health get the same number, so a character built with 600 starts at 600
    /// of 600.
    /// </summary>
    internal static HealthContainer AddHealth(SceneObject root, int health) => root.AddChild("Health")
        .Add(new HealthContainer { _healthParameters = new HealthParameters { _maxHealth = health }, _curentHealth = health });

    private static CharacterParts AddBody(SceneObject root, SkinID skin, int health)
    {
        // Dresses the figure in the worn kit at once; AddSkins later reuses this mesh instead of
        // making that kit again.
        PuppetParts puppet = PersonPuppet.AddTo(root, SkinKits.All[skin], CharacterMotions.Standard);
        RigAnimator animator = puppet.Animator;
        // Hung on the motor's object and not on the head bone, so head animation does not move it
        // directly.
        Transform eyes = puppet.Motor.SceneObject.AddChild("Eyes", new Vector3(0f, Landmarks.Eyes, 0.1f)).Transform;
        SkeletonData skeleton = animator.Transform.Find("Armature")!.SceneObject.Add<SkeletonData>();
        // Called as soon as the component is on the armature, so the bones are looked up before
        // the controller receives the skeleton.
        skeleton.FindBones();

        RagdollCharacterController controller = root.Add(new RagdollCharacterController
        {
            _characterAnimator = AddAnimator(animator, eyes),
            _eyes = eyes,
            _animatorRoot = animator.Transform,
            _skeletonData = skeleton,
            _characterHealth = AddHealth(root, health),
            _characterControlls = puppet.Controls,
            _characterController = puppet.Motor,
            _characterRigidbody = puppet.Body,
            _characterCollider = puppet.Capsule,
            _puppet = puppet.Puppet,
            _puppetBehaviour = puppet.Balance,
            _fullBodyIK = animator.SceneObject.Add(new LimbPins { Animator = animator, StillPose = CharacterMotions.Seated }),
            TargetRoot = animator.Transform,
            TargetAimRoot = animator.Bone(HumanBone.UpperChest)!,
            TargetTags = [TargetTag.Character],
            Detectable = true,
        });
        // Assigned after construction because the two refer to each other: the interaction needs a
        // finished controller, and the controller needs the interaction.
        controller._characterInteraction = root.Add(
            new CharacterInteraction { _character = controller, _characterBody = puppet.Body, _health = controller._characterHealth });
        // Sits on the root beside the controller, which OlderMinds requires from its owner. No
        // graph is set here.
        root.Add<GraphOwner>();

        // Takes in the muscles and the walking capsule, so code that measures or ignores the
        // character covers the ragdoll and the upright body alike.
        List<Collider> solids = [.. puppet.Puppet.Muscles.Select(muscle => muscle.Collider), puppet.Capsule];
        CollidersContainer colliders = root.Add(new CollidersContainer { _collidersInContainer = solids });
        // Has to follow the filling of the list, since the bounds come from those colliders.
        colliders.CalculateBounds();
        MeshRenderersContainer renderers = root.Add(new MeshRenderersContainer { _renderersRoot = MeshesOf(animator) });
        root.Add(new OutlineHighlighter { _meshRenderersContainer = renderers });

        // The puppet switches its bodies between kinematic and free by itself, so tools cannot freeze them.
        InteractableObject entity = root.Add(new InteractableObject
        {
            Rigidbody = puppet.Body,
            CanBeFreezed = false,
            CollidersContainers = [colliders],
            MeshRenderersContainers = [renderers],
            Interactives = [controller, controller._characterInteraction],
        });
        return new CharacterParts(entity, controller, puppet);
    }

    private static Transform MeshesOf(RigAnimator animator) => animator.Transform.Find(Mannequin.MeshesName)!;

    /// <summary>
    /// Prepares a skinned mesh for each kit in advance, bound to the same bones, and leaves only
    /// the worn one active. With 14 kits that means the existing body and 13 new children of the
    /// meshes object.
    /// </summary>
    private static void AddSkins(CharacterParts character, SkinID worn)
    {
        Transform meshes = MeshesOf(character.Puppet.Animator);
        SkinnedVisual body = meshes.Find(Mannequin.BodyName)!.Require<SkinnedVisual>();
        // One appearance is shared by the controller, the wardrobe and, at the end, the entity's
        // interactives.
        CharacterAppearance appearance = character.Controller.CharacterAppearance = character.Root.Add<CharacterAppearance>();
        ChangeSkin wardrobe = character.Root.Add(new ChangeSkin { _characterAppearance = appearance });
        // OfType narrows the element type and drops null entries, keeping the order of the body's
        // bones.
        Transform[] bones = [.. body.Bones.OfType<Transform>()];
        foreach ((SkinID id, Mannequin look) in SkinKits.All)
        {
            SkinnedVisual visual = id == worn ? body : look.Body.AddTo(meshes.SceneObject.AddChild($"{id}"), bones);

            // A kit that is not worn is inactive as a whole, so that no container of renderers takes it in.
            visual.SceneObject.SetActive(id == worn);
            // GetOrAdd keeps a single surface on the mesh whether or not the reused body already
            // carries one.
            PaintSurface surface = visual.SceneObject.GetOrAdd<PaintSurface>();
            surface.ActivatesWhenEnabled = true;
            // A list of one: the kit is a single mesh for the whole body, which is why it claims
            // each value of BodyPart.
            wardrobe._skins[id] =
            [
                visual.SceneObject.Add(new Skin
                {
                    Renderer = visual,
                    Other = visual.SceneObject,
                    Paintable = surface,
                    ItsBody = true,
                    BodyParts = [.. Enum.GetValues<BodyPart>()],
                    Pieces = PiecesOf(look),
                }),
            ];
            visual.SceneObject.Add(new DeformPointSetter
            {
                _paintable = surface,
                _meshRenderer = visual,
                _targetTransform = character.Controller.TargetAimRoot,
            });
        }

        // Waits for the loop, because the entry for the worn kit exists only after its turn.
        appearance.CurentSkins = wardrobe._skins[worn];
        character.Renderers._renderers = [body];
        // Added here because the appearance did not exist when AddBody filled the entity's list.
        character.Entity.Interactives.Add(appearance);
    }

    private static void AddCameras(CharacterParts character)
    {
        RagdollCharacterController controller = character.Controller;
        Transform shoulders = character.Walker.AddChild("View pivot", Vector3.Up * 1.5f).Transform;
        // The lost-balance view turns about a point derived from the hips, so it stays with the
        // ragdoll and not with the walker.
        Transform fallen = character.Root.AddChild("Fallen view pivot")
            .Add(new PelvisGroundProjector { _puppet = controller.Puppet, _body = controller.Puppet.Hips.Transform }).Transform;
        controller.TPPSetup = Behind(shoulders, new Vector3(0.45f, 0.15f, -3.2f));
        // Closer than the ordinary view by 1.3 and further to the side, which leaves the line of
        // aim clearer.
        controller.TPPCombatCameraSetup = Behind(shoulders, new Vector3(0.6f, 0.1f, -1.9f));
        controller.TPPLoseBalanceCameraSetup = Behind(fallen, new Vector3(0f, 0.4f, -3.8f));
        controller.FPPSetup = new ObserveSetup(ObserveMode.FPP, controller._eyes);
        // Takes the eyes and the shoulder pivot together, so crouching reaches both the
        // first-person and the upright third-person views.
        character.Walker.Add(new CrouchingView { _controls = character.Puppet.Controls, _points = [controller._eyes, shoulders] });
        character.Walker.Add(new LeaningView { _eyes = controller._eyes, _head = character.Puppet.Animator.Bone(HumanBone.Head)! });

        static ObserveSetup Behind(Transform pivot, Vector3 offset) =>
            new(ObserveMode.TPP, pivot) { Offset = offset, Duration = ViewSeconds };
    }

    private static void AddSenses(CharacterParts character)
    {
        SceneObject sight = character.Walker.AddChild("Sight", Vector3.Up * Landmarks.Chest);
        // The sensor pulses at intervals of 0.5, so a new target can go unnoticed for that long.
        sight.Add(new TargetCollector { _itemSensor = sight.Add(Sensor(character, SightRange, interval: 0.5f)) });
    }

    /// <summary>
    /// Ignores the character's own root so that it does not pick itself as a target.
    /// </summary>
    private static AreaSensor Sensor(CharacterParts character, float range, float interval) => new()
    {
        Radius = range,
        PulseInterval = interval,
        RequiresBody = true,
        DetectsLayers = PhysicsWorld.DefaultMask & ~Flesh,
        Ignored = [character.Root.Transform],
    };
}
