namespace Tarnwick.Toolkit.Paths;

/// <summary>
/// Travels along a route to a destination. It carries its object, unless told not to: then it only leads, and whoever follows
/// writes <see cref="NextPosition"/> to say where the body really is. Agents do not avoid each other.
/// </summary>
public sealed class RouteAgent : Component
{
    /// <summary>How near counts as being at a corner that a led body was not placed on exactly.</summary>
    private const float CornerReach = 0.05f;

    /// <summary>A route that ends further than this from its destination is tried again from its end.</summary>
    private const float ShortOfGoal = 1f;

    private readonly List<Vector3> _corners = [];
    private RouteSeeker? _seeker;
    private Vector3? _position;
    private float _currentSpeed;
    private bool _goesOn;

    /// <summary>The top speed, in metres a second.</summary>
    public float Speed { get; set; } = 3.5f;

    public float Acceleration { get; set; } = 8f;

    /// <summary>Degrees a second.</summary>
    public float TurnSpeed { get; set; } = 360f;

    public float StoppingDistance { get; set; }

    /// <summary>Half the width of the body.</summary>
    public float Radius { get; set; } = 0.3f;

    public float Height { get; set; } = 1.7f;

    public float StepHeight { get; set; } = 0.45f;

    public bool MovesObject { get; set; } = true;

    public bool TurnsObject { get; set; } = true;

    /// <summary>Holds the agent where it is. The route is kept.</summary>
    public bool IsStopped { get; set; }

    public Vector3? Destination { get; private set; }

    /// <summary>A route has been asked for. It comes before the next frame, and the old one is followed until then.</summary>
    public bool IsPlanning { get; private set; }

    public Vector3 Velocity { get; private set; }

    /// <summary>
    /// What is left of the route, beginning where the agent is: a single point once it has arrived, and none without a route.
    /// </summary>
    public IReadOnlyList<Vector3> Corners => _corners;

    /// <summary>Where the agent is, on the ground. Writing it keeps the route.</summary>
    public Vector3 NextPosition
    {
        get => _position ?? Transform.Position;
        set => Place(value);
    }

    public float RemainingDistance
    {
        get
        {
            float length = 0f;
            for (int i = 1; i < _corners.Count; i++)
                length += Vector3.Distance(_corners[i - 1], _corners[i]);

            return length;
        }
    }

    private Walker Walker => field is { } known && (known.Radius, known.Height, known.StepHeight) == (Radius, Height, StepHeight)
        ? known
        : field = new Walker(Radius, Height, StepHeight);

    public void GoTo(Vector3 destination)
    {
        _seeker ??= SceneObject.Add(new RouteSeeker());
        (_seeker.Radius, _seeker.Height, _seeker.StepHeight) = (Radius, Height, StepHeight);
        _seeker.Seek(Route.To(MovesObject ? Transform.Position : NextPosition, destination), Follow);
        (Destination, IsPlanning) = (destination, true);
    }

    public void ClearRoute()
    {
        _seeker?.Cancel();
        _corners.Clear();
        (Destination, Velocity, _currentSpeed) = (null, Vector3.Zero, 0f);
    }

    /// <summary>Jumps to a point, with its object, and forgets its destination.</summary>
    public void Warp(Vector3 point)
    {
        ClearRoute();
        Place(point);
        Transform.Position = NextPosition;
    }

    /// <returns>The nearest ground within <paramref name="range"/> on which this body has room to stand, or null.</returns>
    public Vector3? NearestWalkable(Vector3 point, float range) => Walker.NearestFooting(point, range);

    protected override void WhenDisabled() => ClearRoute();

    protected override void EachFrame()
    {
        if (MovesObject && _position != Transform.Position)
            SetPosition(Transform.Position);

        float room = IsStopped ? 0f : MathF.Max(RemainingDistance - StoppingDistance, 0f);
        float inTimeToStop = MathF.Sqrt(2f * Acceleration * room);
        _currentSpeed = MathF.Min(_currentSpeed + Acceleration * Clock.DeltaTime, MathF.Min(Speed, inTimeToStop));
        Velocity = Vector3.Zero;
        if (_currentSpeed > 0f && Clock.DeltaTime > 0f)
            Advance(MathF.Min(_currentSpeed * Clock.DeltaTime, room));

        if (_goesOn && _corners.Count == 1 && !IsPlanning && Destination is { } destination)
            GoTo(destination);
    }

    private void Follow(Route route)
    {
        IsPlanning = false;
        if (route.HasFailed)
            return;

        _corners.Clear();
        _corners.AddRange(route.Points);
        _goesOn = Vector3.Distance(route.Points[0], route.Points[^1]) > ShortOfGoal
            && (route.Points[^1] - route.End).XZ.Length() > ShortOfGoal;
    }

    private void Advance(float distance)
    {
        Vector3 from = NextPosition;
        Vector3 position = from;
        while (_corners.Count > 1 && distance > 0f)
        {
            Vector3 leg = (_corners[1] - position) with { Y = 0f };
            float length = leg.Length();
            position = length <= distance ? _corners[1] : position + leg * (distance / length);
            if (length <= distance + CornerReach)
                _corners.RemoveAt(1);

            distance -= length;
        }

        Place(position);
        Velocity = (NextPosition - from) with { Y = 0f } / Clock.DeltaTime;
        if (TurnsObject && Velocity.HasDirection)
            Transform.Rotation = Maths.RotateTowards(Transform.Rotation, Quaternion.Looking(Velocity), TurnSpeed * Clock.DeltaTime);
    }

    private void Place(Vector3 point)
    {
        SetPosition(Walker.GroundBelow(point) ?? point);
        if (MovesObject)
            Transform.Position = NextPosition;
    }

    private void SetPosition(Vector3 point)
    {
        _position = point;
        if (_corners.Count > 0)
            _corners[0] = point;
    }
}
