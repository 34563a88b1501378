/*
 * Builds two one-body figures, a walker that a player can steer and a dummy that punches without
 * end, and enters them in OlderCatalogue when Register is called. Entry wraps a build method in a
 * delegate, so a new scene object is made at each call of that delegate. Both builders begin with
 * AddFigure, which puts the body, capsule, skin and containers on the root, then add their own
 * components and assign the entity's Interactives last. The two motion controllers and the two
 * mannequins are made once and shared by the figures built from them.
 */
namespace Tarnwick.Data.Older.Characters;

using Game.Character;
using Game.InteractiveSystem;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.People;
using Tarnwick.Data.People.Clips;
using Tarnwick.Data.Sound;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Impacts;
using Tarnwick.Toolkit.Painting;
using AnimatorEventsProvider = Core.Systems.InteractableSystem.AnimatorEventsProvider;
using ResourceEntity = Game.Older.ResourceEntity;

/// <summary>Figures that are one rigid body, without a puppet: they cannot be felled, and cost next to nothing.</summary>
public static class Automatons
{
    /// <summary>
    /// The capsule, the ground probe (0.8 of this) and the dummy's strike point (0.17 beyond it)
    /// all derive from this, so changing it moves all three together.
    /// </summary>
    private const float Radius = 0.28f;
    /// <summary>
    /// Also scales the walker's jump force, so a change of weight keeps the ratio of force to mass.
    /// </summary>
    private const float Mass = 60f;
    private const float WalkingSpeed = 3f;
    private const float Fade = 0.15f;

    /// <summary>
    /// Half the figure's height, so the capsule's lower end rests at the root's origin and not
    /// below it.
    /// </summary>
    private static readonly Vector3 Middle = Vector3.Up * (PersonSkeleton.Height / 2f);
    private static readonly Mannequin Wooden = SkinKits.Dummy(Palette.Wood), Padded = SkinKits.Dummy(Palette.Red);

    /// <summary>Stands until a player takes it over.</summary>
    public static ResourceEntity Walker { get; } = Entry("f5a03d7e91c846b2a7d6e4b08c3f2915", "Wooden walker", BuildWalker);

    /// <summary>Throws punches for ever, at whatever is put before it. A player who takes it over only looks on.</summary>
    public static ResourceEntity SparringDummy { get; } = Entry("73be19c4d0a54f87b62c9f1e5a8d047c", "Sparring dummy", BuildSparringDummy);

    /// <summary>
    /// Forward blends from standing at 0 to moving at 1, on foot and crouched alike. Crouching and
    /// In the air lead back to On foot and to nowhere else, so a figure that lands with Crouch
    /// still set passes through On foot first. The names in the exits must match the state names
    /// exactly.
    /// </summary>
    private static MotionController Walking => field ??= new MotionController(new MotionLayer(
        new MotionState("On foot", new MotionBlend("Forward", (0f, WalkClips.Idle), (1f, WalkClips.Jog(0.5f))))
        {
            Exits = [new("In the air", Fade, When.On("Air")), new("Crouching", Fade, When.On("Crouch"))],
        },
        new MotionState("Crouching", new MotionBlend("Forward", (0f, WalkClips.Sneak(0f, 0f)), (1f, WalkClips.Sneak(0f, 1f))))
        {
            Exits = [new("On foot", Fade, When.Off("Crouch"))],
        },
        new MotionState("In the air", AirClips.Peak) { Exits = [new("On foot", Fade, When.Off("Air"))] }));

    /// <summary>
    /// The exits form a ring, Guard to Jab to Cross to Guard, and carry no condition, so the boxing
    /// goes on without any parameter being set.
    /// </summary>
    private static MotionController Boxing => field ??= new MotionController(new MotionLayer(
        Leading("Guard", HandlingClips.FistsReady, to: "Jab"),
        Leading("Jab", FightClips.Jab, to: "Cross"),
        Leading("Cross", FightClips.Cross, to: "Guard")));

    public static void Register() => OlderCatalogue.Register(Walker, SparringDummy);

    /// <summary>
    /// The layer is set on the root before the build method runs. The name serves both the resource
    /// and its scene object, and what the catalogue gets back is the root, reached through the
    /// built entity.
    /// </summary>
    private static ResourceEntity Entry(string id, string name, Func<SceneObject, InteractableObject> build) => OlderCatalogue.Entry(
        new ResourceEntity { ID = id, ResourceName = name, EntityType = EntityType.Mechanism },
        () => build(new SceneObject(name) { Layer = Layers.PhysicalObject }).SceneObject);

    /// <summary>
    /// Time alone triggers the exit: at 0.9 of the clip the next state begins to fade in, over the
    /// clip's last part.
    /// </summary>
    private static MotionState Leading(string name, MotionClip clip, string to) =>
        new(name, clip) { Exits = [new(to, Fade) { After = 0.9f }] };

    private static ObserveSetup Behind(Transform pivot) =>
        new(ObserveMode.TPP, pivot) { Offset = new Vector3(0.4f, 0.15f, -3.2f), Duration = 0.3f };

    /// <summary>
    /// Adds health to the root as a side effect, but the Character itself is only returned; the
    /// caller has to put it into Interactives.
    /// </summary>
    private static Character Living(SceneObject root, Transform chest) => new()
    {
        _healthContainer = CharacterTemplate.AddHealth(root, 100),
        _root = root.Transform,
        TargetAimRoot = chest,
        TargetTags = [TargetTag.Character],
    };

    private static (InteractableObject Entity, RigAnimator Animator) AddFigure(
        SceneObject root, Mannequin look, MotionController motions, float friction)
    {
        // With all three rotation axes frozen, a knock can push the figure but not tip it over.
        Body body = root.Add(new Body { Mass = Mass, FrozenRotation = Axes.X | Axes.Y | Axes.Z, Interpolates = true });
        // The lesser of the two touching frictions counts. The walker's 0 therefore makes it slide
        // along walls and floors, leaving its pace to CharacterMovement, while the dummy's 1 lets
        // the other surface decide.
        var material = new PhysicsMaterial { Friction = friction, FrictionMix = MixRule.Minimum };
        Collider capsule =
            root.Add(new CapsuleCollider { Center = Middle, Height = PersonSkeleton.Height, Radius = Radius, Material = material });
        root.Add(new ImpactSurface { Surface = Surfaces.Wood });

        RigAnimator animator = look.AddTo(root);
        animator.Controller = motions;
        // The path depends on the hierarchy that look.AddTo has just made under the animator. If
        // those names change, Find yields nothing and the build fails here.
        Visual skin = animator.Transform.Find($"{Mannequin.MeshesName}/{Mannequin.BodyName}")!.Require<Visual>();
        MeshRenderersContainer renderers = root.Add(new MeshRenderersContainer { _renderers = [skin] });
        CollidersContainer colliders = root.Add(new CollidersContainer { _collidersInContainer = [capsule] });
        colliders.CalculateBounds();
        root.Add(new OutlineHighlighter { _meshRenderersContainer = renderers });
        InteractableObject entity = root.Add(new InteractableObject
        {
            Rigidbodies = [body],
            CollidersContainers = [colliders],
            MeshRenderersContainers = [renderers],
        });
        return (entity, animator);
    }

    private static InteractableObject BuildWalker(SceneObject root)
    {
        (InteractableObject entity, RigAnimator animator) = AddFigure(root, Wooden, Walking, friction: 0f);
        // Shared by the animator, the crouching code and both views. Legs reads its local position
        // as the standing height, so it must still be at eye level when Legs is called.
        Transform eyes = root.AddChild("Eyes", Vector3.Up * Landmarks.Eyes).Transform;
        CharacterAnimator front = CharacterTemplate.AddAnimator(animator, eyes);
        CharacterMovement legs = root.Add(Legs(entity, front, eyes));
        root.Add(new TurnToTravel { _movement = legs });
        animator.SceneObject.Add(new PinAnimatorToBody { _rigidbody = legs.Rigidbody });
        root.Add(new CharacterMovementAudio
        {
            _characterMovement = legs,
            _walkingPeriod = 0.4f,
            _crouchPeriod = 0.55f,
            _strafePeriod = 0.4f,
            _footSteps = root.Add(new SoundSource { Volume = 0.25f, FarDistance = 30f }),
            _footStepsClips = ImpactSounds.Wood,
        });

        Transform fist = front.CoreAnimationComponent.Fist;
        entity.Interactives =
        [
            Living(root, animator.Bone(HumanBone.UpperChest)!),
            legs,
            root.Add(new CharacterAiming { _characterAnimator = front, _characterMovement = legs }),
            root.Add(new CharacterObjectGrabber { _physicalRoot = fist, _visualRoot = fist }),
            new CustomViewPoint { FPPSetup = new ObserveSetup(ObserveMode.FPP, eyes) { Blocked = true }, TPPSetup = Behind(eyes) },
            new MindController(),
        ];
        return entity;
    }

    /// <summary>
    /// Needs the body that AddFigure has put into the entity. The ground probe has a radius of 0.28
    /// × 0.8 = 0.224, so it fits inside the capsule, and its layers leave out PhysicalObject, the
    /// walker's own, so it does not take its own capsule for ground. The jump force is 60 × 5.5 =
    /// 330.
    /// </summary>
    private static CharacterMovement Legs(InteractableObject entity, CharacterAnimator front, Transform eyes) => new()
    {
        _characterAnimator = front,
        _rigidbody = entity.Rigidbody!,
        _orientation = front.SceneObject.AddChild("Orientation", Middle).Transform,
        _crouchPosition = eyes,
        _groundLayers = LayerMask.Of(Layers.Default, Layers.Floor, Layers.Wall),
        _height = PersonSkeleton.Height,
        _groundCastSphereRadius = Radius * 0.8f,
        _slopeAngle = 45f,
        _speed = WalkingSpeed,
        _crouchSpeed = 1.2f,
        _jumpForce = Mass * 5.5f,
        _movementSmooth = 10f,
        _rotationSmooth = 10f,
        _crouchSmooth = 8f,
        _standOrientationPosition = eyes.LocalPosition,
        _crouchOrientationPosition = Vector3.Up * Landmarks.Elbow,
    };

    private static InteractableObject BuildSparringDummy(SceneObject root)
    {
        (InteractableObject entity, RigAnimator animator) = AddFigure(root, Padded, Boxing, friction: 1f);
        Transform chest = root.AddChild("Chest", Vector3.Up * Landmarks.Chest).Transform;
        animator.SceneObject.Add(new SimpleCharacterAnimator { Animator = animator });
        // The swept ball starts 0.28 + 0.17 = 0.45 ahead with a radius of 0.15, so its rear edge
        // is at 0.30, just 0.02 outside the capsule. The gap matters because the dummy's own layer
        // is among those struck. Its far edge ends at 0.45 + 0.6 + 0.15 = 1.2.
        root.Add(new CharacterHitApplyer
        {
            _animatorEventsProvider = animator.SceneObject.Add<AnimatorEventsProvider>(),

            // Just clear of its own capsule.
            _raycastPosition = root.AddChild("Strike", new Vector3(0f, Landmarks.Chest, Radius + 0.17f)).Transform,
            _raycastRadius = 0.15f,
            _raycastDistance = 0.6f,
            _detachCount = 1,
            _bloodDecals = [new PaintBrush(Palette.Blood, radius: 0.06f)],
            _raycastLayers = LayerMask.Of(Layers.Ragdoll, Layers.StableRagdoll, Layers.PhysicalObject),
            _audioSource = root.Add(new SoundSource { Clip = BodySounds.Whooshes[0], Volume = 0.5f, FarDistance = 30f }),
            _damageParameters = new DamageParameters { _damageCount = 8f },
            _hitForce = new ForceParameters { _force = 40f, _forceMode = ForceKind.Impulse },
            _hitRagdolForce = new ForceParameters { _force = 25f, _forceMode = ForceKind.Impulse },
        });
        // Unlike the walker's list, this has no movement, aiming or grabbing entry, so a player
        // who takes over gets a view and nothing to steer.
        entity.Interactives =
        [
            root.Add(new SimpleCharacter { TPPSetup = Behind(chest) }),
            Living(root, chest),
            new MindController(),
        ];
        return entity;
    }
}
