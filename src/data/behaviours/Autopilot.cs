namespace Tarnwick.Data.Behaviours;

using CodeBase.Gameplay.Entities._Base;
using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Graphs;
using Tarnwick.Toolkit.Paths;
using static Tarnwick.Toolkit.Graphs.Nodes;

/// <summary>Lets the vehicle of a completed template drive itself whenever it has a driver and its AI is on.</summary>
internal static partial class Autopilot
{
    /// <summary>What armed vehicles attack.</summary>
    public const AimTargetTag Quarry = AimTargetTag.LivingBeing | AimTargetTag.Vehicle | AimTargetTag.Turret;

    /// <summary>In degrees. Whatever is steeper is a stunt ramp or a bank, and ends in a somersault.</summary>
    private const float SteepestRoad = 8f;

    /// <summary>Keeps routes on the streets, as there is little room to turn between houses and fences.</summary>
    private const float BelowAKerb = 0.1f;

    private static readonly Graph CarGraph = new(DriveCar);
    private static readonly Graph BikeGraph = new(RideBike);

    /// <param name="frontAxle">How far ahead of the origin the car steers.</param>
    public static Car WithAutopilot(this Car car, float frontAxle)
    {
        SceneObject root = car.SceneObject;
        root.Add(new CarPathFollower
        {
            Car = car,
            BodyTransform = root.Transform,
            NoseTransform = root.AddChild("Nose", new Vector3(0f, 0.3f, frontAxle / 2f)).Transform,
            PathSeeker = root.Add(new RouteSeeker { Radius = 1.6f, StepHeight = BelowAKerb, MaxSlope = SteepestRoad }),

            // A leg often ends at a wall: the car arrives slowly there, and has room to turn.
            ReachRange = 3f,
            SlowRange = 8f,
            MaxSpeed = 8f,
            ReverseMaxSpeed = 4f,
            PredictionMinDistance = 5f,
            PredictionMaxDistance = 14f,
            PredictionCarSpeedFactor = 0.5f,
            AnchorTestDuration = 1.2f,
            AnchorTestMaxSpeed = 0.7f,
            AnchorReverseDuration = 2.8f,
        });
        car.InjectAIBehaviour(CarGraph);
        return car;
    }

    public static Bike WithAutopilot(this Bike bike)
    {
        SceneObject root = bike.SceneObject;
        root.Add(new BikePathFollower
        {
            Bike = bike,
            BodyTransform = root.Transform,
            PathSeeker = root.Add(new RouteSeeker { Radius = 1.6f, StepHeight = BelowAKerb, MaxSlope = SteepestRoad }),
            ReachRange = 8f,
            SlowRange = 5f,

            // It swings wide of its route in a turn. At this speed a bump stops it, and does not throw the rider.
            MaxSpeed = 7f,
            ReverseMaxSpeed = 6f,
            PredictionMinDistance = 6f,
            PredictionMaxDistance = 14f,
            PredictionBikeSpeedFactor = 0.6f,
            AnchorTestDuration = 1.5f,
            AnchorTestMaxSpeed = 0.5f,
            AnchorReverseDuration = 3f,
        });
        bike.InjectAIBehaviour(BikeGraph);
        return bike;
    }

    /// <summary>Runs the driving while there is a driver, and the wreck's task for good once the vehicle has exploded.</summary>
    private static GraphNode Crewed(Vehicle vehicle, GraphNode driving, GraphNode wreck) => ByPriority(
        While(new VehicleIsExploded { _vehicle = vehicle }, wreck),
        While(new VehicleHasDriver { _vehicle = vehicle }, Forever(driving)),
        Idle());

    /// <summary>Roams, and now and then drives a few rings for the fun of it.</summary>
    private static GraphNode DriveCar(GraphOwner owner)
    {
        (Car car, CarPathFollower follower) = (owner.Require<Car>(), owner.Require<CarPathFollower>());
        var wander = new CarWander
        {
            _carPathFollower = follower,
            _pathGraphLengthMax = 40 * Route.CostPerMetre,
            _pathGraphLengthSpread = 30 * Route.CostPerMetre,
            _pathTimeout = 12f,
        };
        var circle = new CarCircleAround
        {
            _car = car,
            _carPathFollower = follower,
            _circleAutoCenterIsEnabled = true,
            _circleRadius = 13f,
            _circleLengthPerVertex = 12f,
        };
        return Crewed(car, InOrder(Race(wander, Pause(35f, 60f)), AtMost(12f, circle)), new CarDead { _car = car });
    }

    private static GraphNode RideBike(GraphOwner owner)
    {
        Bike bike = owner.Require<Bike>();
        var wander = new BikeWander
        {
            _pathFollower = owner.Require<BikePathFollower>(),
            _pathGraphLengthMax = 45 * Route.CostPerMetre,
            _pathGraphLengthSpread = 25 * Route.CostPerMetre,
            _pathTimeout = 14f,
        };
        return Crewed(bike, wander, new BikeDead { _bike = bike });
    }
}
