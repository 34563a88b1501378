/*
 * Builds maps, actions, bindings and control schemes from JSON, and narrows which bindings count.
 * FromJson runs the private constructor, which reads the bindings of each map first and then gives
 * each action those that carry its name. After that the structure is fixed, and what changes is
 * the on state of the actions and the two restrictions. Mask and OnlyDevices both end in
 * ApplyRestrictions, which hands each action one filter that combines them. Control schemes are
 * kept as data and restrict nothing by themselves.
 */
namespace Tarnwick.Engine.Input;

using System.Text.Json;

/// <summary>A named choice of devices, and the binding group that goes with it.</summary>
public sealed record ControlScheme(string Name, string BindingGroup, IReadOnlyList<string> Devices);

/// <summary>Maps of actions, read from JSON. Any number of maps may be on at once, and none takes input away from another.</summary>
public sealed class ActionSet
{
    private ActionSet(JsonElement root)
    {
        Name = Text(root, "name");
        Maps = [.. Items(root, "maps").Select(ReadMap)];
        Schemes = [.. Items(root, "controlSchemes").Select(ReadScheme)];
    }

    public string Name { get; }

    public IReadOnlyList<ActionMap> Maps { get; }

    public IReadOnlyList<ControlScheme> Schemes { get; }

    public IEnumerable<InputAction> Actions => Maps.SelectMany(map => map.Actions);

    public IEnumerable<ActionBinding> Bindings => Maps.SelectMany(map => map.Bindings);

    /// <summary>When set, only the bindings that match it count. One that is in no group is in every scheme.</summary>
    public ActionBinding? Mask
    {
        get;
        set
        {
            field = value;
            ApplyRestrictions();
        }
    }

    /// <summary>When set, only the controls of these devices count, each written as in a path: "&lt;Keyboard&gt;".</summary>
    public IReadOnlyList<string>? OnlyDevices
    {
        get;
        set
        {
            field = value;
            ApplyRestrictions();
        }
    }

    public ActionMap this[string map] =>
        Maps.FirstOrDefault(other => other.Name == map) ?? throw new KeyNotFoundException($"The action set {Name} has no map \"{map}\".");

    public static ActionSet FromJson(string json)
    {
        using var document = JsonDocument.Parse(json);
        // The constructor copies everything into strings and filled lists before the document is
        // disposed; a lazy sequence kept from it would fail when read later.
        return new ActionSet(document.RootElement);
    }

    /// <summary>Finds an action by its id, by "Map/Action", or the first of that name.</summary>
    public InputAction? Find(string key) => Maps
        .SelectMany(map => map.Actions.Where(action => action.Id == key || action.Name == key || $"{map.Name}/{action.Name}" == key))
        .FirstOrDefault();

    public void Enable()
    {
        foreach (ActionMap map in Maps)
            map.Enable();
    }

    public void Disable()
    {
        foreach (ActionMap map in Maps)
            map.Disable();
    }

    private static ActionMap ReadMap(JsonElement map)
    {
        ActionBinding[] bindings = [.. Items(map, "bindings").Select(ReadBinding)];
        InputAction[] actions = [.. Items(map, "actions").Select(action => ReadAction(action, bindings))];
        return new ActionMap(Text(map, "name"), Text(map, "id"), actions, bindings);
    }

    private static InputAction ReadAction(JsonElement action, ActionBinding[] bindingsOfMap)
    {
        string name = Text(action, "name");
        // Case counts here, and a missing type arrives as an empty string, which throws.
        ActionKind kind = Enum.Parse<ActionKind>(Text(action, "type"));
        // Keeps the order of the map, because a composite is recognised by the parts that follow
        // it. The parts must carry the action's name as well, or they are left out here.
        ActionBinding[] bindings = Array.FindAll(bindingsOfMap, binding => binding.Action == name);
        return new InputAction(name, Text(action, "id"), kind, Text(action, "interactions"), Text(action, "processors"), bindings);
    }

    private static ActionBinding ReadBinding(JsonElement binding) => new()
    {
        Name = Text(binding, "name"),
        Id = Text(binding, "id"),
        Path = Text(binding, "path"),
        Interactions = Text(binding, "interactions"),
        Processors = Text(binding, "processors"),
        Groups = Text(binding, "groups"),
        Action = Text(binding, "action"),
        IsComposite = Flag(binding, "isComposite"),
        IsPartOfComposite = Flag(binding, "isPartOfComposite"),
    };

    private static ControlScheme ReadScheme(JsonElement scheme) =>
        new(Text(scheme, "name"), Text(scheme, "bindingGroup"), [.. Items(scheme, "devices").Select(device => Text(device, "devicePath"))]);

    /// <summary>
    /// A missing key and a JSON null both give an empty string; a number or another type throws.
    /// </summary>
    private static string Text(JsonElement owner, string key) =>
        owner.TryGetProperty(key, out JsonElement value) ? value.GetString() ?? "" : "";

    /// <summary>
    /// A missing key is false, but a JSON null throws, unlike in Text.
    /// </summary>
    private static bool Flag(JsonElement owner, string key) => owner.TryGetProperty(key, out JsonElement value) && value.GetBoolean();

    private static IEnumerable<JsonElement> Items(JsonElement owner, string key) =>
        owner.TryGetProperty(key, out JsonElement value) ? value.EnumerateArray() : [];

    /// <summary>
    /// Swaps the sources of each action without reading them, so an action keeps its present value
    /// until it next evaluates. A composite stays whole when any one of its parts is allowed; its
    /// own entry is not tested.
    /// </summary>
    private void ApplyRestrictions()
    {
        foreach (InputAction action in Actions)
            action.Restrict(source => source.ControlBindings.Any(IsAllowed));
    }

    /// <summary>
    /// With a mask on group "Pad", a binding in "Pad;Touch" stays, one in "Keys" goes, and one
    /// without groups stays if the rest of the mask fits. Devices are compared as the text that
    /// starts the path, so "&lt;Mouse&gt;" does not admit "&lt;Pointer&gt;/position". An empty
    /// device list admits nothing, while null admits all.
    /// </summary>
    private bool IsAllowed(ActionBinding binding) =>
        (Mask is null || binding.Matches(binding.Groups.Length > 0 ? Mask : Mask with { Groups = "" }))
        && (OnlyDevices is null || OnlyDevices.Any(binding.Path.StartsWith));
}
