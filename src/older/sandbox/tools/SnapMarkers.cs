using Tarnwick.Engine.Rendering;

/// <summary>Shows the older builder's snap points: a dot on each, a larger one on the nearest, and a line to that.</summary>
public sealed class SnapMarkers : Component
{
    private const float Lift = 0.05f;

    /// <summary>Inactive. It is copied for each point.</summary>
    [Authored] internal SceneObject _pointMarker = null!;
    [Authored] internal Transform _selectedSnapPoint = null!;
    [Authored] internal LineVisual _nearestSnapPointRenderer = null!;

    private readonly List<Transform> _createdSnapPoints = [];

    /// <summary>Gives the point that is nearest to the aim.</summary>
    public Transform Show(List<Transform> points, Vector3 aim)
    {
        while (_createdSnapPoints.Count < points.Count)
            _createdSnapPoints.Add(_pointMarker.Instantiate(Transform).Transform);

        Transform nearest = points[0];
        for (int i = 0; i < _createdSnapPoints.Count; i++)
        {
            _createdSnapPoints[i].SceneObject.SetActive(i < points.Count);
            if (i >= points.Count)
                continue;

            _createdSnapPoints[i].Pose = Above(points[i]);
            if (Vector3.Distance(points[i].Position, aim) < Vector3.Distance(nearest.Position, aim))
                nearest = points[i];
        }

        _selectedSnapPoint.Pose = Above(nearest);
        (_nearestSnapPointRenderer.Points[0], _nearestSnapPointRenderer.Points[1]) = (aim, _selectedSnapPoint.Position);
        SceneObject.SetActive(true);
        return nearest;
    }

    public void Hide() => SceneObject.SetActive(false);

    private static Pose Above(Transform point) => new(point.Position + point.Up * Lift, point.Rotation);
}
