namespace Tarnwick.Engine.Input;

using Tarnwick.Engine.UI;

/// <summary>Gives keys to the windows that asked for them: Esc to the top window, and shortcuts to their buttons.</summary>
internal static class DesktopKeys
{
    private static WithholdsKeys? TopModal => InputClaim.Top<WithholdsKeys>();

    public static void Update()
    {
        for (int i = 0; i < Keyboard.Strokes.Count; i++)
        {
            if (Keyboard.Strokes[i] is { Key: not Key.None, IsRepeat: false } stroke && !IsForField(stroke.Key))
                Answer(stroke.Key);
        }

        if (Cursor.IsCaptured && Mouse.WentDown(MouseButton.Left) && !UiPointer.IsMeantForLastClicked(Mouse.Position)
            && InputClaim.Top<CapturesCursor>() is { ClickShortcut: not Key.None } hud)
            Answer(hud.ClickShortcut);
    }

    /// <summary>Esc only leaves a field that is being edited, so that a slip loses nothing. From an untouched one it closes the window.</summary>
    private static bool IsForField(Key key) => UiFocus.Field is { } field && (key != Key.Escape || !field.IsAllSelected);

    private static void Answer(Key key)
    {
        KeyShortcut? shortcut = InputClaim.Top<KeyShortcut>(candidate => Answers(candidate, key));

        // A modal layer that has its own use for Esc comes before the window that it lies in.
        if (key == Key.Escape && InputClaim.Top<ClosesOnEscape>(IsReachable) is { } window && (shortcut is null || !IsUnderModal(window)))
            window.Close();
        else
            shortcut?.Target?.Click();
    }

    private static bool IsUnderModal(InputClaim claim) => TopModal is { } modal && !claim.Transform.IsWithin(modal.Transform);

    private static bool Answers(KeyShortcut shortcut, Key key) =>
        shortcut.Key == key && IsReachable(shortcut) && shortcut.Target is not null;

    /// <summary>Under a modal window nothing answers but that window.</summary>
    private static bool IsReachable(InputClaim claim) =>
        !IsUnderModal(claim) || (claim is ClosesOnEscape && TopModal!.Transform.IsWithin(claim.Transform));
}
