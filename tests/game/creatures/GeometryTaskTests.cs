/*
 * Runs graph task nodes inside a GraphOwner on a live engine. Nodes hand values on through shared
 * Variable objects, which the first test also reads once frames have run. InOrder runs its nodes
 * one after another, so a node sees what earlier ones wrote, and a failed check keeps the later
 * ones from running.
 */
namespace Tarnwick.Gameplay.Tests;

using Tarnwick.Engine.Physics;
using Tarnwick.Testing;
using Tarnwick.Toolkit.Graphs;

public sealed class GeometryTaskTests
{
    [Fact]
    public void CirclesTurnTheWayTheyAreToldAndCoincidingPointsGiveForward()
    {
        using var engine = TestEngine.Start();
        Variable<Vector3>[] results = [new(), new(), new(), new()];
        // This point is straight above the origin, so once height is dropped no direction is left.
        // Both tasks that use it must then fall back to Forward, since a zero offset cannot be
        // normalised.
        Vector3 above = Vector3.Up * 7f;
        GraphNode tasks = Nodes.InOrder(
            Corner(clockwise: false, results[0]),
            Corner(clockwise: true, results[1]),
            new CircleFindClosestPosition { _position = above, _radius = 3f, _closestPosition = results[2] },
            new SetDirectionFromAToB { _b = above, _zeroYIsEnabled = true, _direction = results[3] });

        new SceneObject("Walker").Add(new GraphOwner { Graph = new Graph(_ => tasks), PlaysWhenEnabled = true });
        engine.RunFrames(2);

        Vector3[] expected = [Vector3.Right * 10f, Vector3.Left * 10f, Vector3.Forward * 3f, Vector3.Forward];
        Assert.Equal(expected, results.Select(result => result.Value), (a, b) => Vector3.Distance(a, b) < 0.001f);
    }

    [Fact]
    public void AGraphLeadsAMovingBodyAndWaitsItsTimeBeforeItTurnsToIt()
    {
        using var engine = TestEngine.Start();
        Body runner = new SceneObject("Runner").Add(new Body { UsesGravity = false, Velocity = new Vector3(-1f, 2f, -1f) });
        var gunner = new SceneObject("Gunner");
        gunner.Transform.Angles = Vector3.Up * 170f;
        (Variable<Vector3> velocity, Variable<Vector3> lead, Variable<Vector3> facing) = (new(), new(), new());
        (Variable<float> turn, Variable<float> now, Variable<float> due) = (new(), new(), new());
        bool hasTurned = false;
        // Three seconds at (-1, 2, -1) take the point (0, 1, 0) to (-3, 7, -3), which has height 7
        // and yaw -135. From the gunner's yaw of 170 the shortest turn is 55, inside the 54 to 56
        // check. The race ends with the two-second wait, as its other branch runs forever to keep
        // the time fresh.
        GraphNode tasks = Nodes.InOrder(
            new RigidbodyGetVelocity { _rigidbody = runner, _velocity = velocity },
            new VelocityMakePredictedPosition { _position = Vector3.Up, _velocity = velocity, _deltaTime = 3f, _result = lead },
            new CheckVerticalDistance { _a = lead, _distance = 7f, _compareMethod = CompareMethod.Equal },
            new TransformGetDirection { _transform = gunner.Transform, _direction = facing },
            new AngleSetYawDelta { _a = facing, _b = lead, _angle = turn },
            new AngleCheck { _angle = turn, _min = 54f, _max = 56f },
            new TimeSetWithOffset { _time = now, _timeOffset = 2f, _timeWithOffset = due },
            Nodes.Race(Nodes.Forever(new TimeSet { _time = now }), Nodes.Until(new TimeCheck { _time = now, _targetTime = due })),
            Nodes.Do(() => hasTurned = true));

        gunner.Add(new GraphOwner { Graph = new Graph(_ => tasks), PlaysWhenEnabled = true });
        engine.Run(1.9f);
        Assert.False(hasTurned);
        engine.Run(0.2f);
        Assert.True(hasTurned);
    }

    /// <summary>
    /// With four vertices one step is a quarter turn: (0, 0, 10) leads to (10, 0, 0) when clockwise
    /// is false and to (-10, 0, 0) when it is true.
    /// </summary>
    private static PickCircleTravelPosition Corner(bool clockwise, Variable<Vector3> result) => new()
    {
        _position = Vector3.Forward * 10f,
        _circleRadius = 10f,
        _circleVertexCount = 4,
        _circleIsClockwise = clockwise,
        _travelPosition = result,
    };
}
