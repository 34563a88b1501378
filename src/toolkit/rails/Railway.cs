namespace Tarnwick.Toolkit.Rails;

/// <summary>A level, closed line of track. A place on it is the distance along it from its first point.</summary>
public sealed class Railway : Component
{
    private static readonly List<Railway> Running = [];

    private Vector3[] _corners = [];
    private float[] _places = [];

    static Railway() => Runtime.OnReset(Running.Clear);

    /// <summary>The middle of the track, at the height of the ground. The last point leads back to the first.</summary>
    public Vector3[] Points { get; set; } = [];

    public float Length => _places[^1];

    /// <summary>The first railway that passes within that distance of a point.</summary>
    public static Railway? Near(Vector3 point, float distance, out float place)
    {
        foreach (Railway railway in Running)
        {
            place = railway.PlaceNearest(point);
            if (Vector3.Distance(railway.PointAt(place), point) <= distance)
                return railway;
        }

        place = 0f;
        return null;
    }

    public Vector3 PointAt(float place)
    {
        place = Maths.Repeat(place, Length);
        int found = Array.BinarySearch(_places, place);
        int stretch = Math.Min(found >= 0 ? found : ~found - 1, _corners.Length - 2);
        return Maths.Lerp(_corners[stretch], _corners[stretch + 1], Maths.InverseLerp(_places[stretch], _places[stretch + 1], place));
    }

    public float PlaceNearest(Vector3 point)
    {
        (float nearest, float least) = (0f, float.PositiveInfinity);
        for (int i = 0; i < _corners.Length - 1; i++)
        {
            Vector3 way = (_corners[i + 1] - _corners[i]).Normalized;
            float along = Maths.Clamp(Vector3.Dot(point - _corners[i], way), 0f, _places[i + 1] - _places[i]);
            float distance = Vector3.DistanceSquared(_corners[i] + way * along, point);
            if (distance < least)
                (nearest, least) = (_places[i] + along, distance);
        }

        return nearest;
    }

    protected override void WhenEnabled()
    {
        _corners = [.. Points.Append(Points[0]).Select(Transform.PointToWorld)];
        _places = new float[_corners.Length];
        for (int i = 1; i < _corners.Length; i++)
            _places[i] = _places[i - 1] + Vector3.Distance(_corners[i - 1], _corners[i]);

        Running.Add(this);
    }

    protected override void WhenDisabled() => Running.Remove(this);
}
