/*
 * Checks how a creature walks along a route and how it asks for a new one. NewFollower joins a
 * follower to a RouteSeeker and to Legs, whose Input holds the last command given. Engine steps
 * have to run before the follower acts on a path or on a changed position.
 */
namespace Tarnwick.Gameplay.Tests;

using CodeBase.Gameplay.Entities.Creature.Base;
using Tarnwick.Toolkit.Paths;

public sealed class PathFollowerTests
{
    /// <summary>
    /// A waypoint 5 away is beyond SlowRange, 4, and gets the full speed of 1. At 4 the expected
    /// speed is 0.2, and at 2 it is 0.6, halfway between the slow and full speeds.
    /// </summary>
    [Theory]
    [InlineData(5f, 1f)]
    [InlineData(4f, 0.2f)]
    [InlineData(2f, 0.6f)]
    public void PassesReachedWaypointsAndSlowsByDistanceToTheNext(float distance, float speed)
    {
        using var engine = TestEngine.Start();
        (CreaturePathFollower follower, Legs legs) = NewFollower();
        var route = Route.To(Vector3.Zero, Vector3.Right * distance);

        // A route begins on the ground, though the body may be in the air.
        route.Points.AddRange(Vector3.Down * 2f, Vector3.Forward, route.End);
        follower.SetPath(route);
        engine.RunSteps();

        // The first point is 2 below the body, beyond ReachRange, but passes because height is not
        // counted. Forward is exactly 1 away and passes too, so the range includes its edge. That
        // leaves index 2, the end.
        Assert.Equal(2, follower.FollowingPathPointIndex);
        Assert.Equal(speed, legs.Input.X, precision: 4);

        follower.BodyTransform.Position = route.End;
        engine.RunSteps();
        Assert.Equal((false, Vector2.Zero), (follower.IsFollowing, legs.Input));
    }

    [Fact]
    public void ASecondRequestStaysOpenThoughItCancelsTheFirstAndAPointInReachAsksForNothing()
    {
        using var engine = TestEngine.Start();
        (CreaturePathFollower follower, _) = NewFollower();
        follower.SeekPathTo(Vector3.Forward);
        Assert.True(follower.IsNotFollowingOrSeekingPath);

        follower.SeekPathTo(Vector3.Forward * 9f);
        follower.SeekPathTo(Vector3.Right * 9f);
        // Cancelling the first request must not clear the state that now belongs to the second.
        Assert.True(follower.PathSeekIsProcessing);

        follower.StopFollowingAndSeeking();
        Assert.True(follower.IsNotFollowingOrSeekingPath);
    }

    private static (CreaturePathFollower, Legs) NewFollower()
    {
        (SceneObject body, Legs legs) = (new SceneObject("Body"), new Legs());
        return (body.Add(new CreaturePathFollower
        {
            Creature = new Creature { Movement = legs },
            BodyTransform = body.Transform,
            PathSeeker = body.Add(new RouteSeeker()),
            ReachRange = 1f,
            SlowRange = 4f,
            FullNormalizedSpeed = 1f,
            SlowNormalizedSpeed = 0.2f,
        }), legs);
    }

    /// <summary>
    /// MoveTarget and Jump throw, so a follower that came to use them would fail these tests.
    /// </summary>
    private sealed class Legs : IMovement
    {
        public Vector2 Input { get; private set; }

        public Transform MoveTarget => throw new NotSupportedException();

        public void Move(Vector2 input) => Input = input;

        public void Stop(bool immediate) => Input = Vector2.Zero;

        public void Jump() => throw new NotSupportedException();
    }
}
