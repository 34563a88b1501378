/*
 * Loads an action set once, in the constructor, and passes lookups, masks and switching on to it.
 * A derived constructor can look up its maps at once, since the base constructor has run by then.
 */
using System.Collections;
using Tarnwick.Engine.Input;

/// <summary>The base of the generated wrappers: an action set, read from the JSON text that is embedded under the wrapper's name.</summary>
public abstract class ActionCollection : IEnumerable<InputAction>, IDisposable
{
    protected ActionCollection()
    {
        // GetType is the derived class, so InputData reads InputData.json. A missing resource
        // makes the StreamReader throw.
        using var text = new StreamReader(GetType().Assembly.GetManifestResourceStream($"{GetType().Name}.json")!);
        asset = ActionSet.FromJson(text.ReadToEnd());
    }

    public ActionSet asset { get; }

    public ActionBinding? bindingMask
    {
        get => asset.Mask;
        set => asset.Mask = value;
    }

    public IReadOnlyList<string>? devices
    {
        get => asset.OnlyDevices;
        set => asset.OnlyDevices = value;
    }

    public IReadOnlyList<ControlScheme> controlSchemes => asset.Schemes;

    public IEnumerable<ActionBinding> bindings => asset.Bindings;

    public bool Contains(InputAction action) => asset.Actions.Contains(action);

    public void Enable() => asset.Enable();

    public void Disable() => asset.Disable();

    /// <summary>
    /// An unknown action gives null, or an ArgumentException if the caller asks for one.
    /// </summary>
    public InputAction? FindAction(string nameOrId, bool throwIfNotFound = false) =>
        asset.Find(nameOrId)
        ?? (throwIfNotFound ? throw new ArgumentException($"There is no action \"{nameOrId}\".", nameof(nameOrId)) : null);

    /// <returns>The index, among its action's bindings, of the first binding that matches; -1 if none does.</returns>
    public int FindBinding(ActionBinding mask, out InputAction? action)
    {
        // Finds the action first, then counts the bindings before the match: if only the third of
        // its bindings matches, the result is 2.
        action = this.FirstOrDefault(candidate => candidate.Bindings.Any(binding => binding.Matches(mask)));
        return action?.Bindings.TakeWhile(binding => !binding.Matches(mask)).Count() ?? -1;
    }

    public IEnumerator<InputAction> GetEnumerator() => asset.Actions.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>
    /// Only switches the actions off.
    /// </summary>
    public void Dispose() => asset.Disable();

    /// <summary>
    /// Throws InvalidOperationException when no scheme has this name.
    /// </summary>
    protected ControlScheme FindScheme(string name) => controlSchemes.First(scheme => scheme.Name == name);
}
