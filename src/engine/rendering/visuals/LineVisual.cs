namespace Tarnwick.Engine.Rendering;

/// <summary>Draws a line through given points: a beam, a tracer, a rope.</summary>
public sealed class LineVisual : RibbonVisual
{
    /// <summary>May be edited in place.</summary>
    public Vector3[] Points { get; set; } = new Vector3[2];

    /// <summary>Whether the points are relative to this object; otherwise they are in world space.</summary>
    public bool IsLocal { get; set; }

    /// <summary>Setting it keeps the points that there is still room for.</summary>
    public int PointCount
    {
        get => Points.Length;
        set
        {
            Vector3[] points = Points;
            Array.Resize(ref points, value);
            Points = points;
        }
    }

    private protected override int Length => Points.Length;

    private protected override Vector3 WorldPoint(int index) => IsLocal ? Transform.PointToWorld(Points[index]) : Points[index];

    private protected override float Progress(int index) => index / (Points.Length - 1f);
}
