/*
 * Assembles a complete person as a tree of scene objects from a set of options. Build makes the
 * root, AddBody puts the physical body, the skeleton and the Humanoid on it, and the later steps
 * fill in that Humanoid's fields. Steps read what earlier ones have set, so their order matters:
 * movement and hands need _lookTarget and _animator from AddBody, and MakeGiant needs the route
 * seeker from AddMovement. Powers, rope and giant size are optional and come before
 * EntityTemplate.Complete.
 */
namespace Tarnwick.Data.People;

using CodeBase.Gameplay.Entities.Creatures;
using CodeBase.Infrastructure.Systems.Player;
using Core.Systems.InteractableSystem;
using Game.DamageSystem;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.People.Clips;
using Tarnwick.Data.Weapons.Gadgets;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Graphs;
using Tarnwick.Toolkit.Paths;
using Tarnwick.Toolkit.Ragdolls;
using Tarnwick.Toolkit.Sensors;

/// <summary>Builds a whole person around a mannequin: the template of every <see cref="Humanoid"/>.</summary>
public static partial class PersonTemplate
{
    /// <summary>
    /// Shared by the capsule and the route seeker, so that a route is planned for the same width as
    /// the body that walks it.
    /// </summary>
    private const float BodyRadius = 0.3f;
    private const float ChestHeight = 1.3f;

    /// <summary>
    /// What a person can stand on or bump into. Flesh is kept apart, so that the floor check uses
    /// Solid alone while lasers and the dash look for Solid | Flesh. Solid also decides where a
    /// flight can land.
    /// </summary>
    private static readonly LayerMask Solid = GameLayers.Scenery | LayerMask.Of(Layers.PhysicalObject, GameLayers.Blades);
    private static readonly LayerMask Flesh = LayerMask.Of(Layers.Ragdoll, Layers.StableRagdoll);

    // The legs do the walking: a body that gripped would only catch on walls.
    private static readonly PhysicsMaterial Slippery = new() { Friction = 0f, FrictionMix = MixRule.Minimum, BounceMix = MixRule.Minimum };

    public static SceneObject Build(Mannequin mannequin) => Build(new PersonOptions(mannequin));

    public static SceneObject Build(PersonOptions options)
    {
        // This is the layer of the root, which carries the capsule. The bones get one of their
        // own, StableRagdoll, in AddBody.
        var root = new SceneObject(options.Name) { Layer = options.IsPlayer ? Layers.Player : Layers.Character };
        if (options.IsPlayer)
            root.Tag = IPlayerControl.PlayerTag;

        Humanoid person = AddBody(root, options);
        AddSkins(person, options);
        AddFace(person);
        AddMovement(person);
        AddSenses(person);
        AddHands(person);
        AddCameras(person);
        AddSounds(person, options.VoicePitch);
        AddGore(person);
        AddFighting(person, options.FlinchSpeed);
        // Comes after AddMovement, whose legs it changes, and replaces _hits outright, so a later
        // step that assigned _hits would undo the dash.
        if (options.IsSuperHuman)
            AddSuperPowers(person);

        if (options.HasRope)
            AddRope(person);

        // Has to follow AddMovement, because it enlarges the radius, height and step of the seeker
        // added there.
        if (options.IsGiant)
            MakeGiant(person);

        EntityTemplate.Complete(person);

        // Showing the entity activates all that it lists, which must not bring out the spare limbs, skins and faces.
        person.Require<MeshRenderersContainer>()._renderers = [person._skinMeshRenderer!];
        person.CalculateBounds();
        return root;
    }

    /// <summary>
    /// Gives every person the Normal mass and height, a giant too; MakeGiant adds what turns it
    /// into one. The skeleton comes before the ragdoll, which is built on its bones, and both come
    /// before the Humanoid, which refers to them.
    /// </summary>
    private static Humanoid AddBody(SceneObject root, PersonOptions options)
    {
        HumanoidSizeDescription size = HumanoidSizeDescription.Normal;
        // With X and Z frozen the body can only turn about the vertical axis, so the capsule
        // cannot tip over.
        Body body = root.Add(new Body { Mass = size.RigidbodyMass, Interpolates = true, FrozenRotation = Axes.X | Axes.Z, MaxSpin = 30f });
        // Centred at half its height, so that its bottom is at the root's origin. Heights given
        // elsewhere as children of the root are therefore measured from the feet.
        root.Add(new CapsuleCollider
        {
            Radius = BodyRadius,
            Height = PersonSkeleton.Height,
            Center = Vector3.Up * (PersonSkeleton.Height / 2f),
            Material = Slippery,
        });

        RigAnimator animator = options.Mannequin.AddTo(root);
        RagdollRig ragdoll = PersonRagdoll.AddTo(root, animator);
        ragdoll.AnchorSpring = BalloonGuns.FootingOfBeings;

        // As they are while the person stands, or the new body would shove whoever is in the same place.
        ragdoll.SetUpBones(Layers.StableRagdoll, isKinematic: true);

        // Containers clamp to their maximum, so it has to leave room for a giant's health.
        int mostHealth = (int)(options.Health * HumanoidSizeDescription.Giant.HealthPercent);
        // The maximum is the giant's for everyone, while the current health is options.Health.
        // With a Health of 100 and a giant's factor of 3, a person would start at 100 of 300. The
        // mannequin must have an UpperChest bone and a child called Mannequin.MeshesName, as
        // neither is checked for null here.
        Humanoid person = root.Add(new Humanoid
        {
            RagdollAnimator = ragdoll,
            AnimationPlayer = animator.Require<ClipPlayer>(),
            _animator = animator,
            _rigidbody = body,
            _useHardOptimization = true,
            _fleshMaterial = Surfaces.Flesh,
            _targetRoot = animator.Bone(HumanBone.UpperChest)!,
            _lookTarget = root.AddChild("Look target", new Vector3(0f, 1.7f, 2f)).Transform,
            _meshesRoot = animator.Transform.Find(Mannequin.MeshesName)!,
            _FSMOwner = root.Add(new GraphOwner()),
            _healthContainer = root.Add(
                new HealthContainer
                {
                    _healthParameters = new HealthParameters { _maxHealth = mostHealth },
                    _curentHealth =
                    options.Health
                }),
        });
        // Wired only now, since the person who is to be told of lost and regained balance did not
        // exist when the ragdoll was made.
        ragdoll.LostBalance.Wire(person, static person => person.NotifyRagdollLoseBalance());
        ragdoll.RegainedBalance.Wire(person, static person => person.NotifyRagdollRegainBalance());
        return person;
    }

    /// <summary>
    /// Does not scale the body itself but leaves that to StartingSize. The seeker is scaled here by
    /// multiplying its present values, so a second call would enlarge it twice: at a scale of 2 the
    /// radius goes from 0.3 to 0.6, and then to 1.2.
    /// </summary>
    private static void MakeGiant(Humanoid person)
    {
        person._knockoutBlocked = true;
        person.SceneObject.Add(new StartingSize { Size = HumanoidSize.Giant });
        // The bones and not the root are marked, so that the obstacles to a route are where the
        // limbs are.
        person.RagdollAnimator.Bones.ForEach(static bone => bone.SceneObject.Add(new RouteObstacle()));

        RouteSeeker seeker = person.Require<RouteSeeker>();
        float scale = HumanoidSizeDescription.Giant.Scale;
        (seeker.Radius, seeker.Height, seeker.StepHeight) = (seeker.Radius * scale, seeker.Height * scale, seeker.StepHeight * scale);
    }

    /// <summary>
    /// Legs and wings share one move target and one rigidbody. The wings start disabled, so that
    /// only the legs drive the body at first.
    /// </summary>
    private static void AddMovement(Humanoid person)
    {
        SceneObject root = person.SceneObject;
        Transform moveTarget = root.AddChild("Move target", new Vector3(0f, 0f, 15f)).Transform;
        person._rootMotionMovement = root.Add(Legs(person, moveTarget));
        person._flyingMovement = root.Add(Wings(person, moveTarget));
        person._takeOffAction = CharacterAction.Of(AirClips.TakeOff, speed: 1.2f);
        person._landAction = CharacterAction.Of(AirClips.Land, speed: 1.25f, fadeSeconds: 0.05f);
        person._boostAction = CharacterAction.Of(AirClips.Boost);
        // Solid already contains PhysicalObject, so a loose object matches this mask as well as
        // the next one.
        person._landLayerMaskBuildings = Solid;
        person._landLayerMaskObjects = LayerMask.Of(Layers.PhysicalObject);
        // ReachRange has to stay below SlowRange: the stretch between them, from 2 down to 0.4, is
        // where the person goes at half speed instead of full.
        root.Add(new HumanoidPathFollower
        {
            Humanoid = person,
            BodyTransform = root.Transform,
            PathSeeker = root.Add(new RouteSeeker { Radius = BodyRadius }),
            ReachRange = 0.4f,
            SlowRange = 2f,
            FullNormalizedSpeed = 1f,
            SlowNormalizedSpeed = 0.5f,
        });
    }

    /// <summary>
    /// Reads its turning, jumping and falling figures from person.SizeDescription at build time.
    /// _needRelaxAfterFall is on for ordinary people, and AddSuperPowers turns it off again.
    /// _floorMask leaves out Flesh, so a body on the ground does not count as floor.
    /// </summary>
    private static RootMotionMovement Legs(Humanoid person, Transform moveTarget) => new()
    {
        MoveTarget = moveTarget,
        LookTarget = person._lookTarget,
        _rigidbody = person._rigidbody,
        _ragdoll = person.RagdollAnimator,
        _animator = person._animator,
        _inputLerp = 9f,
        _airVelocityLerp = 14f,
        _strafeRotationLerp = 18f,
        _rotateByPhysics = true,
        _rotateSpeed = person.SizeDescription.RotateSpeed,
        _jumpForce = person.SizeDescription.JumpUpForce,
        _impactToFall = person.SizeDescription.ImpactToFall,
        _relaxAfterFallByTime = person.SizeDescription.RelaxAfterFallByTime,
        _needRelaxAfterFall = true,
        _ragdollFallMask = LayerMask.Of(Layers.PhysicalObject, Layers.Ragdoll),
        _floorMask = Solid,
        _pressureForce = 300f,
        _raycastFloorRadius = 0.6f,
        _raycastFloorDistance = 0.62f,
        _minStepHeight = 0.07f,
        _maxStepHeight = 0.6f,
        _stepCheckForward = 0.6f,
        _stepCheckRadius = 0.04f,
        _stepUpLerp = 18f,
    };

    /// <summary>Cruises at 22 m/s: the spring's pull over its damping.</summary>
    private static FlyingMovement Wings(Humanoid person, Transform moveTarget) => new()
    {
        IsEnabled = false,
        MoveTarget = moveTarget,
        _rigidbody = person._rigidbody,
        _animator = person._animator,
        holdForce = 110f,
        dampingFactor = 40f,
        _boostMultiplier = 2.4f,
        _strafeMoveSpeed = 60f,
        _moveSpeed = person.SizeDescription.FlyingMoveSpeed,
        _rotateSpeed = person.SizeDescription.FlyingRotateSpeed,
        _rotateLerp = person.SizeDescription.FlyingRotateLerp,
    };

    /// <summary>
    /// The trigger is how others find this person; the two sensors are how this person finds
    /// others. Reach covers 2.2 and pulses every 0.1, while sight covers 35 and pulses every 0.4,
    /// so the wide search runs four times less often.
    /// </summary>
    private static void AddSenses(Humanoid person)
    {
        SceneObject detection = person.SceneObject.AddChild("Detection");

        // Sensors report the object of a collider's body, so a trigger that can be switched off by itself needs one.
        SceneObject trigger = detection.AddChild("Trigger", Vector3.Up);
        trigger.Layer = Layers.NoRay;
        // Kinematic, so that it is carried along with the person and neither falls nor gets
        // pushed.
        trigger.Add(new Body { IsKinematic = true });
        trigger.Add(new SphereCollider { IsTrigger = true, Radius = 0.5f });
        person._interactableTrigger = trigger.Add(new InteractableTrigger { InteractableObject = person });

        SceneObject reach = detection.AddChild("InteractSensor", Vector3.Up * 0.8f);
        person.InteractSensor = reach.Add(
            new InteractSensor { _sensor = reach.Add(EntitySensor(person, 2.2f, 0.1f)), _outlineMaterial = EntitiesContent.Outline });

        SceneObject sight = detection.AddChild("TargetsSensor", Vector3.Up * ChestHeight);
        person.AimTargetsSensor = sight.Add(
            new AimTargetsSensor { _sensor = sight.Add(EntitySensor(person, 35f, 0.4f)), _updateNearestTargetTime = 0.5f });
    }

    /// <summary>
    /// Leaves out the flesh layers, so that a person is found by the body on the root and not once
    /// for every limb. RequiresBody drops bare colliders such as plain walls, and Ignored keeps the
    /// owner out of its own results. It starts disabled and finds nothing until it is enabled.
    /// </summary>
    private static AreaSensor EntitySensor(Humanoid person, float range, float interval) => new()
    {
        IsEnabled = false,
        Radius = range,
        PulseInterval = interval,
        RequiresBody = true,
        DetectsLayers = ~Flesh,
        Ignored = [person.Transform],
    };

    /// <summary>
    /// The head's look and the weapon's aim both follow _lookTarget, so moving that one transform
    /// turns them together. The weapon handle is a child of the root, while the melee mount is a
    /// child of the right hand and moves with it.
    /// </summary>
    private static void AddHands(Humanoid person)
    {
        SceneObject root = person.SceneObject;
        RigAnimator animator = person._animator;
        person._rigDuration = 0.25f;
        person._upperBodyMask = PersonSkeleton.UpperBody;
        person.HumanoidIK = root.Add(new HumanoidIK
        {
            _animator = animator,
            _root = root.Transform,
            _lookAtTarget = person._lookTarget,
            _lookSpeed = 18f,
            _lookSphereRadius = 3.6f,
            _lowerChestWeight = 0.35f,
            _upperChestWeight = 0.8f,
        });
        person._weaponHandle = root.Add(new WeaponHandle
        {
            Handle = root.AddChild("Weapon handle").Transform,
            AimTarget = person._lookTarget,
            _animator = animator,
            _root = root.Transform,
            _goToAim = Curve.Linear((0f, 0f), (1f, 1f)),
            _switchModeDuration = 0.2f,
            _aimTargetPositionLerp = 30f,
            _aimTargetRotationSpeed = 30f,
        });

        // In the closed fist, with the mount's up axis leaving it on the thumb's side.
        person._meleeWeaponRoot = animator.Bone(HumanBone.RightHand)!.SceneObject
            .AddChild("Melee mount", new Vector3(-0.025f, -0.085f, 0f), Quaternion.FromAngles(20f, 0f, 0f)).Transform;
        root.Add(new MeleeViewHold { _person = person });

        person._throwAction = CharacterAction.Of(HandlingClips.Throw);
        person._throwReleaseEvent = PersonEvents.Throw;
        person._grabHumanoidParameters = ByTheCollar();
    }

    /// <summary>A stiff spring and not a lock, so that someone grabbed from two metres away is hauled in and not snapped over.</summary>
    private static ConfigurableJointParameters ByTheCollar()
    {
        // The force grows with the distance: at two metres the spring alone pulls with 40 000, and
        // the damper takes speed out of the approach so that the two do not bounce for long.
        var pull = new AxisDrive(Spring: 20_000f, Damper: 1_500f);
        // With all six motions free, only the drives hold the pair together. Slerp mode makes the
        // joint turn by _slerpDrive, whose spring is 0, so the body may hang at any angle and its
        // swinging is merely slowed. Automatic configuration is off so that _connectedAnchor is
        // used as given.
        return new ConfigurableJointParameters
        {
            _keepSelfAnchor = true,
            _anchor = new Vector3(0f, -0.16f, 0f),
            _autoconfigureConnectedAnchor = false,
            _connectedAnchor = new Vector3(0f, 0.55f, 0f),
            _xMotion = AxisFreedom.Free,
            _yMotion = AxisFreedom.Free,
            _zMotion = AxisFreedom.Free,
            _angularXMotion = AxisFreedom.Free,
            _angularYMotion = AxisFreedom.Free,
            _angularZMotion = AxisFreedom.Free,
            _xDrive = pull,
            _yDrive = pull,
            _zDrive = pull,
            _rotationDriveMode = RotationDriveKind.Slerp,
            _slerpDrive = new AxisDrive(Spring: 0f, Damper: 120f),
        };
    }
}
