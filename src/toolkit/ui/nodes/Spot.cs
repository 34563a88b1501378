namespace Tarnwick.Toolkit.UI;

/// <summary>The nine places at which a node can be pinned to its parent.</summary>
public enum Spot
{
    BottomLeft,
    Bottom,
    BottomRight,
    Left,
    Center,
    Right,
    TopLeft,
    Top,
    TopRight,
}
