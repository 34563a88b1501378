/*
 * Creates one shared InputControl for each key, button, stick and touch value, and maps paths to
 * views of them. Field initializers run from top to bottom, so the dictionary and the list must
 * come before the controls that fill them, and the list of deltas after the last control. The
 * static constructor then adds aliases for controls that exist by that time. Callers reach a
 * control by its enum value through Of, or a view by its path through Find.
 */
namespace Tarnwick.Engine.Input;

/// <summary>The controls of one finger.</summary>
internal sealed record TouchControls(InputControl Press, InputControl Tap, InputControl Position, InputControl Delta);

/// <summary>Every control there is, and the paths that name them.</summary>
internal static class ControlTable
{
    public const int TouchSlotCount = 10;

    private const string KeyboardPrefix = "<Keyboard>/";

    /// <summary>
    /// Ignoring case lets the enum names used below, such as Left in "&lt;Mouse&gt;/LeftButton",
    /// match paths written as "leftButton".
    /// </summary>
    private static readonly Dictionary<string, ControlView> Views = new(StringComparer.OrdinalIgnoreCase);
    private static readonly List<InputControl> All = [];
    /// <summary>
    /// Of uses the enum value as an index, so the values of Key must run from 0 without gaps or
    /// duplicates. The same holds for the mouse buttons, pad buttons and sticks.
    /// </summary>
    private static readonly InputControl[] Keys = [.. Enum.GetValues<Key>().Select(key => AddButton(PathOf(key)))];

    private static readonly InputControl[] MouseButtons =
        [.. Enum.GetNames<MouseButton>().Select(name => AddButton($"<Mouse>/{name}Button"))];

    /// <summary>
    /// A name such as DpadUp becomes "&lt;Gamepad&gt;/dpad/Up", which puts the four directions
    /// under one parent path.
    /// </summary>
    private static readonly InputControl[] PadButtons =
        [.. Enum.GetNames<PadButton>().Select(name => AddButton("<Gamepad>/" + name.Replace("Dpad", "dpad/")))];

    private static readonly InputControl[] Sticks =
        [.. Enum.GetNames<PadStick>().Select(name => AddVector("<Gamepad>/" + name, ControlKind.Held))];

    public static readonly InputControl MousePosition = AddVector("<Mouse>/position", ControlKind.Position);
    public static readonly InputControl MouseDelta = AddVector("<Mouse>/delta", ControlKind.Delta);
    public static readonly InputControl MouseScroll = AddVector("<Mouse>/scroll", ControlKind.Delta);
    public static readonly TouchControls PrimaryTouch = AddTouch("primaryTouch");
    public static readonly TouchControls[] TouchSlots = [.. Enumerable.Range(0, TouchSlotCount).Select(slot => AddTouch($"touch{slot}"))];

    /// <summary>
    /// Filtered once, here: a delta control declared below this line would be missing and
    /// CommitDeltas would pass it over.
    /// </summary>
    private static readonly InputControl[] Deltas = [.. All.Where(control => control.Kind == ControlKind.Delta)];

    static ControlTable()
    {
        // A view with two controls. BoundSource lists both, so an action bound to "shift" listens
        // to the left and the right key.
        Views[KeyboardPrefix + "shift"] = new ControlView(Of(Key.LeftShift), Of(Key.RightShift));
        Views[KeyboardPrefix + "ctrl"] = new ControlView(Of(Key.LeftCtrl), Of(Key.RightCtrl));
        Views[KeyboardPrefix + "alt"] = new ControlView(Of(Key.LeftAlt), Of(Key.RightAlt));
        // Stands for the mouse alone; touch positions have their own paths.
        Views["<Pointer>/position"] = new ControlView(MousePosition);
        Views["<Touchscreen>/position"] = new ControlView(PrimaryTouch.Position);
        Views["<Touchscreen>/delta"] = new ControlView(PrimaryTouch.Delta);
        // "<Keyboard>/#(A)" leads to the same control as "<Keyboard>/A". The loop needs A to Z to
        // be consecutive in Key.
        for (Key key = Key.A; key <= Key.Z; key++)
            Views[$"{KeyboardPrefix}#({key})"] = new ControlView(Of(key));
    }

    public static InputControl Of(Key key) => Keys[(int)key];

    public static InputControl Of(MouseButton button) => MouseButtons[(int)button];

    public static InputControl Of(PadButton button) => PadButtons[(int)button];

    public static InputControl Of(PadStick stick) => Sticks[(int)stick];

    /// <summary>
    /// Also used to register the keys, so the result can be looked up again with Find. Digit1 gives
    /// "&lt;Keyboard&gt;/1".
    /// </summary>
    public static string PathOf(Key key) => KeyboardPrefix + key.ToString().Replace("Digit", "");

    /// <returns>Null for the empty path, which matches no control.</returns>
    public static ControlView? Find(string path) =>
        path.Length == 0 ? null : Views.GetValueOrDefault(path) ?? throw new FormatException($"There is no control \"{path}\".");

    public static void CommitDeltas()
    {
        foreach (InputControl control in Deltas)
            control.CommitDelta();
    }

    /// <summary>
    /// Resets the controls in place and keeps the table, so views that bindings have already looked
    /// up still point at the right controls.
    /// </summary>
    public static void Reset() => All.ForEach(static control => control.Reset());

    private static InputControl AddButton(string path) => Add(path, ControlKind.Held);

    private static InputControl Add(string path, ControlKind kind)
    {
        var control = new InputControl(kind);
        All.Add(control);
        // Assigning by index means that a path registered twice leads to the later control,
        // without an error.
        Views[path] = new ControlView(control);
        return control;
    }

    /// <summary>
    /// Registers seven paths for a single control. An action bound to both "/x" and "/y" therefore
    /// finds one control and, after Distinct, listens to it once.
    /// </summary>
    private static InputControl AddVector(string path, ControlKind kind)
    {
        InputControl control = Add(path, kind);
        Views[path + "/x"] = new ControlView(control, Axis: Vector2.UnitX);
        Views[path + "/y"] = new ControlView(control, Axis: Vector2.UnitY);
        Views[path + "/right"] = new ControlView(control, Axis: Vector2.UnitX, IsHalfAxis: true);
        Views[path + "/left"] = new ControlView(control, Axis: -Vector2.UnitX, IsHalfAxis: true);
        Views[path + "/up"] = new ControlView(control, Axis: Vector2.UnitY, IsHalfAxis: true);
        Views[path + "/down"] = new ControlView(control, Axis: -Vector2.UnitY, IsHalfAxis: true);
        return control;
    }

    private static TouchControls AddTouch(string name)
    {
        string path = "<Touchscreen>/" + name;
        var touch = new TouchControls(
            AddButton(path + "/press"),
            AddButton(path + "/tap"),
            AddVector(path + "/position", ControlKind.Position),
            AddVector(path + "/delta", ControlKind.Delta));
        // The bare path of a finger, such as "<Touchscreen>/touch3", reads whether it is pressed.
        Views[path] = new ControlView(touch.Press);
        return touch;
    }
}
