namespace Tarnwick.Toolkit.Paths;

/// <summary>
/// While enabled, makes routes go round the loose body on its object; over a fallen being where the way round is long. Scenery and
/// frozen things need none.
/// </summary>
public sealed class RouteObstacle : Component;
