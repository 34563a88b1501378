namespace Tarnwick.Toolkit.Cameras;

/// <summary>A point that trails behind another, the same way at any frame rate.</summary>
internal struct Lag
{
    private Vector3 _point;
    private int? _lastFrame;

    /// <summary>How much of a gap closes in a frame, when about two thirds of it close in <paramref name="time"/>.</summary>
    public static float Share(float time, float deltaTime) => time <= 0f ? 1f : Maths.EasedShare(1f / time, deltaTime);

    public void Restart() => _lastFrame = null;

    public Vector3 Follow(Vector3 target, float time, float deltaTime)
    {
        // A camera that was not live a frame ago has nothing to trail from.
        _point = _lastFrame >= Clock.Frame - 1 ? Maths.Lerp(_point, target, Share(time, deltaTime)) : target;
        _lastFrame = Clock.Frame;
        return _point;
    }
}
