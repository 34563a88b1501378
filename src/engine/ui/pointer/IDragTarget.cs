namespace Tarnwick.Engine.UI;

/// <summary>Follows a pointer that went down on its object and moves.</summary>
public interface IDragTarget
{
    /// <summary>By default a drag begins only after a few pixels, so that a shaky click stays a click.</summary>
    bool DragsAtOnce => false;

    void DragBegan(PointerEvent pointer) { }

    void Dragged(PointerEvent pointer);

    void DragEnded(PointerEvent pointer) { }
}
