/*
 * Draws a marker on each snap point, a separate one on the chosen point, and a line from the aimed
 * spot to it. Show is given the whole state each time and reuses the markers it made before; Hide
 * is the same call with nothing to show.
 */
namespace CodeBase.Gameplay.Crafts;

using Tarnwick.Engine.Rendering;

/// <summary>Shows where a part can be snapped on, and which of those places the ghost has taken.</summary>
public sealed class SnapPointMarkers : Component
{
    private const float Lift = 0.05f;

    [Authored] internal SceneObject _marker = null!;
    [Authored] internal SceneObject _selectedSnapPoint = null!;
    [Authored] internal LineVisual _nearestSnapPointRenderer = null!;

    private readonly List<SceneObject> _createdSnapPoints = [];

    public int ShownCount { get; private set; }

    public void Show(IReadOnlyList<Transform> points, Transform? chosen, Vector3 aimedAt)
    {
        // The pool only grows: after 5 points, a call with 2 makes no marker and the loop below
        // hides the other 3.
        while (_createdSnapPoints.Count < points.Count)
            _createdSnapPoints.Add(_marker.Instantiate(Transform));

        ShownCount = points.Count;
        for (int i = 0; i < _createdSnapPoints.Count; i++)
            Put(_createdSnapPoints[i], i < points.Count ? points[i] : null);

        Put(_selectedSnapPoint, chosen);
        _nearestSnapPointRenderer.IsEnabled = chosen is not null;
        _nearestSnapPointRenderer.Points[0] = aimedAt;
        // Read after Put has moved the marker, so the line ends at the lifted position and not at
        // the point itself.
        _nearestSnapPointRenderer.Points[1] = _selectedSnapPoint.Transform.Position;
    }

    public void Hide() => Show([], null, default);

    /// <summary>
    /// The lift follows the point's own up axis, so on a wall it leads away from the wall if up
    /// does.
    /// </summary>
    private static void Put(SceneObject marker, Transform? point)
    {
        marker.SetActive(point is not null);
        if (point is not null)
            marker.Transform.SetPose(point.Position + point.Up * Lift, point.Rotation);
    }
}
