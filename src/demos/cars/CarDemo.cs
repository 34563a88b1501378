/*
 * Registers four scenes built from the car kit, and lays out their cars, computer drivers and
 * hints. Register first swaps the kit's settings for ones that name vehicles and players, then
 * hands over a builder for each scene. Each builder calls AddTrack before it places anything else,
 * which also sets whether the kit imitates a mobile device. The race scenes get the paddock, the
 * rivals and the police from AddRaceDay, the touch scenes only the paddock. The scenes on foot add
 * a walker and no GameController.
 */
namespace Tarnwick.Data.Demos.CarKit;

using Kestrow;
using Tarnwick.Data.App;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Vehicles;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The car kit's scenes: a race day, and a quiet track with on-screen controls; each from the grid or on foot.</summary>
internal static class CarDemo
{
    public const string Race = "car-demo";
    public const string OnFoot = "car-demo-walk";
    public const string Touch = "car-demo-touch";
    public const string TouchOnFoot = "car-demo-touch-walk";

    private const float TopSpeed = 46f;

    /// <summary>What the speed limits ask of a car sideways, and under braking, in metres a second squared.</summary>
    private const float Cornering = 8f, Braking = 5f;

    private static readonly Vector3 GridSlot = V(-3, 0, -70);
    private static readonly FrictionCurve WornTyre = new(0.14f, 0.9f, 0.3f, 0.8f);
    private static readonly Material Ink = new() { AssetName = "Hint", Blending = Blending.Transparent, IsLit = false };

    public static void Register()
    {
        // The game's own settings of the kit name no vehicles to choose from, and no players.
        Assets.ByPath.Unregister(Settings.Path);
        Assets.ByPath.Register(Settings.Path, () => new Settings
        {
            GameSettings = new GameSettings { BuildVehicles = KitVehicles.Templates },
            ResourcesSettings = new ResourcesSettings
            {
                DefaultGroundDetection = Template.Build(Grounds.Build),
                BuildPlayer = KitPlayers.Desktop,
                BuildMobilePlayer = KitPlayers.Mobile,
                BuildCamera = KitPlayers.Camera,
            },
        });
        SideScenes.Register(Race, static () =>
            new SceneObject("Game").Add(new GameController { TimeScaleText = AddTrack(isMobile: false), PlayerCar1 = AddRaceDay() }));
        // The sports car still waits on the grid and is still the quarry of the police; it is just
        // not handed to a GameController.
        SideScenes.Register(OnFoot, static () =>
        {
            AddTrack(isMobile: false);
            AddRaceDay();
            AddWalker();
        });
        SideScenes.Register(Touch, static () =>
        {
            Label timeScale = AddTrack(isMobile: true);
            // The first vehicle on offer has to be a CarController, or the cast throws.
            var own = (CarController)B.GameSettings.AvailableVehicles[0].Instantiate(GridSlot, Quaternion.Identity);
            new SceneObject("Game").Add(new GameController { TimeScaleText = timeScale, PlayerCar1 = own });
            AddPaddock();
        });
        SideScenes.Register(TouchOnFoot, static () =>
        {
            AddTrack(isMobile: true);
            AddPaddock();
            AddWalker();
        });
    }

    private static void AddWalker() => KitPlayers.Walker().Place(V(17, 1, -66), yaw: 35f);

    /// <summary>
    /// Hands the component back, so that a thing can be built, placed and kept in one expression.
    /// </summary>
    private static T Place<T>(this T thing, Vector3 position, float yaw = 0f) where T : Component
    {
        thing.Transform.SetPose(position, Quaternion.Around(Vector3.Up, yaw));
        return thing;
    }

    /// <returns>The label for the time scale.</returns>
    private static Label AddTrack(bool isMobile)
    {
        // Set either way, so that a value left by another scene does not linger.
        B.GameSettings.ImitatesMobile = isMobile;
        Circuit.Scenery.Build();
        Trackside.Build();
        AddHint("Space to drift", V(0, 3, 95), yaw: 0f, height: 1f);
        return KitMenu.Build();
    }

    /// <returns>The car that waits on the grid.</returns>
    private static CarController AddRaceDay()
    {
        CarController own = KitVehicles.Car(Cars.Sports).Place(GridSlot);
        AddPaddock();
        AddRacers();
        AddDrifter();
        // The quarry is the player's car, which therefore has to exist first.
        AddPolice(own.Require<Body>());
        return own;
    }

    private static void AddPaddock()
    {
        KitVehicles.Tractor().Place(V(26, 0, -60), yaw: -90f);
        KitTrailer.Build().Place(V(31.8f, 0, -60), yaw: -90f);
        KitBike.Build().Place(V(26, 0, -55), yaw: -90f);
        KitVehicles.Car(Cars.Van).Place(V(26, 0, -50), yaw: -90f);
        AddHint("T to hitch", V(18, 5.2f, -60), yaw: 90f, height: 0.7f, DisappearingText.DisappearAction.OnExit);
    }

    private static void AddRacers()
    {
        // The track reaches 7.5 metres to each side of its middle, so this is 4, which stays 3.5
        // short of the edge.
        const float Overtaking = Circuit.HalfWidth - 3.5f;
        AddPath("Racing line", Circuit.Line.Select((point, i) => (point, Overtaking, SpeedLimitAt(i))), Tuning(TopSpeed));
        // Each racer stands three metres behind a mark that Circuit.StartLine paints at -37, -47
        // or -57 along Z. The player's slot at -70 belongs to the next one.
        AddRacer(KitVehicles.Car(Cars.Hatchback), V(3, 0, -40), Tuning(maxSpeed: 27f));
        AddRacer(KitVehicles.Racer("Yellow racer", Palette.Yellow), V(-3, 0, -50), Tuning(maxSpeed: 38f));
        AddRacer(KitVehicles.Racer("Blue racer", Palette.Blue), V(3, 0, -60), tuning: null);

        SceneObject straight = new("Boost zone") { Layer = Layers.NoRay };
        // Covers the width of the straight from 10 to 40 along Z, up to a height of 4.
        straight.Add(new BoxCollider { IsTrigger = true, Center = V(0, 2, 25), Size = V(2f * Circuit.HalfWidth, 4, 30) });
        straight.Add(new AITrigger { BoostProbability = 0.6f });

        static void AddRacer(CarController car, Vector3 slot, RaceAIConfigAsset? tuning) =>
            car.Place(slot).SceneObject.Add(new RaceAIControl { AIConfigAsset = tuning });

        static RaceAIConfigAsset Tuning(float maxSpeed) => new()
        {
            AIConfig = new BaseAIConfig
            {
                MaxSpeed = maxSpeed,
                MinSpeed = 14f,
                LookAngleSppedFactor = 70f,
                SetSteerAngleMultiplayer = 2.4f
            },
            RaceAIConfig = new RaceAIConfig
            {
                Aggressiveness = 0.1f,
                ObstacleHitDistance = 30f,
                MainHitDellayTime = 0.1f,
                ChangeHorizontalOffsetSpeed = 12f,
            },
        };
    }

    // Slow enough for the bend here, and to brake for each of those ahead.
    private static float SpeedLimitAt(int index) => Enumerable.Range(0, 30).Min(ahead =>
    {
        // The square of the speed at which the bend asks for just Cornering. One degree a metre is
        // a radius of 57.3 metres, and 8 times that is 458, or 21 metres a second. On a dead
        // straight stretch it is infinite, and TopSpeed decides.
        float inBend = Cornering / (Circuit.BendAt(index + ahead) * Maths.DegreesToRadians);
        // Measured straight across, which is never longer than the road, so that the limit errs on
        // the slow side.
        float way = Vector3.Distance(Circuit.PointAt(index), Circuit.PointAt(index + ahead));
        // The speed from which Braking still gets down to that of the bend in time: 35 metres
        // before the bend above, it is the root of 458 + 350, about 28.
        return MathF.Min(MathF.Sqrt(inBend + 2f * Braking * way), TopSpeed);
    });

    private static void AddDrifter()
    {
        // Clockwise round the middle of the pad. The points at Z = 0, half way along the long
        // sides, get the limit of 22, and the four corners get 14.
        Vector3[] corners = [V(-22, 0, -30), V(-22, 0, 0), V(-22, 0, 30), V(22, 0, 30), V(22, 0, 0), V(22, 0, -30)];
        var tuning = new DriftAIConfigAsset
        {
            AIConfig = new BaseAIConfig { MaxSpeed = 22f, MinSpeed = 13f, LookAngleSppedFactor = 14f },
        };
        AIPath path = AddPath("Drift line", corners.Select(corner => (Circuit.SkidPad + corner, 0f, corner.Z == 0f ? 22f : 14f)), tuning);
        CarController taxi = KitVehicles.Car(Cars.Taxi).Place(Circuit.SkidPad + V(-22, 0, -20));
        taxi.Engine.MaxMotorTorque = 620f;
        // The wheels are picked by being driven, not by where they sit, so the worn tyres go to
        // the rear only on a car with rear-wheel drive.
        foreach (WheelCollider rear in taxi.Wheels.Where(wheel => wheel.DriveWheel).Select(wheel => wheel.WheelCollider))
            rear.SidewaysFriction = WornTyre;

        taxi.SceneObject.Add(new DriftAIControl { AIPath = path });
    }

    // It faces away from the grid, so that it waits until its quarry has come past.
    private static void AddPolice(Body quarry) =>
        KitVehicles.Car(Cars.Police).Place(V(-13, 0, 60), yaw: 15f).SceneObject.Add(new PursuitAIControl
        {
            TargetRB = quarry,
            AIConfigAsset = new PursuitAIConfigAsset
            {
                AIConfig = new BaseAIConfig
                {
                    MaxSpeed = 40f,
                    MinSpeed = 9f,
                    LookAngleSppedFactor = 60f,
                    OffsetToTargetPoint = 0.2f,
                    SpeedFactorToTargetPoint = 0.1f,
                    OffsetTurnPrediction = 0.5f,
                    SpeedFactorToTurnPrediction = 0.2f,
                },
            },
        });

    private static AIPath AddPath(string name, IEnumerable<(Vector3 Place, float Overtaking, float Limit)> points, BaseAIConfigAsset tuning)
    {
        var root = new SceneObject(name);
        // The waypoints are made as children of root while this initialiser runs, so the list is
        // full by the time the path is added.
        return root.Add(new AIPath
        {
            AIConfigAsset = tuning,
            Waypoints =
            [
                .. points.Select(point =>
                    new WaypointData(root.AddChild("Waypoint", point.Place).Transform, point.Overtaking, point.Overtaking, point.Limit)),
            ],
        });
    }

    private static void AddHint(string text, Vector3 place, float yaw, float height, DisappearingText.DisappearAction action = default)
    {
        var hint = new SceneObject(text) { Layer = Layers.NoRay };
        MeshVisual letters =
            hint.AddModel("Letters", () => Lettering.Upright(text, height).Around(2).Paint(Palette.Yellow, Ink)).Require<MeshVisual>();
        letters.CastsShadows = false;
        // The box is lowered so that its middle is a metre above the ground, however high the
        // letters hang: for a height of 5.2 it goes down by 4.2, and reaches from 0.25 to 1.75.
        hint.Add(new BoxCollider { IsTrigger = true, Center = Vector3.Down * (place.Y - 1f), Size = V(6f * height, 1.5f, 4f) });
        hint.Add(new DisappearingText { Text = letters, Action = action }).Place(place, yaw);
    }
}
