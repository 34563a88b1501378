namespace Tarnwick.Engine.UI;

// A pointer event goes to the nearest object, from the one hit upwards, that has a running component with the right interface,
// and there to every such component.

/// <summary>Hears of a pointer going down on its object, and of that same pointer coming up, wherever it then is.</summary>
public interface IPressTarget
{
    void PointerPressed(PointerEvent pointer) { }

    void PointerReleased(PointerEvent pointer) { }
}

/// <summary>Hears of a pointer that went down and came up on its object.</summary>
public interface IClickTarget
{
    void PointerClicked(PointerEvent pointer);
}

/// <summary>Follows a pointer that went down on its object and moves.</summary>
public interface IDragTarget
{
    /// <summary>By default a drag begins only after a few pixels, so that a shaky click stays a click.</summary>
    bool DragsAtOnce => false;

    void DragBegan(PointerEvent pointer) { }

    void Dragged(PointerEvent pointer);

    void DragEnded(PointerEvent pointer) { }
}

/// <summary>Hears of the mouse coming over, and leaving, its object or any child of it.</summary>
public interface IHoverTarget
{
    void PointerEntered(PointerEvent pointer) { }

    void PointerLeft(PointerEvent pointer) { }
}

/// <summary>Hears of the wheel turning while the mouse is over its object.</summary>
public interface IWheelTarget
{
    /// <summary>Returns false to pass the turn on to the objects above.</summary>
    bool WheelTurned(Vector2 notches);
}
