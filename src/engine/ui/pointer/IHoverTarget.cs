namespace Tarnwick.Engine.UI;

/// <summary>Hears of the mouse coming over, and leaving, its object or any child of it.</summary>
public interface IHoverTarget
{
    void PointerEntered(PointerEvent pointer) { }

    void PointerLeft(PointerEvent pointer) { }
}
