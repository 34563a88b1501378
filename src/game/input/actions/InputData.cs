using System.Collections;
using Tarnwick.Engine.Input;

/// <summary>The game's action set, with a typed accessor, generated from actions.table, for every map and action.</summary>
public sealed partial class InputData : IEnumerable<InputAction>, IDisposable
{
    private const int NotLookedUp = -1;

    private int m_MouseAndKeyboardSchemeIndex = NotLookedUp;
    private int m_MobileSchemeIndex = NotLookedUp;

    public InputData()
    {
        using var text = new StreamReader(typeof(InputData).Assembly.GetManifestResourceStream("InputData.json")!);
        asset = ActionSet.FromJson(text.ReadToEnd());
        LookUpMaps();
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

    public ControlScheme MouseAndKeyboardScheme => FindScheme("Mouse And Keyboard", ref m_MouseAndKeyboardSchemeIndex);

    public ControlScheme MobileScheme => FindScheme("Mobile", ref m_MobileSchemeIndex);

    public bool Contains(InputAction action) => asset.Actions.Contains(action);

    public void Enable() => asset.Enable();

    public void Disable() => asset.Disable();

    public InputAction? FindAction(string nameOrId, bool throwIfNotFound = false) =>
        asset.Find(nameOrId)
        ?? (throwIfNotFound ? throw new ArgumentException($"There is no action \"{nameOrId}\".", nameof(nameOrId)) : null);

    /// <returns>The index, among its action's bindings, of the first binding that matches; -1 if none does.</returns>
    public int FindBinding(ActionBinding mask, out InputAction? action)
    {
        action = this.FirstOrDefault(candidate => candidate.Bindings.Any(binding => binding.Matches(mask)));
        return action?.Bindings.TakeWhile(binding => !binding.Matches(mask)).Count() ?? -1;
    }

    public IEnumerator<InputAction> GetEnumerator() => asset.Actions.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public void Dispose() => asset.Disable();

    private ControlScheme FindScheme(string name, ref int index)
    {
        if (index == NotLookedUp)
            index = controlSchemes.Index().First(scheme => scheme.Item.Name == name).Index;

        return controlSchemes[index];
    }
}
