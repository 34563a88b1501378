using Tarnwick.Toolkit.Paths;

/// <summary>The requests that graph tasks make of a follower.</summary>
public static class PathRequests
{
    public static void SeekPathTo(this IPathFollower follower, Vector3 destination) =>
        follower.SeekAndThenSetPath(Route.To(follower.BodyTransform.Position, destination));

    /// <summary>
    /// Whether the follower, with no request open, holds a route that was asked for to somewhere this far from the point.
    /// </summary>
    public static bool PathMisses(this IPathFollower follower, Vector3 point, float distance) =>
        follower is { PathSeekIsProcessing: false, Path: { Kind: RouteKind.ToPoint } path }
        && Vector3.Distance(path.End, point) >= distance;
}
