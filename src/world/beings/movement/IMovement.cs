/// <summary>How controllers and path followers steer a body without knowing whether it walks, flies or crawls.</summary>
public interface IMovement
{
    /// <summary>Placed by whoever steers: ahead of the camera, or on the next point of a path.</summary>
    Transform MoveTarget { get; }

    /// <param name="input">X turns or sidesteps, Y goes forward.</param>
    void Move(Vector2 input);

    void Stop(bool immediate);

    void Jump();
}
