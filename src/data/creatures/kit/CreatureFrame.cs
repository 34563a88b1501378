namespace Tarnwick.Data.Creatures;

using CodeBase.Gameplay.Entities._Base;
using CodeBase.Gameplay.Entities.Beings;
using CodeBase.Gameplay.Entities.Creatures;
using Core.Systems.InteractableSystem;
using Game.DamageSystem;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Posing;
using Tarnwick.Data.Sound;
using Tarnwick.Data.Weapons.Gadgets;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Cameras;
using Tarnwick.Toolkit.Graphs;
using Tarnwick.Toolkit.Impacts;
using Tarnwick.Toolkit.Painting;
using Tarnwick.Toolkit.Paths;
using Tarnwick.Toolkit.Ragdolls;

/// <summary>The start of every creature's template: its capsule, skin, ragdoll, sounds and camera, with no entity on them yet.</summary>
internal sealed class CreatureFrame
{
    private const float JumpSpeed = 6f;
    private const float HeavyMass = 150f;

    // The legs do the walking: a body that gripped would only catch on walls.
    private static readonly PhysicsMaterial Slippery = new() { Friction = 0f, FrictionMix = MixRule.Minimum, BounceMix = MixRule.Minimum };

    private readonly Transform[] _bones;

    public CreatureFrame(Species species, MotionController controller)
    {
        Species = species;
        Root = new SceneObject(species.Name) { Layer = Layers.Character };
        Body = Root.Add(new Body { Mass = species.Mass, Interpolates = true, FrozenRotation = Axes.X | Axes.Z, MaxSpin = 30f });

        // The legs turn it as well: a neck that meets a wall pushes the body aside, and does not stop the turn.
        Body.Inertia = new Vector3(10f * species.Mass);
        (float radius, float height) = species.Capsule;
        Capsule =
            Root.Add(new CapsuleCollider { Radius = radius, Height = height, Center = Vector3.Up * (height / 2f), Material = Slippery });

        SceneObject animated = Root.AddChild("Animator");
        _bones = species.Skeleton.Build(animated);
        Skin = Show(species.Body, animated, "Body");
        Skin.SceneObject.Add(new PaintSurface());
        Skin.AddBlobShadow();
        Ornaments = [.. species.Ornaments.Select(ornament => Show(ornament, Skin.SceneObject, "Ornament"))];
        Ornaments.ForEach(ornament => ornament.SetActive(ornament == Ornaments[0]));
        Animator = animated.Add(new RigAnimator { Controller = controller });
        Player = animated.Add(new ClipPlayer { Animator = Animator });
        Ragdoll = CreatureRagdoll.AddTo(Root, Animator, _bones, species);
        Ragdoll.Bones.ForEach(bone => bone.SceneObject.Add(new ContactImpacts { Surface = species.Surface }));
        if (species.Mass > HeavyMass)
            Ragdoll.Bones.ForEach(static bone => bone.SceneObject.Add(new RouteObstacle()));

        Mouth = AddSounds();
        Camera = AddCamera();
    }

    public Species Species { get; }

    public SceneObject Root { get; }

    public Body Body { get; }

    public Collider Capsule { get; }

    public SkinnedVisual Skin { get; }

    public List<SkinnedVisual> Ornaments { get; }

    public RigAnimator Animator { get; }

    public ClipPlayer Player { get; }

    public RagdollRig Ragdoll { get; }

    public SoundSource Mouth { get; }

    public VirtualCamera Camera { get; }

    private float Height => Species.Capsule.Height;

    private float StepHeight => MathF.Max(0.3f, 0.45f * Species.HipHeight);

    public Transform Bone(string name) => _bones[Species.Skeleton.IndexOf(name)];

    /// <summary>A new object that moves with a bone, at a point of the model's space.</summary>
    public SceneObject OnBone(string bone, string name, Vector3 point) =>
        Bone(bone).SceneObject.AddChild(name, point - Species.Skeleton[bone].Position);

    public SkinnedVisual Show(SkinnedModel model, SceneObject parent, string name) => model.AddTo(parent.AddChild(name), _bones);

    /// <summary>Lets shots mark the skin of a creature that has no limb parts to do that.</summary>
    public void AddPaintables() =>
        Ragdoll.Bones.ForEach(bone => bone.SceneObject.Add(new SimplePaintable { Paintable = Skin.Require<PaintSurface>() }));

    /// <summary>Stops a head at walls that sticks out of the upright capsule, which has to stay where the feet are.</summary>
    public Collider AddNeck(float radius, float reach) => Root.Add(new CapsuleCollider
    {
        Axis = Axes.Z,
        Radius = radius,
        Height = reach + radius,
        Center = new Vector3(0f, Species.Skeleton[Species.Head].Position.Y, (reach - radius) / 2f),
        Material = Slippery,
    });

    public RootMotionMovement AddLegs() => Root.Add(new RootMotionMovement
    {
        MoveTarget = Root.AddChild("Move target").Transform,
        LookTarget = Root.AddChild("Look target", Vector3.Forward).Transform,
        _rigidbody = Body,
        _ragdoll = Ragdoll,
        _animator = Animator,
        _inputLerp = 6f,
        _strafeRotationLerp = Species.Mass > HeavyMass ? 5f : 10f,
        _rotateByPhysics = true,
        _rotateSpeed = Species.Mass > HeavyMass ? 5f : 9f,
        _jumpForce = Species.Mass * JumpSpeed,
        _impactToFall = Species.Mass * 0.15f,
        _needRelaxAfterFall = true,
        _ragdollFallMask = GameLayers.Things | LayerMask.Of(Layers.Ragdoll),
        _floorMask = GameLayers.Placement,
        _pressureForce = Species.Mass * 4f,
        _raycastFloorRadius = 0.6f,
        _raycastFloorDistance = 0.62f,
        _minStepHeight = 0.06f,
        _maxStepHeight = StepHeight,
        _stepCheckForward = Species.Capsule.Radius + 0.3f,
        _stepCheckRadius = 0.04f,
    });

    public RouteSeeker AddSeeker() =>
        Root.Add(new RouteSeeker { Radius = Species.Capsule.Radius, Height = Height, StepHeight = StepHeight });

    public T AddFollower<T>(T follower, float reach) where T : WaypointFollower
    {
        (follower.BodyTransform, follower.ReachRange, follower.SlowRange) = (Root.Transform, reach, reach);
        follower.FullNormalizedSpeed = follower.SlowNormalizedSpeed = 1f;
        return Root.Add(follower);
    }

    /// <summary>Gives a walker or a flyer the frame's parts, a health and a mind.</summary>
    public T AddLife<T>(T creature, int health, Graph mind) where T : RagdollCreature
    {
        (creature.RagdollAnimator, creature.AnimationPlayer, creature._animator) = (Ragdoll, Player, Animator);
        (creature.FreeLookCamera, creature._useHardOptimization) = (Camera, true);
        Ragdoll.AnchorSpring = BalloonGuns.FootingOfBeings;
        Ragdoll.SetUpBones(Layers.StableRagdoll, isKinematic: true);
        creature._healthContainer = Root.Add(
            new HealthContainer { _healthParameters = new HealthParameters { _maxHealth = health }, _curentHealth = health });
        Root.Add(creature);
        Root.Add(new GraphOwner { Graph = mind, PlaysWhenEnabled = true });
        Ragdoll.LostBalance.Wire(creature, static being => being.NotifyRagdollLoseBalance());
        Ragdoll.RegainedBalance.Wire(creature, static being => being.NotifyRagdollRegainBalance());

        // Sensors report the object of a collider's body, so a trigger that can be switched off by itself needs one.
        SceneObject trigger = Root.AddChild("Trigger", Vector3.Up * (Height / 2f));
        trigger.Layer = Layers.NoRay;
        trigger.Add(new Body { IsKinematic = true });
        trigger.Add(new SphereCollider { IsTrigger = true, Radius = Species.Capsule.Radius });
        creature._interactableTrigger = trigger.Add(new InteractableTrigger { InteractableObject = creature });
        return creature;
    }

    public SceneObject Complete(InteractableObject entity)
    {
        // The live camera is taken out of the tree, and would be left behind.
        entity._destroyWithSelf.Add(Camera.SceneObject);
        EntityTemplate.Complete(entity);

        // Showing the entity activates all that it lists, which must not bring out the spare limbs.
        entity.Require<MeshRenderersContainer>()._renderers = [Skin];
        entity.CalculateBounds();
        return Root;
    }

    private SoundSource AddSounds()
    {
        // Big creatures sound deeper, and carry further.
        SoundSource mouth =
            Bone(Species.Head).SceneObject.Add(new SoundSource { NearDistance = 3f * Height, FarDistance = 40f + 30f * Height });
        SoundSource limbs = Root.AddChild("Limb sounds").Add(
            new SoundSource { Pitch = 1f / MathF.Sqrt(Height), NearDistance = 2f * Height, FarDistance = 20f * Height });
        Animator.SceneObject.Add(new AnimatorEventsProvider
        {
            _reactors =
            [
                new PlaySound { _eventName = Gait.StepEvent, _source = limbs, _clips = BodySounds.Footsteps, _volume = 0.35f * Height },
                new PlaySound { _eventName = CreatureClips.SnapEvent, _source = limbs, _clips = ImpactSounds.Punch },
                new PlaySound { _eventName = CreatureClips.CryEvent, _source = mouth, _clips = Species.Voice.Scream },
            ],
        });
        return mouth;
    }

    private VirtualCamera AddCamera()
    {
        SceneObject owner = Root.AddChild("Camera");
        owner.SetActive(false);
        owner.Add(new OrbitAim());
        owner.Add(new FramingStage { TrackedOffset = Vector3.Up * 0.8f, Distance = 2f + 2.2f * Height, Damping = 0.12f });

        // Raised along the view, as straight above a large creature may be a ceiling.
        owner.Add(new OffsetStage { Offset = Vector3.Up * (0.6f * Height - 0.4f) });
        return owner.Add(new VirtualCamera { Follow = Ragdoll.Anchor.Dummy, FieldOfView = 60f, Priority = 10 });
    }
}
