/*
 * Builds small worlds of walls, stairs, ramps and crates on a floor and checks the routes a
 * RouteSeeker finds through them. Most tests go through Find, which seeks, runs the engine and
 * returns the answered route; AssertArrives adds that the route reaches its goal with a clear line
 * along every leg. Lengths are compared with ranges worked out from the geometry, so moving a
 * block means working out its range again. The engine starts before the seeker's object is made,
 * and the constructor then lays the floor.
 */
namespace Tarnwick.Toolkit.Tests.Paths;

using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Paths;

public sealed class RouteTests : IDisposable
{
    private static readonly Vector3 South = new(0f, 0f, -5f);
    private static readonly Vector3 North = new(0f, 0f, 5f);

    private readonly TestEngine _engine = TestEngine.Start();
    private readonly RouteSeeker _seeker = new SceneObject("Walker").Add(new RouteSeeker());

    public RouteTests() => Blocks.Floor();

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void ARouteGoesRoundAWallBuiltAMomentAgoAndRoundWhatIsThenAddedToIt()
    {
        // Two points are just start and end, so on the empty floor the route is one straight leg.
        Assert.Equal(2, Find(Route.To(South, North)).Points.Count);

        Wall(fromX: -12f, toX: 6f);
        Route route = AssertArrives(South, North);
        // The near end of the wall is at x = 6, so the shortest way is 2 * sqrt(6² + 5²) = 15.62
        // m. Round the end at x = -12 it would be 26 m.
        Assert.InRange(Length(route), 15.6f, 18f);

        // Joins the first wall at x = 6 and shuts the short way. Now the end at x = -12 is
        // nearest, at 2 * sqrt(12² + 5²) = 26 m, while the end at x = 30 would cost about 61 m.
        Wall(fromX: 6f, toX: 30f);
        Assert.InRange(Length(AssertArrives(South, North)), 26f, 30f);
    }

    /// <summary>
    /// The doorway is 1.3 m wide, from x = 3.1 to 4.4. The start is 0.25 m from the wall's face,
    /// which lies at z = -0.1. Along the wall and then across to the goal is about 3.1 + 5.9 = 9 m.
    /// </summary>
    [Fact]
    public void ARouteFindsADoorwayAlsoFromAgainstTheWall()
    {
        Wall(fromX: -100f, toX: 3.1f);
        Wall(fromX: 4.4f, toX: 100f);
        Assert.InRange(Length(AssertArrives(new Vector3(0f, 0f, -0.35f), North)), 8f, 12f);
    }

    /// <summary>
    /// The block covers x and z from -2 to 2 and is 0.7 m high. Straight across it is 7.25 m, below
    /// the range, while round two of its corners is about 9.6 m. The length has to tell them apart,
    /// because the line casts in AssertArrives pass 1.5 m up, above the block.
    /// </summary>
    [Fact]
    public void ARouteGoesRoundALowWallAlsoFromAgainstIt()
    {
        Blocks.Box(new Vector3(0f, 0.35f, 0f), new Vector3(4f, 0.7f, 4f));
        Assert.InRange(Length(AssertArrives(new Vector3(0f, 0f, -2.25f), North)), 8f, 12f);
    }

    /// <summary>
    /// Start and goal share the same x and z, 3 m apart in height, so a search that looked only at
    /// the ground plan would think it had arrived. The rows vary the rise (3 / 15 = 0.2 m or 3 / 12
    /// = 0.25 m), the tread, the width and the turn of the whole building.
    /// </summary>
    [Theory]
    [InlineData(15, 0.4f, 3f, 0f)]
    [InlineData(12, 0.25f, 3f, 0f)]
    [InlineData(15, 0.4f, 1f, 5f)]
    public void ARouteTakesTheStairsUpToAPlatformAboveTheStart(int steps, float tread, float width, float yaw)
    {
        var turn = Quaternion.FromAngles(0f, yaw, 0f);
        Blocks.Box(new Vector3(0f, 2.9f, 0f), new Vector3(6f, 0.2f, 6f)).Transform.Rotation = turn;
        for (int step = 1; step <= steps; step++)
        {
            float height = 3f * step / steps;
            // Counts outwards from the platform's edge at x = 3: the last step touches it, and
            // with 15 treads of 0.4 m the first is centred at 3 + 14.5 * 0.4 = 8.8. The turn is
            // applied to the position as well as to the block, so that stairs and platform stay
            // joined.
            Vector3 middle = turn * new Vector3(3f + (steps - step + 0.5f) * tread, height / 2f, 0f);
            Blocks.Box(middle, new Vector3(tread, height, width)).Transform.Rotation = turn;
        }

        AssertArrives(Vector3.Zero, new Vector3(0f, 3f, 0f));
    }

    /// <summary>
    /// The ramp climbs at 45 degrees to meet the deck's edge at z = 1.5, and the deck's top is at 3
    /// m. Both starts are level with the ramp's side, from where the ground beneath the deck is
    /// nearer than the ramp's foot. Ending under the goal would miss it by 3 m and fail
    /// AssertArrives.
    /// </summary>
    [Theory]
    [InlineData(9f)]
    [InlineData(-9f)]
    public void ARouteToADeckTakesItsRampAndDoesNotCreepUnderIt(float fromX)
    {
        Blocks.Box(new Vector3(0f, 1.4f, 0f), new Vector3(3f, 0.2f, 4.3f)).Transform.Rotation = Quaternion.FromAngles(-45f, 0f, 0f);
        Blocks.Box(new Vector3(0f, 2.9f, 4.5f), new Vector3(9f, 0.2f, 6f));
        AssertArrives(new Vector3(fromX, 0f, 0f), new Vector3(0f, 3f, 4f));
    }

    [Fact]
    public void ALooseBodyBlocksOnlyAsAnObstacleAndAGoalOutOfReachIsApproached()
    {
        SceneObject crate = Blocks.Crate(new Vector3(0f, 1.5f, 0f), size: 3f);
        // Without a RouteObstacle the crate does not count, and the route runs straight through
        // it.
        Assert.Equal(2, Find(Route.To(South, North)).Points.Count);
        crate.Add(new RouteObstacle());
        AssertArrives(South, North);

        Route toRoof = Find(Route.To(South, new Vector3(0f, 3f, 0f)));
        Assert.False(toRoof.HasFailed);
        // The crate's sides are 1.5 m from the origin, so the route ends on the ground 0.2 to 1 m
        // away from it.
        Assert.InRange(toRoof.Points[^1].Length(), 1.7f, 2.5f);

    }

    /// <summary>
    /// The small crates make steps of 0.4 m up to the 0.8 m one. AssertArrives casts its lines
    /// above them all, so only a length over the straight 10 m shows that the route went round.
    /// </summary>
    [Fact]
    public void ARouteGoesRoundALooseThingThatRisesInSteps()
    {
        Blocks.Crate(new Vector3(0f, 0.4f, 0f), size: 0.8f).Add(new RouteObstacle());
        Blocks.Crate(new Vector3(0f, 0.2f, -0.6f), size: 0.4f).Add(new RouteObstacle());
        Blocks.Crate(new Vector3(0f, 0.2f, 0.6f), size: 0.4f).Add(new RouteObstacle());
        Assert.InRange(Length(AssertArrives(South, North)), 10.05f, 12f);
    }

    [Fact]
    public void ARouteGoesRoundAFallenMonsterAndOverItInAGap()
    {
        SceneObject monster = Blocks.Crate(new Vector3(0f, 1.5f, 0f), size: 3f);
        monster.Layer = Layers.Ragdoll;
        monster.Add(new RouteObstacle());
        AssertArrives(South, North);

        // Leaves a gap of 2.8 m, which the 3 m crate fills completely. The way round the walls'
        // far ends would be over 200 m.
        Wall(fromX: -100f, toX: -1.4f);
        Wall(fromX: 1.4f, toX: 100f);
        // Uses Find and not AssertArrives, since the line casts would hit the very crate that this
        // route crosses.
        Route over = Find(Route.To(South, North));
        Assert.Equal(North, over.Points[^1]);
        Assert.InRange(Length(over), 10f, 12f);
    }

    /// <summary>
    /// Lengths are given in thousandths of a metre. The threat is 2 m behind South, so running
    /// directly away from it leads into the wall 5 m ahead, and the route has to turn along it to
    /// gain its 20 m.
    /// </summary>
    [Fact]
    public void FleeingAndWanderingCoverTheirLengthOnOpenGround()
    {
        Wall(fromX: -100f, toX: 100f);
        Vector3 threat = South - Vector3.UnitZ * 2f;
        Assert.True(Vector3.Distance(Find(Route.Fleeing(South, threat, 20_000)).Points[^1], threat) > 18f);

        for (int i = 0; i < 10; i++)
        {
            Route wander = Find(Route.Wandering(South, 10_000, 5_000));
            // The length is 10 m plus at most the spread of 5 m, with 0.01 m for rounding.
            Assert.InRange(Length(wander), 9.99f, 15.01f);
            Assert.True(wander.Points[^1].Z < 0f);
        }
    }

    [Fact]
    public void WhoeverStraysOntoASlopeThatIsTooSteepLeavesItAgainAndNobodyElseGoesUp()
    {
        // The ramp rises at 12 degrees, so a limit of 8 makes it too steep to walk up.
        _seeker.MaxSlope = 8f;
        Ramp();
        Vector3 slope = new(0f, 1.5f, 25f);
        Assert.InRange(Length(Find(Route.Wandering(slope, Vector3.Back, length: 30_000, spread: 0))), 29f, 31f);
        Assert.InRange(Find(Route.Wandering(South, Vector3.Forward, length: 30_000, spread: 0)).Points[^1].Y, -0.1f, 0.3f);
    }

    [Fact]
    public void ARouteToASpotUnderARampEndsOnTopOfIt()
    {
        Ramp();
        // At z = 23.5 the ramp's top is 3.5 * tan(12°) + 0.1 = about 0.85 m up, so a goal given at
        // height 0 must be lifted onto it.
        Assert.InRange(Find(Route.To(South, new Vector3(0f, 0f, 23.5f))).Points[^1].Y, 0.7f, 1f);
    }

    /// <summary>
    /// The first request fails through Cancel and the second because the third replaces it, both
    /// before a frame has run. The third is answered only by the frames that follow, and a route to
    /// its own start succeeds with at least one point.
    /// </summary>
    [Fact]
    public void EveryRequestIsAnsweredOnceAndACancelledOneAtOnce()
    {
        var failures = new List<bool>();
        _seeker.Seek(Route.To(South, North), route => failures.Add(route.HasFailed));
        _seeker.Cancel();
        _seeker.Seek(Route.To(South, North), route => failures.Add(route.HasFailed));
        _seeker.Seek(Route.To(South, South), route => failures.Add(route.HasFailed || route.Points.Count == 0));
        Assert.Equal([true, true], failures);

        _engine.RunFrames(2);
        Assert.Equal([true, true, false], failures);
        Assert.True(Find(Route.To(new Vector3(500f, 0f, 0f), North)).HasFailed);
    }

    /// <summary>
    /// Stands on the ground along z = 0, between South and North, 3 m high and 0.2 m thick.
    /// </summary>
    private static void Wall(float fromX, float toX) =>
        Blocks.Box(new Vector3((fromX + toX) / 2f, 1.5f, 0f), new Vector3(toX - fromX, 3f, 0.2f));

    /// <summary>It leaves the ground at z = 20, and is 2 m high at its far end.</summary>
    private static void Ramp() =>
        Blocks.Box(new Vector3(0f, 0f, 20f), new Vector3(20f, 0.2f, 20f)).Transform.Rotation = Quaternion.FromAngles(-12f, 0f, 0f);

    private static float Length(Route route) => route.Points.Zip(route.Points.Skip(1), Vector3.Distance).Sum();

    /// <summary>
    /// The seeker writes its result into the route it was given, so the same object is returned. A
    /// failed route counts as answered too; callers that care check HasFailed or the last point.
    /// </summary>
    private Route Find(Route route)
    {
        bool isAnswered = false;
        _seeker.Seek(route, _ => isAnswered = true);
        _engine.RunFrames();
        Assert.True(isAnswered);
        return route;
    }

    private Route AssertArrives(Vector3 from, Vector3 to)
    {
        Route route = Find(Route.To(from, to));
        string corners = string.Join(" ", route.Points);
        Assert.True(Vector3.Distance(route.Points[^1], to) < 0.01f, $"It stops short: {corners}");
        // The cast runs 1.5 m above each leg, at half the height of the 3 m walls, so a leg that
        // cuts through one is caught. Things lower than that are not seen.
        foreach ((Vector3 start, Vector3 end) in route.Points.Zip(route.Points.Skip(1)))
            Assert.False(Cast.Line(start + Vector3.UnitY * 1.5f, end + Vector3.UnitY * 1.5f, out _), $"It is blocked: {corners}");

        return route;
    }
}
