namespace Tarnwick.Engine.UI;

/// <summary>Hears of a pointer going down on its object, and of that same pointer coming up, wherever it then is.</summary>
public interface IPressTarget
{
    void PointerPressed(PointerEvent pointer) { }

    void PointerReleased(PointerEvent pointer) { }
}
