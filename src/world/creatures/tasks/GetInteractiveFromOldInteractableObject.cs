using Game.InteractiveSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Writes an entity's first capability of a kind, or none.</summary>
public class GetInteractiveFromOldInteractableObject<T> : GraphAction where T : class
{
    internal Variable<InteractableObject> _interactableObject = new();
    internal Variable<T?> _interactive = new();

    protected override void WhenStarted()
    {
        _interactive.Value = _interactableObject.Value.GetInteractive<T>();
        End();
    }
}
