namespace Tarnwick.Engine.UI;

/// <summary>Cuts off whatever reaches outside its rectangle, for the eye and for the pointer.</summary>
public sealed class Clipper : UiComponent
{
    /// <summary>How far outside the rectangle things still show, so that an outline or a caret at the edge stays whole.</summary>
    public float Margin { get; set; }

    internal Rect ScreenBounds => UiGeometry.BoundsOf(UiGeometry.Grow(Rect.Area, Margin), Rect.ToScreen);
}
