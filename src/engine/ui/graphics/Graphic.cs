namespace Tarnwick.Engine.UI;

/// <summary>Something drawn in a UI rectangle.</summary>
public abstract class Graphic : UiComponent
{
    public Color Color { get; set; } = Color.White;

    /// <summary>Whether the pointer stops here. A fully transparent graphic can, which makes an invisible touch area.</summary>
    public bool BlocksPointer { get; set; }

    internal abstract void Paint(UiPainter painter);
}
