namespace Tarnwick.Engine.UI;

/// <summary>A width for each side of a rectangle: a padding, a margin or a border. A plain number means all four sides.</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    public Edges(float horizontal, float vertical)
        : this(horizontal, vertical, horizontal, vertical)
    {
    }

    /// <summary>Left and right together, and top and bottom together.</summary>
    public Vector2 Total => new(Left + Right, Top + Bottom);

    public static implicit operator Edges(float all) => new(all, all, all, all);

    public Rect Shrink(Rect area) => new(area.Min + new Vector2(Left, Bottom), Vector2.Max(area.Size - Total, Vector2.Zero));
}
