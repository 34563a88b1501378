/*
 * Holds the actions and bindings of one map and switches the actions as a block; the on state
 * lives in the actions, so the map keeps no flag of its own.
 */
namespace Tarnwick.Engine.Input;

/// <summary>A named group of actions that is switched on and off together.</summary>
public sealed class ActionMap
{
    internal ActionMap(string name, string id, InputAction[] actions, ActionBinding[] bindings) =>
        (Name, Id, Actions, Bindings) = (name, id, actions, bindings);

    public string Name { get; }

    public string Id { get; }

    public IReadOnlyList<InputAction> Actions { get; }

    public IReadOnlyList<ActionBinding> Bindings { get; }

    /// <summary>
    /// True as soon as one action is on, even if the others were switched off one by one; false for
    /// a map without actions.
    /// </summary>
    public bool IsEnabled => Actions.Any(static action => action.IsEnabled);

    public InputAction this[string action] =>
        Actions.FirstOrDefault(other => other.Name == action)
        ?? throw new KeyNotFoundException($"The map {Name} has no action \"{action}\".");

    public void Enable()
    {
        foreach (InputAction action in Actions)
            action.Enable();
    }

    public void Disable()
    {
        foreach (InputAction action in Actions)
            action.Disable();
    }
}
