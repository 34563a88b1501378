namespace Tarnwick.Engine.Rendering;

using System.Runtime.InteropServices;

/// <summary>What has been painted on one visual: a fill, and over it the latest marks.</summary>
public sealed class SurfacePaint
{
    public const int Capacity = 32;

    private readonly List<PaintMark> _marks = [];

    /// <summary>Covers the whole surface, as far as its alpha says.</summary>
    public Color Fill { get; set; }

    /// <summary>A point in the world. While there is one, the surface under every mark but a soft one sinks towards it.</summary>
    public Vector3? CollapsePoint { get; set; }

    /// <summary>Oldest first. They may be changed in place.</summary>
    public Span<PaintMark> Marks => CollectionsMarshal.AsSpan(_marks);

    public bool IsEmpty => _marks.Count == 0 && Fill.A <= 0f;

    /// <summary>Adds a mark, dropping the oldest when there is no room.</summary>
    public void Add(PaintMark mark)
    {
        if (_marks.Count == Capacity)
            _marks.RemoveAt(0);

        _marks.Add(mark);
    }

    public void RemoveAt(int index) => _marks.RemoveAt(index);

    public void Clear()
    {
        _marks.Clear();
        Fill = default;
    }
}
