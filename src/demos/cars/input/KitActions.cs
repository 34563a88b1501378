namespace Kestrow;

using Tarnwick.Engine.Input;

/// <summary>An action set of the kit. Each has one map, "Input", and the same two control schemes.</summary>
public abstract class KitActions : ActionCollection
{
    public ControlScheme GamepadScheme => field ??= FindScheme("Gamepad");

    public ControlScheme KeyboardScheme => field ??= FindScheme("Keyboard");
}
