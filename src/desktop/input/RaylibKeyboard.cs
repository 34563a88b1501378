/*
 * Turns Raylib's key state into press, release, repeat and text events on the engine's input
 * queue. Each poll first empties the queue of presses, passing one character along after each
 * printable key, then empties what is left of the characters, and last compares the held keys with
 * the real state. The set of held keys is all that lasts from one poll to the next, and it holds
 * only keys that the map knows.
 */
namespace Tarnwick.Desktop.Input;

using System.Text;
using Raylib_cs;
using Tarnwick.Engine.Input;

/// <summary>Reports keys from the window's queue of presses, which also holds those that were let go within the frame.</summary>
internal sealed class RaylibKeyboard
{
    private static readonly Dictionary<KeyboardKey, Key> Keys = MapKeys();

    private readonly HashSet<KeyboardKey> _held = [];

    public void Poll()
    {
        for (KeyboardKey pressed; (pressed = (KeyboardKey)Raylib.GetKeyPressed()) != KeyboardKey.Null;)
        {
            if (!Keys.TryGetValue(pressed, out Key key))
                continue;

            // A key that is already held must have been let go and pressed again since the last
            // poll, so its release goes first. Otherwise the engine would get two presses with
            // nothing between them.
            if (!_held.Add(pressed))
                InputQueue.Key(key, false);

            InputQueue.Key(key, true);

            // Characters come in a queue of their own. Pairing them off keeps a quick correction in its place.
            if (pressed <= KeyboardKey.Grave)
                TryPassCharacter();
        }

        while (TryPassCharacter())
        {
        }

        FollowHeldKeys();
    }

    /// <summary>
    /// Tells whether a character was waiting, not whether it was passed on. A code point that is no
    /// valid character, such as 0xD800, is dropped but still gives true, so the loop in Poll goes
    /// on to the next.
    /// </summary>
    private static bool TryPassCharacter()
    {
        int codePoint = Raylib.GetCharPressed();
        if (codePoint != 0 && System.Text.Rune.TryCreate(codePoint, out Rune character))
            InputQueue.Text(character.ToString());

        return codePoint != 0;
    }

    private static Dictionary<KeyboardKey, Key> MapKeys()
    {
        var keys = new Dictionary<KeyboardKey, Key>
        {
            [KeyboardKey.Left] = Key.LeftArrow,
            [KeyboardKey.Right] = Key.RightArrow,
            [KeyboardKey.Up] = Key.UpArrow,
            [KeyboardKey.Down] = Key.DownArrow,
            [KeyboardKey.LeftControl] = Key.LeftCtrl,
            [KeyboardKey.RightControl] = Key.RightCtrl,
            [KeyboardKey.Equal] = Key.Equals,
            [KeyboardKey.Apostrophe] = Key.Quote,
            [KeyboardKey.Grave] = Key.Backquote,
            [KeyboardKey.KpEnter] = Key.NumpadEnter,
            [KeyboardKey.KpAdd] = Key.NumpadPlus,
            [KeyboardKey.KpSubtract] = Key.NumpadMinus,
            [KeyboardKey.KpMultiply] = Key.NumpadMultiply,
            [KeyboardKey.KpDivide] = Key.NumpadDivide,
            [KeyboardKey.KpDecimal] = Key.NumpadPeriod,
        };
        for (int digit = 0; digit <= 9; digit++)
        {
            keys[KeyboardKey.Zero + digit] = Key.Digit0 + digit;
            keys[KeyboardKey.Kp0 + digit] = Key.Numpad0 + digit;
        }

        // The table above is for keys whose names differ between the two enums. Those that share a
        // name are matched here.
        foreach (Key key in Enum.GetValues<Key>())
        {
            if (Enum.TryParse(key.ToString(), out KeyboardKey ofSameName))
                keys[ofSameName] = key;
        }

        // Command is what copies, pastes and selects all there.
        if (OperatingSystem.IsMacOS())
            (keys[KeyboardKey.LeftSuper], keys[KeyboardKey.RightSuper]) = (Key.LeftCtrl, Key.RightCtrl);

        return keys;
    }

    /// <summary>
    /// A key tapped within one frame was added to the set by Poll and is already up by now, so its
    /// release follows its press in the same poll.
    /// </summary>
    private void FollowHeldKeys()
    {
        foreach (KeyboardKey held in _held)
        {
            if (!Raylib.IsKeyDown(held))
            {
                // On modern .NET, removing from a HashSet does not upset a loop over it. Adding
                // would.
                _held.Remove(held);
                InputQueue.Key(Keys[held], false);
            }
            else if (Raylib.IsKeyPressedRepeat(held))
            {
                InputQueue.Key(Keys[held], true);
            }
        }
    }
}
