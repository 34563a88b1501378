using Tarnwick.Engine.Input;

/// <summary>The game's action set, with a typed accessor, generated from actions.table, for every map and action.</summary>
public sealed partial class InputData : ActionCollection
{
    public InputData() => LookUpMaps();

    public ControlScheme MouseAndKeyboardScheme => field ??= FindScheme("Mouse And Keyboard");

    public ControlScheme MobileScheme => field ??= FindScheme("Mobile");
}
