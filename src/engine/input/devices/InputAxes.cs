namespace Tarnwick.Engine.Input;

/// <summary>Ready-made axes for code that polls the devices without an action set.</summary>
public static class InputAxes
{
    private const float MouseUnitsPerPixel = 0.1f;
    private const float EasePerSecond = 3f;

    private static Vector2 _eased;

    /// <summary>As <see cref="ReadRaw"/>, but "Horizontal" and "Vertical" ease towards the keys held.</summary>
    public static float Read(string axis) => axis switch
    {
        "Horizontal" => _eased.X,
        "Vertical" => _eased.Y,
        _ => ReadRaw(axis),
    };

    public static float ReadRaw(string axis) => axis switch
    {
        "Horizontal" => Either(Key.D, Key.RightArrow) - Either(Key.A, Key.LeftArrow),
        "Vertical" => Either(Key.W, Key.UpArrow) - Either(Key.S, Key.DownArrow),
        "Mouse X" => Mouse.Delta.X * MouseUnitsPerPixel,
        "Mouse Y" => Mouse.Delta.Y * MouseUnitsPerPixel,
        "Mouse ScrollWheel" => Mouse.Wheel.Y * Mouse.ScrollPerNotch,
        _ => throw new ArgumentException($"There is no input axis named \"{axis}\".", nameof(axis)),
    };

    /// <summary>The pad alone: its left stick, its right stick ("...2"), and the right trigger less the left one.</summary>
    public static float ReadPad(string axis) => axis switch
    {
        "Horizontal" => Pad.Read(PadStick.LeftStick).X,
        "Vertical" => Pad.Read(PadStick.LeftStick).Y,
        "Horizontal2" => Pad.Read(PadStick.RightStick).X,
        "Vertical2" => Pad.Read(PadStick.RightStick).Y,
        "Triggers" => Pad.Read(PadButton.RightTrigger) - Pad.Read(PadButton.LeftTrigger),
        _ => throw new ArgumentException($"The pad has no axis named \"{axis}\".", nameof(axis)),
    };

    internal static void Update() => _eased = new Vector2(Ease(_eased.X, ReadRaw("Horizontal")), Ease(_eased.Y, ReadRaw("Vertical")));

    internal static void Reset() => _eased = Vector2.Zero;

    private static float Either(Key first, Key second) => Keyboard.IsHeld(first) || Keyboard.IsHeld(second) ? 1f : 0f;

    /// <summary>The opposite key starts from rest, so that a change of direction does not lag.</summary>
    private static float Ease(float value, float target) =>
        Maths.MoveTowards(value * target < 0f ? 0f : value, target, EasePerSecond * Clock.RealDeltaTime);
}
