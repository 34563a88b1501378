namespace Tarnwick.Engine.Rendering;

using System.Runtime.CompilerServices;

/// <summary>The six planes around everything that a viewpoint sees.</summary>
public readonly struct ViewVolume
{
    private const int PlaneCount = 6;

    private readonly Planes _planes;

    public ViewVolume(in Viewpoint viewpoint)
    {
        var columns = Matrix4x4.Transpose(viewpoint.WorldToClip);
        for (int axis = 0; axis < 3; axis++)
        {
            _planes[axis * 2] = columns.W + columns[axis];
            _planes[axis * 2 + 1] = columns.W - columns[axis];
        }
    }

    /// <summary>False only if the box is surely outside, or is not a number.</summary>
    public bool Touches(in Bounds box)
    {
        foreach (Vector4 plane in _planes)
        {
            if (!(Deepest(plane, box) >= 0f))
                return false;
        }

        return true;
    }

    internal bool Holds(in Bounds box)
    {
        foreach (Vector4 plane in _planes)
        {
            if (Deepest(-plane, box) > 0f)
                return false;
        }

        return true;
    }

    /// <summary>False only if the box surely stays outside, however far it goes in that direction.</summary>
    internal bool LiesInTheWayOf(in Bounds box, Vector3 direction)
    {
        (float enters, float leaves) = (0f, float.PositiveInfinity);
        foreach (Vector4 plane in _planes)
        {
            (float depth, float inwards) = (Deepest(plane, box), Vector3.Dot(plane.AsVector3(), direction));
            if (inwards > 0f)
                enters = MathF.Max(enters, -depth / inwards);
            else if (depth < 0f)
                return false;
            else if (inwards < 0f)
                leaves = MathF.Min(leaves, -depth / inwards);
        }

        return enters <= leaves;
    }

    /// <summary>How far the box reaches to the inner side of a plane.</summary>
    private static float Deepest(Vector4 plane, in Bounds box) =>
        Vector4.Dot(plane, new Vector4(box.Center, 1f)) + Vector4.Dot(Vector4.Abs(plane), new Vector4(box.Extents, 0f));

    [InlineArray(PlaneCount)]
    private struct Planes
    {
        private Vector4 _first;
    }
}
