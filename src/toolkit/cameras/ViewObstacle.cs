namespace Tarnwick.Toolkit.Cameras;

/// <summary>
/// Makes a large loose thing, such as a vehicle, push cameras in as a wall does. The camera of another such thing passes through it,
/// or the view would jump at every car that is overtaken.
/// </summary>
public sealed class ViewObstacle : Component;
