namespace Tarnwick.Engine.UI;

/// <summary>The mouse or a finger, in screen pixels. One instance follows a press from its start to its end.</summary>
public sealed class PointerEvent(int id)
{
    public int Id { get; } = id;

    public Vector2 Position { get; internal set; }

    /// <summary>The movement since this pointer's previous event.</summary>
    public Vector2 Delta { get; internal set; }

    public Vector2 PressPosition { get; internal set; }

    public bool IsDragging { get; internal set; }

    /// <summary>The object that the press landed on, which may be a child of the one that hears of it.</summary>
    public SceneObject? Hit { get; internal set; }

    /// <summary>The same object serves all events of a pointer; this is a copy to keep.</summary>
    public PointerEvent Snapshot() => (PointerEvent)MemberwiseClone();

    internal SceneObject? Pressed { get; set; }

    internal SceneObject? Dragged { get; set; }
}
