namespace Tarnwick.Engine.UI;

/// <summary>Hears of the mouse coming over, and leaving, its object or any child of it.</summary>
public interface IHoverTarget
{
    /// <summary>Whether a finger that lands on it, or slides onto it, counts as well.</summary>
    bool FeelsFingers => false;

    void PointerEntered(PointerEvent pointer) { }

    void PointerLeft(PointerEvent pointer) { }
}
