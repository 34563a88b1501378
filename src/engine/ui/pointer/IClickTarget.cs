namespace Tarnwick.Engine.UI;

/// <summary>Hears of a pointer that went down and came up on its object.</summary>
public interface IClickTarget
{
    void PointerClicked(PointerEvent pointer);
}
