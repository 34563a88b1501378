namespace Tarnwick.Engine.Input;

/// <summary>One step of typing: either a character, or a key that went down or repeated.</summary>
public readonly record struct KeyStroke(Key Key, char Character, bool Shift, bool Control, bool IsRepeat = false);

/// <summary>
/// The keyboard in this frame. <see cref="IsHeld"/>, <see cref="WentDown"/> and <see cref="WentUp"/> are the game's view, which is
/// blank while the <see cref="KeyGate"/> is shut; <see cref="Strokes"/> is for text fields and always shows everything.
/// </summary>
public static class Keyboard
{
    /// <summary>How long a lone Alt is kept back, in case it is the start of Alt+Tab.</summary>
    private const float AltDelay = 0.35f;

    private static readonly int KeyCount = Enum.GetValues<Key>().Length;
    private static readonly ButtonStates Physical = new(KeyCount);
    private static readonly ButtonStates Passed = new(KeyCount);
    private static readonly List<KeyStroke> StrokeList = [];

    private static Key _delayedAlt;
    private static float _altDelayLeft;

    public static IReadOnlyList<KeyStroke> Strokes => StrokeList;

    private static bool ShiftIsDown => Physical.IsHeld((int)Key.LeftShift) || Physical.IsHeld((int)Key.RightShift);

    private static bool ControlIsDown => Physical.IsHeld((int)Key.LeftCtrl) || Physical.IsHeld((int)Key.RightCtrl);

    private static bool AltIsDown => Physical.IsHeld((int)Key.LeftAlt) || Physical.IsHeld((int)Key.RightAlt);

    public static bool IsHeld(Key key) => Passed.IsHeld((int)key);

    public static bool WentDown(Key key) => Passed.WentDown((int)key);

    public static bool WentUp(Key key) => Passed.WentUp((int)key);

    /// <summary>The short name printed on a button that this key presses.</summary>
    public static string Caption(Key key) => key switch
    {
        >= Key.Digit0 and <= Key.Digit9 => ((char)('0' + (key - Key.Digit0))).ToString(),
        >= Key.Numpad0 and <= Key.Numpad9 => "Num " + (char)('0' + (key - Key.Numpad0)),
        Key.None => "",
        Key.Escape => "Esc",
        Key.LeftShift or Key.RightShift => "Shift",
        Key.LeftCtrl or Key.RightCtrl => "Ctrl",
        Key.LeftAlt or Key.RightAlt => "Alt",
        Key.Minus => "-",
        Key.Equals => "=",
        Key.LeftBracket => "[",
        Key.RightBracket => "]",
        Key.Comma => ",",
        Key.Period => ".",
        Key.Slash => "/",
        _ => key.ToString(),
    };

    /// <summary>The control path of a key, for an on-screen button that imitates it.</summary>
    public static string PathOf(Key key) => ControlTable.PathOf(key);

    internal static void BeginFrame()
    {
        Physical.ClearEdges();
        Passed.ClearEdges();
        StrokeList.Clear();
        _altDelayLeft -= Clock.RealDeltaTime;
        if (_altDelayLeft <= 0f)
            PassDelayedAlt();
    }

    internal static void Press(Key key)
    {
        bool isRepeat = !Physical.Set((int)key, true);
        StrokeList.Add(new KeyStroke(key, '\0', ShiftIsDown, ControlIsDown, isRepeat));
        if (isRepeat || KeyGate.IsShut)
            return;

        if (key == Key.Tab && AltIsDown)
        {
            _delayedAlt = Key.None;
            return;
        }

        PassDelayedAlt();
        if (key is Key.LeftAlt or Key.RightAlt && !Passed.AnyHeld)
            (_delayedAlt, _altDelayLeft) = (key, AltDelay);
        else
            Pass(key, true);
    }

    internal static void Release(Key key)
    {
        Physical.Set((int)key, false);
        if (key == _delayedAlt)
            PassDelayedAlt();

        Pass(key, false);
    }

    internal static void Type(char character) => StrokeList.Add(new KeyStroke(Key.None, character, ShiftIsDown, ControlIsDown));

    /// <summary>Lets go of every key as far as the game is concerned.</summary>
    internal static void TakeFromGame()
    {
        _delayedAlt = Key.None;
        for (int key = 0; key < KeyCount; key++)
            Pass((Key)key, false);
    }

    internal static void ReleaseAll()
    {
        Physical.Clear();
        TakeFromGame();
    }

    internal static void Reset()
    {
        Physical.Clear();
        Passed.Clear();
        StrokeList.Clear();
        _delayedAlt = Key.None;
    }

    private static void PassDelayedAlt()
    {
        Key alt = _delayedAlt;
        _delayedAlt = Key.None;
        if (alt != Key.None)
            Pass(alt, true);
    }

    private static void Pass(Key key, bool isDown)
    {
        if (Passed.Set((int)key, isDown))
            ControlTable.Of(key).SetFromDevice(isDown);
    }
}
