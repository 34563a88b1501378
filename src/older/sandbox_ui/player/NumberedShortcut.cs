using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;

/// <summary>Gives a button that is made at run time the number key of its place among its like.</summary>
public sealed class NumberedShortcut : Component
{
    private const int HighestNumber = 9;

    [Authored] internal KeyShortcut _shortcut = null!;
    [Authored] internal Label _caption = null!;

    // Not before: the buttons that this one replaces are there until the end of the frame in which it was made.
    protected override void WhenStarted() => StartRoutine(TakeNumber());

    private IEnumerator<Wait> TakeNumber()
    {
        yield return Wait.NextFrame;
        int number = Transform.Parent!.GetAllInChildren<NumberedShortcut>().IndexOf(this) + 1;
        if (number > HighestNumber)
            yield break;

        _shortcut.Key = Key.Digit0 + number;
        _caption.Text = Keyboard.Caption(_shortcut.Key);
    }
}
