namespace Tarnwick.Gameplay.Tests;

using Tarnwick.Testing;
using Tarnwick.Toolkit.Graphs;

public sealed class GeometryTaskTests
{
    [Fact]
    public void CirclesTurnTheWayTheyAreToldAndCoincidingPointsGiveForward()
    {
        using var engine = TestEngine.Start();
        Variable<Vector3>[] results = [new(), new(), new(), new()];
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

    private static PickCircleTravelPosition Corner(bool clockwise, Variable<Vector3> result) => new()
    {
        _position = Vector3.Forward * 10f,
        _circleRadius = 10f,
        _circleVertexCount = 4,
        _circleIsClockwise = clockwise,
        _travelPosition = result,
    };
}
