namespace Tarnwick.Engine;

/// <summary>The hooks of a <see cref="Component"/>. The three that repeat come first, and index tables.</summary>
internal enum Hook
{
    PhysicsStep,
    Frame,
    AfterUpdates,
    Created,
    Enabled,
    Started,
    Disabled,
    Destroyed,
    Reparented,
    ChildrenChanged,
    LayerChanged,
    FocusChanged,
    PauseChanged,
    Quitting,
}
