using Tarnwick.Toolkit.Paths;

/// <summary>Takes a body along a route by steering its movement. Times are those of the game's clock.</summary>
public interface IPathFollower
{
    /// <summary>What is measured against the way-points.</summary>
    Transform BodyTransform { get; }

    /// <summary>The route last handed to <see cref="SetPath"/>, even a failed one.</summary>
    Route? Path { get; }

    float PathSetTime { get; }

    bool PathSeekIsProcessing { get; }

    float PathSeekBeganTime { get; }

    float PathSeekEndedTime { get; }

    bool IsFollowing { get; }

    bool IsNotFollowingOrSeekingPath => !IsFollowing && !PathSeekIsProcessing;

    void StopFollowingAndSeeking();

    /// <summary>Walks the route, unless it has failed or its end is already in reach.</summary>
    void SetPath(Route path);

    /// <summary>The route that is being walked holds until the answer replaces it.</summary>
    void SeekAndThenSetPath(Route request);
}
