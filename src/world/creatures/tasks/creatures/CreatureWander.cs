/*
 * Switches between travelling and waiting, and draws what comes next only when the present one is
 * over. A journey is over when the follower is idle, a rest when its end time has come. The task
 * never ends itself, and stopping it also halts the follower.
 */
using Tarnwick.Toolkit.Graphs;

/// <summary>What a wandering creature is doing.</summary>
public enum CreatureWanderActionType { Travel, Wait }

/// <summary>Strolls from one random spot to the next, with a rest now and then, until it is interrupted.</summary>
public sealed class CreatureWander : GraphAction
{
    internal Variable<CreaturePathFollower> _pathFollower = new();
    internal Variable<float> _travelProbability = new();
    internal Variable<float> _travelMinPathLength = new();
    internal Variable<float> _travelMaxPathLength = new();

    /// <summary>If given, every stroll leads here.</summary>
    internal Variable<Transform?> _travelForceDestinationTransform = new();
    internal Variable<float> _movementNormalizedSpeedMin = new();
    internal Variable<float> _movementNormalizedSpeedMax = new();
    internal Variable<float> _waitMinDuration = new();
    internal Variable<float> _waitMaxDuration = new();

    private CreatureWanderActionType _actionType;
    private float _waitEndTime;

    private CreaturePathFollower Follower => _pathFollower.Value;

    /// <summary>
    /// Once the transform is gone this gives null, and the creature goes back to random strolls and
    /// rests.
    /// </summary>
    private Transform? Destination => _travelForceDestinationTransform.Value.IfAlive();

    /// <summary>
    /// A run begins with a journey, whatever the travel probability is.
    /// </summary>
    protected override void WhenStarted() => Travel();

    protected override void EachUpdate()
    {
        bool isOver = _actionType == CreatureWanderActionType.Travel ? Follower.IsNotFollowingOrSeekingPath : Clock.Time >= _waitEndTime;
        if (!isOver)
            return;

        // With a probability of 0.7, about seven in ten choices are journeys. A given destination
        // rules out resting.
        if (Chance.Value <= _travelProbability.Value || Destination is not null)
            Travel();
        else
            Rest();
    }

    protected override void WhenStopped() => Follower.StopFollowingAndSeeking();

    private void Travel()
    {
        _actionType = CreatureWanderActionType.Travel;
        Follower.FullNormalizedSpeed = Chance.Range(_movementNormalizedSpeedMin.Value, _movementNormalizedSpeedMax.Value);
        // Normalizing keeps only the direction of the draw, so the length comes from the range
        // alone. The flat vector's Y becomes Z in the world.
        Vector2 way = Chance.InUnitCircle.Normalized * Chance.Range(_travelMinPathLength.Value, _travelMaxPathLength.Value);
        // The sum binds tighter than the ?? operator, so the random offset is added only to the
        // body's position and never to a given destination.
        Follower.SeekPathTo(Destination?.Position ?? Follower.BodyTransform.Position + new Vector3(way.X, 0f, way.Y));
    }

    private void Rest()
    {
        _actionType = CreatureWanderActionType.Wait;
        _waitEndTime = Clock.Time + Chance.Range(_waitMinDuration.Value, _waitMaxDuration.Value);
    }
}
