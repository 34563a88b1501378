namespace Tarnwick.Engine.UI;

/// <summary>Draws a line around the image or the letters on its object while it is enabled.</summary>
public sealed class Outline : UiComponent
{
    public Color Color { get; set; } = Color.Black;

    public float Width { get; set; } = 1f;
}
