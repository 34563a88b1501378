/*
 * Turns a motorbike design into a rideable entity. BuildOlder adds the frame, fork and core,
 * gathers seat, controls and rider into one Bike, and then completes the root and adds the wreck.
 * The rider is posed through a small skeleton of named nodes: AddSaddle creates them, while Poser
 * and Spine refer to them by the same names. A bone renamed in one place must be renamed in the
 * other.
 */
namespace Tarnwick.Data.Vehicles;

using Game.InteractiveSystem;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Older;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Wendleby;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The same motorbike as an entity of the older game.</summary>
internal sealed class OlderMotorbikeBuilder(string name, MotorbikeDesign design) : MotorbikeBuilder(name, design)
{
    /// <summary>Two crashes at full speed, or a few blasts close by.</summary>
    private const float CoreHealth = 4.5f;

    /// <summary>
    /// One set of limits for the rider's feet, shared by all bikes built here. The ground is
    /// checked ten times a second.
    /// </summary>
    private static readonly BikeCharacterLegConfig Footwork = new()
    {
        GroundCheckInterval = 0.1f,
        GroundCheckRadius = 0.06f,
        GroundCheckDistance = 0.9f,
        GroundCheckAngleMax = 45f,
        GroundCheckSphereSweepDepenetrationLength = 0.1f,
        MovementSpeed = 1.8f,
        PlaceBikeSpeedMax = 1.5f,
        AnimationGroundedTimeMin = 0.2f,
        FootRotationLerpSpeed = 8f,
        FootDepenetrationLength = 0.1f,
    };

    /// <summary>
    /// The fork comes before the seat, which needs it. Wreck and pick-up action come last, because
    /// they need the finished entity and bike.
    /// </summary>
    public InteractableObject BuildOlder()
    {
        AddFrame();
        SceneObject fork = AddFork();
        // Changes a copy of the design's seating, so the design itself keeps its own value.
        Seating seating = Design.Seating with { Held = fork.Transform };
        DamageableCore core = AddCore();
        // The fields are filled in the order written, and several of them add to _root on the way.
        // The bike's own collider is looked up before AddRiderSolid runs, so moving that line
        // below it could pick up a rider's collider instead.
        var bike = new Bike
        {
            _damageableCore = core,
            DriverData = AddSaddle(seating),
            _input = _root.Add(new Input_Manager { SelfInputEnabled = false }),
            _controller = _root.Add(Kit(fork)),
            _collisionObserver = OlderVehicleTemplate.AddCrashObserver(_root),
            _controlConfig = Easing(throttleRate: 6f, steerRate: 5f),
            _knockOutConfig = KnockOutLimits(),
            _character = Poser(),
            _driverOutBikeCollider = _root.GetInChildren<Collider>()!,
            _riderColliders = AddRiderSolid(seating),
            _driverOutColliderRadius = 0.4f,
            _driverOutGroundCheckLength = 2f,
            _driverOutGroundCheckLayerMask = GameLayers.Scenery,
            KnockOutDriverOutSpeedThreshold = 6f,
            KnockOutDriverOutVelocityScale = 0.8f,
            TPPSetup = OlderVehicleTemplate.Chase(_root, distance: 4.2f, height: 1.6f),
            FPPSetup = OlderVehicleTemplate.Cockpit(_root, seating.Eye + V(0, -0.05f, 0.32f)),
        };
        AddBalance();
        AddNitrous();
        AddSkids();
        InteractableObject entity = OlderVehicleTemplate.Complete(_root, bike).Offering(new PickUpBikeAction { _bike = bike });
        OlderVehicleTemplate.AddWreck(entity, core, blastRadius: 4f);
        return entity;
    }

    /// <summary>Blasts and crashes reach the core through the deformer, which is told to bend nothing.</summary>
    private DamageableCore AddCore()
    {
        // The core's node is also the centre that the deformer works from. The root must already
        // have a SoundSource when the core is made, because the core requires it.
        SceneObject engine = _root.AddChild("Core", V(0, 0.55f, 0));
        _root.Add(new VehicleDeformer { Center = engine.Transform, DeformMultiplier = 0f });
        return engine.Add(new DamageableCore { Health = CoreHealth, _vehicleController = _root.Require<SoundSource>() });
    }

    /// <summary>
    /// Both spine bones get the same limits, in degrees: 9 forward, 4 back and 6 to the side.
    /// </summary>
    private static BikeCharacterBone Spine(string name) => new()
    {
        Name = name,
        LeanEnabled = true,
        LeanRotationEnabled = true,
        LeanForwardAngle = 9f,
        LeanBackAngle = 4f,
        LeanSideAngle = 6f,
    };

    /// <summary>The seat's own skeleton has the bones that lean, and the feet.</summary>
    private DriverData AddSaddle(Seating seating)
    {
        // The exit point is not used, as the bike gets its own settings for where the driver ends
        // up.
        DriverData saddle = OlderVehicleTemplate.AddSeat(_root, seating, out _);
        // AddSeat has already made this node and named it pelvis, which is the name Poser looks
        // for. The spine and feet hang below it, while the root bone is its sibling under the
        // seat.
        SceneObject pelvis = saddle.BodyIK.SceneObject;
        pelvis.AddChild("spine_01").AddChild("spine_02");
        saddle.Parent.SceneObject.AddChild("root");
        saddle.LeftFootIK = AddFoot("foot_l", saddle.LeftFootIK);
        saddle.RightFootIK = AddFoot("foot_r", saddle.RightFootIK);
        saddle.SkeletonData = saddle.Parent.SceneObject.Add<SkeletonData>();
        // Must follow the adding of all the bones, since it searches for them.
        saddle.SkeletonData.FindBones();
        return saddle;

        // Makes a foot below the pelvis that starts in the pose of its peg and then replaces the
        // peg as the foot's target. The pose is set after parenting, so the foot lands on the peg
        // wherever the pelvis is.
        Transform AddFoot(string name, Transform peg)
        {
            Transform foot = pelvis.AddChild(name).Transform;
            foot.Pose = peg.Pose;
            return foot;
        }
    }

    private BikeCharacter Poser() => new()
    {
        GroundLayerMask = GameLayers.Scenery,
        RootBone = new BikeCharacterBone { Name = "root" },
        Bones =
        [
            new BikeCharacterBone
            {
                Name = "pelvis",
                LeanEnabled = true,
                LeanOffsetEnabled = true,
                LeanForwardOffset = V(0, 0, -0.05f),
                LeanSideOffset = V(0.06f, 0, 0),
            },
            Spine("spine_01"),
            Spine("spine_02"),
        ],
        BoneLeanForwardAmountMax = 1.2f,
        BoneLeanForwardLerpSpeed = 4f,
        BoneLeanSideLerpSpeed = 5f,
        BoneLeanBikeSpeedEffectSpeedMin = 5f,
        BoneLeanBikeSpeedEffectSpeedMax = 22f,
        BoneLeanBikeSpeedEffectInputEffectAmountMax = 0.4f,
        BoneLeanInputEffectAmountMax = 1f,
        Legs = [Leg(side: -1f), Leg(side: 1f)],
        LegConfig = Footwork,
    };

    /// <summary>
    /// Side is -1 for the left leg and 1 for the right. The check starts 0.7 up and points down and
    /// slightly outwards. Over the 0.9 of Footwork it drops about 0.89, to 0.19 below the bike's
    /// origin, and moves from 0.26 to about 0.37 from the middle.
    /// </summary>
    private BikeCharacterLeg Leg(float side) => new()
    {
        GroundCheckTransform =
            _root.AddChild("Ground check", V(side * 0.26f, 0.7f, -0.15f), Quaternion.Looking(V(side * 0.12f, -1f, 0))).Transform,
    };
}
