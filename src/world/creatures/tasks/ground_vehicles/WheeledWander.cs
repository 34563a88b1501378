using Tarnwick.Toolkit.Graphs;
using Tarnwick.Toolkit.Paths;

/// <summary>Roams from one random route to the next, and gives up on one that takes too long.</summary>
public abstract class WheeledWander : GraphAction
{
    /// <summary>Degrees. Only the route is known to be clear, and a vehicle that has to turn round for it swings far off it.</summary>
    private const float MaxTurn = 60f;

    /// <summary>In the path finder's units: see <see cref="Route.CostPerMetre"/>.</summary>
    internal Variable<int> _pathGraphLengthMax = new();
    internal Variable<int> _pathGraphLengthSpread = new();
    internal Variable<float> _pathTimeout = new();

    protected abstract WheeledPathFollower Follower { get; }

    protected override void WhenStarted()
    {
        Follower.StopFollowingAndCancelPathRequests();
        SeekNextLeg();
    }

    protected override void EachUpdate()
    {
        if (!Follower.PathSeekIsProcessing && (!Follower.IsFollowing || Clock.Time - Follower.PathSeekEndedTime >= _pathTimeout.Value))
            SeekNextLeg();
    }

    protected override void WhenStopped() => Follower.StopFollowingAndCancelPathRequests();

    private void SeekNextLeg()
    {
        Transform nose = Follower.GetPathBeginTransform();
        Vector3 direction = VectorUtility.MakeDirectionFromYaw(nose.Forward.Yaw + Chance.Range(-MaxTurn, MaxTurn));
        Follower.SeekAndThenSetPath(Route.Wandering(nose.Position, direction, _pathGraphLengthMax.Value, _pathGraphLengthSpread.Value));
    }
}
