/*
 * Samples the control points into the line after each update while the line is enabled, late in
 * the run order so that the points have already moved. Activate and Deactivate switch the line and
 * its control points together.
 */
using Tarnwick.Engine.Rendering;

/// <summary>A beam through a chain of cubic curves. Each curve takes three more control points.</summary>
[RunOrder(AfterItsControlPoints)]
public sealed class BezierLine : Component, IActivatiable
{
    private const int AfterItsControlPoints = 100;
    private const int SegmentCount = 50;

    [Authored] internal Transform[] _controlPoints = [];
    [Authored] internal LineVisual _lineRenderer = null!;

    public bool IsActive => _lineRenderer.IsEnabled;

    public void Activate()
    {
        _lineRenderer.IsEnabled = true;
        foreach (Transform point in _controlPoints)
            point.SceneObject.SetActive(true);
    }

    public void Deactivate()
    {
        _lineRenderer.IsEnabled = false;
        foreach (Transform point in _controlPoints)
        {
            point.LocalPosition = Vector3.Zero;
            point.SceneObject.SetActive(false);
        }

        // AfterUpdates skips a disabled line, so the collapsed shape has to be drawn here, or the
        // old curve would remain in its points.
        Draw();
    }

    protected override void AfterUpdates()
    {
        if (IsActive)
            Draw();
    }

    private void Draw()
    {
        // Neighbouring curves share an end: 4 points make one curve and 7 make two, or 100 line
        // points. Fewer than 4 make none, and leftover points are ignored.
        int curveCount = (_controlPoints.Length - 1) / 3;
        _lineRenderer.PointCount = curveCount * SegmentCount;
        // Index 49 ends the first curve at t = 1, and index 50 starts the second from control
        // point 3 at t = 0.02, so their joint is drawn once.
        for (int i = 0; i < _lineRenderer.PointCount; i++)
            _lineRenderer.Points[i] = PointOn(_controlPoints.AsSpan(i / SegmentCount * 3, 4), (i % SegmentCount + 1f) / SegmentCount);
    }

    private static Vector3 PointOn(ReadOnlySpan<Transform> curve, float t)
    {
        // The four weights add up to 1; at t = 0.5 they are 0.125, 0.375, 0.375 and 0.125.
        float rest = 1f - t;
        return curve[0].Position * (rest * rest * rest) + curve[1].Position * (3f * rest * rest * t)
            + curve[2].Position * (3f * rest * t * t) + curve[3].Position * (t * t * t);
    }
}
