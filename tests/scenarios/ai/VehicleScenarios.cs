/*
 * Follows drivers and crews of cars, bikes, a tank, a cannon and aircraft as the AI drives,
 * attacks and hands over to the player. Crewed is used where the scenario needs someone at the
 * controls from the start, and plain Spawn where the vehicle should be empty. Most checks read a
 * position, a path follower's state or a shot count after time has run. DegreesRound serves the
 * two scenarios about circling, playing the game forward while it measures, so a call to it also
 * uses up game time.
 */
namespace Tarnwick.Scenarios.AI;

using CodeBase.Gameplay.Entities._Base;
using Core.Systems.InteractableSystem;
using Pelloran.Ironrut;
using Tarnwick.Data.Behaviours;
using Tarnwick.Data.Characters;
using Tarnwick.Data.Turrets;
using Tarnwick.Data.Vehicles;
using Tarnwick.Data.Vehicles.Armour;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Graphs;
using static Arena;

public sealed class VehicleScenarios
{
    [Fact]
    public void ADriverSpawnedOntoACarDrivesOffUntilThePlayerTakesOver()
    {
        using var game = PlayedGame.StartIn();
        Car car = game.Spawn<Car>(Cars.Hatchback, Middle);
        // Nobody calls Drive here: the citizen is dropped onto the car and has to end up at the
        // wheel alone.
        game.SpawnFromCatalogue(CharactersContent.Citizen, Middle + Vector3.Up * 0.8f);
        game.RunUntil(() => Vector3.Distance(car.Transform.Position, Middle) > 25f, seconds: 12f);

        game.TakeControlOf(car);
        game.Run(0.5f);

        Assert.False(car.Require<CarPathFollower>().IsFollowing);
        // Stopping the path follower is not enough; the throttle the AI last set must not stay on
        // under the player either.
        Assert.Equal(0f, car.Acceleration);
    }

    [Fact]
    public void ACarThatIsNoseToAWallBacksOffAndGetsAway()
    {
        using var game = PlayedGame.StartIn();
        // The wall is right in front of the car and 60 wide, so there is no way forward until it
        // has reversed.
        Wall(0f, 2.8f, width: 60f);
        Car car = game.Crewed<Car>(Cars.Taxi, Middle);

        game.RunUntil(() => car.Require<CarPathFollower>().IsReversing, seconds: 10f);
        game.RunUntil(() => Vector3.Distance(car.Transform.Position, Middle) > 20f, seconds: 30f);
    }

    [Fact]
    public void ABurglarTakesTheEmptyCarAndNeitherTheOneWithADriverNorAChair()
    {
        using var game = PlayedGame.StartIn();
        Car taken = game.Crewed<Car>(Cars.Taxi, At(5f, 0f));
        // The taxi keeps its driver but stays parked, so it remains the nearer car, 5 away against
        // 14 for the van. The chair at 6 is nearer than the van as well, so taking the closest
        // seat would fail.
        taken.DeactivateAI();
        game.Spawn<Seat>(RocketChair.Entry, At(0f, 6f));
        Car empty = game.Spawn<Car>(Cars.Van, At(-14f, 0f));
        Humanoid burglar = game.LetLoose(CharactersContent.Burglar, Middle);

        game.RunUntil(() => burglar.IsDriving, seconds: 8f);
        Assert.Same(empty, burglar.DrivingVehicle);
        // Van and taxi start 19 apart, so the burglar has to drive off and not just get in.
        game.RunUntil(() => empty.DistanceTo(taken) > 35f, seconds: 25f);
    }

    [Fact]
    public void ACarThatCirclesStaysOnItsRing()
    {
        using var game = PlayedGame.StartIn();
        Car car = game.Crewed<Car>(Cars.Sports, Middle);
        car.InjectAIBehaviour(new Graph(_ => new CarCircleAround
        {
            _car = car,
            _carPathFollower = car.Require<CarPathFollower>(),
            _circleAutoCenterIsEnabled = true,
            _circleRadius = 13f,
            _circleLengthPerVertex = 12f,
        }));
        // Four seconds are left for the car to get from the middle out to its ring; measured from
        // the start, it would be below the nearest distance allowed.
        game.Run(4f);

        // The band of 7 to 18 leaves room around the radius of 13. At least 270 degrees in 12
        // seconds means the car keeps moving round and does not just stand at the right distance.
        Assert.InRange(DegreesRound(game, car, Middle, seconds: 12f, nearest: 7f, furthest: 18f), 270f, 720f);
    }

    [Fact]
    public void ABikeIsRiddenAboutWithoutAFall()
    {
        using var game = PlayedGame.StartIn();
        Bike bike = game.Crewed<Bike>(Motorbikes.Scrambler, Middle);

        game.Run(20f);

        Assert.True(bike is { HasDriver: true, IsCrashed: false });
        Assert.InRange(Vector3.Distance(bike.Transform.Position, Middle), 15f, 200f);
    }

    [Scenario("ai-tank")]
    public void ATankClosesInAndShellsUntilThePlayerTakesOver()
    {
        using var game = PlayedGame.StartIn();
        Car car = game.Spawn<Car>(Cars.Van, At(64f, -10f));
        Tank tank = game.Crewed<Tank>(ArmourContent.BattleTank, Middle);

        game.RunUntil(() => car.IsExploded, seconds: 20f);
        game.Snap("shelling", tank, new Vector3(-13f, 3f, 4f), height: 2.5f);

        // With its gun out of action, the next target lasts long enough to be closed in on.
        Turret decoy = game.Spawn<Turret>(TurretsContent.GunTurret, tank.Transform.Position + Vector3.Left * 62f);
        // The decoy is only there to be approached, so its own graph is stopped and it does not
        // shoot back.
        decoy.Require<GraphOwner>().Stop();
        tank.GetInChildren<Cannon_Fire_Unit>()!.DestroyComponent();
        game.RunUntil(() => tank.DistanceTo(decoy) < 36f, seconds: 25f);
        // Once the target is gone, the tank has to go back to following a path, which gives the
        // takeover below something to interrupt.
        decoy.DestroySelf();

        TankPathFollower follower = tank.Require<TankPathFollower>();
        game.RunUntil(() => follower.IsFollowing, seconds: 20f);
        game.TakeControlOf(tank);
        game.Run(4f);
        Assert.False(follower.IsFollowing);
        // After 4 seconds without any input from the player, the tank has to have come practically
        // to rest.
        Assert.InRange(tank.Require<Body>().Velocity.Length(), 0f, 0.5f);
    }

    [Fact]
    public void ACannonLobsShellsOnItsTargetAndThenCeasesFire()
    {
        using var game = PlayedGame.StartIn();
        Humanoid victim = game.Dummy(At(-30f, -20f));
        Cannon cannon = game.Crewed<Cannon>(ArmourContent.FieldCannon, Middle);
        game.RunUntil(() => victim.IsRagdollDead, seconds: 15f);
        game.Run(1f);

        int shots = 0;
        // The counter is attached only after the victim is dead and one more second has passed, so
        // earlier shells are left out.
        cannon.GetRangeWeapons().Single().Shoted += _ => shots++;
        game.Run(4f);
        Assert.Equal(0, shots);
        // Silence counts only if the cannon could still fire, so crew and gun have to be intact.
        Assert.True(cannon is { HasDriver: true, IsExploded: false });

        game.Dummy(At(-30f, -10f));
        game.RunUntil(() => shots > 0, seconds: 8f);
        cannon.HealthContainer!.EndHealth();
        // The count starts again after the cannon is destroyed, since the same handler has already
        // counted the shots at the second dummy.
        shots = 0;
        game.Run(4f);
        Assert.Equal(0, shots);
    }

    [Scenario("ai-gunship")]
    public void AGunshipClimbsCirclesAndAttacks()
    {
        using var game = PlayedGame.StartIn();
        Humanoid victim = game.Dummy(At(20f, -30f));
        Helicopter gunship = game.Crewed<Helicopter>(FlyingContent.Gunship, Middle);
        List<IShootable> guns = gunship._shootables!;
        // The guns are taken away while the circling is measured; otherwise the victim could die
        // and leave nothing to circle. They are put back below for the attack itself.
        gunship._shootables = [];
        game.RunUntil(() => gunship.AttackTargetFrame is not null, seconds: 15f);
        Assert.InRange(DegreesRound(game, gunship, victim.Transform.Position, seconds: 9f, nearest: 25f, furthest: 50f), 90f, 360f);

        gunship._shootables = guns;
        game.RunUntil(() => victim.Health() < 100 || victim.IsRagdollDead, seconds: 15f);
        game.Snap("attack", gunship, new Vector3(12f, 4f, -14f));

        game.TakeControlOf(gunship);
        // No time is played after the takeover, so the path has to be dropped at once and not on a
        // later frame.
        Assert.False(gunship.Require<HelicopterPathFollower>().IsFollowing);
    }

    [Theory]
    [InlineData("Plane", 0f, 0f)]
    [InlineData("Town", 0f, 0f)]
    [InlineData("Airfield", -40f, -330f)]
    public void NothingStandsWhereHelicoptersCruise(string location, float x, float z)
    {
        using var game = PlayedGame.StartIn(location);
        Vector3 middle = new(x, Autopilot.HoverHeight + Autopilot.HoverBand / 2f, z);
        // The second vector holds half sizes: the box covers 150 to each side and the whole hover
        // band, plus 3 above and below it.
        Assert.Empty(Overlap.Box(middle, new Vector3(150f, Autopilot.HoverBand / 2f + 3f, 150f), Quaternion.Identity));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnAeroplaneTakesOffAndCruises(bool isJet)
    {
        using var game = PlayedGame.StartIn("Airfield");
        Aircraft plane = game.Crewed<Aircraft>(isJet ? FlyingContent.Jet : FlyingContent.Plane, new Vector3(0f, 0f, -400f));
        game.RunUntil(() => plane.Transform.Position.Y > 100f, seconds: 30f);

        // Fifteen looks 3 seconds apart watch 45 seconds of flight, so a dive or an endless climb
        // between take-off and the end is caught.
        for (int look = 0; look < 15; look++)
        {
            game.Run(3f);
            Assert.InRange(plane.Transform.Position.Y, 50f, 500f);
        }

        Assert.False(plane.IsExploded);
        Assert.InRange(plane.Transform.Position.Horizontal.Length(), 0f, 750f);
    }

    /// <summary>How far round a centre the vehicle gets, keeping within a band of distances from it.</summary>
    private static float DegreesRound(PlayedGame game, Vehicle vehicle, Vector3 centre, float seconds, float nearest, float furthest)
    {
        float degrees = 0f;
        for (float end = Clock.Time + seconds; Clock.Time < end;)
        {
            float bearing = (vehicle.Transform.Position - centre).Yaw;
            game.Run(0.5f);
            Vector3 offset = (vehicle.Transform.Position - centre).Horizontal;
            Assert.InRange(offset.Length(), nearest, furthest);
            // Signed turns of half a second each are added up, so more than a full lap counts as
            // more than 360 and turning back takes away. Going from 350 to 10 degrees adds 20.
            // This holds as long as the vehicle turns less than 180 degrees in one step.
            degrees += Maths.DeltaAngle(bearing, offset.Yaw);
        }

        return degrees;
    }
}
