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
        for (var axis = 0; axis < 3; axis++)
        {
            _planes[axis * 2] = columns.W + columns[axis];
            _planes[axis * 2 + 1] = columns.W - columns[axis];
        }
    }

    /// <summary>False only if the box is surely outside, or is not a number.</summary>
    public bool Touches(in Bounds box)
    {
        var center = new Vector4(box.Center, 1f);
        var reach = new Vector4(box.Size * 0.5f, 0f);
        foreach (var plane in _planes)
        {
            if (!(Vector4.Dot(plane, center) + Vector4.Dot(Vector4.Abs(plane), reach) >= 0f))
                return false;
        }

        return true;
    }

    [InlineArray(PlaneCount)]
    private struct Planes
    {
        private Vector4 _first;
    }
}
