namespace Tarnwick.Engine.UI;

/// <summary>Colours the letters of the label beside it by where they are. A letter can change colour from its top to its foot.</summary>
public abstract class TextShading : UiComponent
{
    /// <param name="point">A point of a letter.</param>
    /// <param name="text">The box around all the lines.</param>
    public abstract Color ColorAt(Vector2 point, Rect text);
}
