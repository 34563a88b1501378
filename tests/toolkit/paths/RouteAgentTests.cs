/*
 * Sends a RouteAgent round a box that stands between it and its goal, and checks where it goes,
 * halts and finds walkable ground. xUnit makes a new instance for every test, so engine, agent and
 * box are fresh each time. The engine field has to stay above the agent, because initialisers run
 * in order and the agent's object is made in the running engine.
 */
namespace Tarnwick.Toolkit.Tests.Paths;

using Tarnwick.Toolkit.Paths;

public sealed class RouteAgentTests : IDisposable
{
    private static readonly Vector3 Goal = new(0f, 0f, 10f);

    private readonly TestEngine _engine = TestEngine.Start();
    private readonly RouteAgent _agent = new SceneObject("Agent").Add(new RouteAgent { Speed = 10f, Acceleration = 40f });

    public RouteAgentTests()
    {
        Blocks.Floor();
        // Spans x -4 to 4 and z 4 to 6, across the straight line to the goal, so a way round it
        // has to pass x = 4 or x = -4.
        Blocks.Box(new Vector3(0f, 1.5f, 5f), new Vector3(8f, 3f, 2f));
    }

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void ItCarriesItsObjectRoundAWallAndStopsShortAsAsked()
    {
        _agent.StoppingDistance = 2f;
        _agent.GoTo(Goal);
        float widest = 0f;
        for (int frame = 0; frame < 180; frame++)
        {
            _engine.RunFrames(1);
            widest = MathF.Max(widest, MathF.Abs(_agent.Transform.Position.X));
        }

        Assert.True(widest > 4f);
        Assert.Equal(2f, Vector3.Distance(_agent.Transform.Position, Goal), 0.05f);
        Assert.Equal(Vector3.Zero, _agent.Velocity);
    }

    [Fact]
    public void ItCanLeadWithoutMovingItsObjectAndBeHeld()
    {
        _agent.MovesObject = false;
        _agent.GoTo(Goal);
        _engine.RunFrames(20);
        _agent.IsStopped = true;
        Vector3 held = _agent.NextPosition;
        _engine.RunFrames(20);

        Assert.Equal(Vector3.Zero, _agent.Transform.Position);
        Assert.True(held.Length() > 1f);
        Assert.Equal(held, _agent.NextPosition);
    }

    [Fact]
    public void TheNearestWalkablePointIsOutsideTheWallAndNoneIsOffTheMap()
    {
        // The box's faces are 1 m from z = 5, so 1.25 demands at least 0.25 m of clearance.
        Assert.InRange(MathF.Abs(_agent.NearestWalkable(new Vector3(0f, 0f, 5f), 10f)!.Value.Z - 5f), 1.25f, 2f);
        Assert.Null(_agent.NearestWalkable(new Vector3(150f, 0f, 0f), 10f));
    }
}
