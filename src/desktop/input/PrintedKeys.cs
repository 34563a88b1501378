namespace Tarnwick.Desktop.Input;

using System.Runtime.InteropServices;

/// <summary>Asks the window system what the player's keyboard says where a US one has letters, or signs beside them.</summary>
internal static partial class PrintedKeys
{
    private const uint CodeToKey = 1;
    private const uint KeyToCharacter = 2;

    /// <summary>X counts keys from 8.</summary>
    private const int FirstX11Code = 8;

    /// <summary>X has symbols of its own for keys that put an accent on the next letter.</summary>
    private const int FirstX11Accent = 0xFE50;

    private const string X11Accents = "`´^~¯˘˙¨";

    /// <summary>The rows of a US keyboard, each with the scan code of its first key.</summary>
    private static readonly (int Code, string Keys)[] Rows =
        [(12, "-="), (16, "QWERTYUIOP[]"), (30, "ASDFGHJKL;"), (44, "ZXCVBNM,./")];

    /// <summary>From each US character to the one in its place. Empty where nobody can tell.</summary>
    public static Dictionary<char, char> Read()
    {
        nint display = X11Display.Find();
        var printed = new Dictionary<char, char>();
        foreach ((int firstCode, string keys) in Rows)
        {
            foreach ((int index, char key) in keys.Index())
            {
                // Both systems answer in Unicode up to here. Beyond, X counts in its own way.
                if (CharacterAt(firstCode + index, display) is > ' ' and <= 'ÿ' and var character)
                    printed[key] = char.ToUpperInvariant((char)character);
            }
        }

        // A Greek or Russian keyboard also has the letters of a US one, and only some of its signs would be in the table.
        return printed.Values.Any(char.IsAsciiLetter) ? printed : [];
    }

    private static long CharacterAt(int code, nint display)
    {
        // The upper half only tells whether the key puts an accent on the next letter.
        if (OperatingSystem.IsWindows())
            return (ushort)MapKey(MapKey((uint)code, CodeToKey), KeyToCharacter);

        nint symbol = display == 0 ? 0 : GetSymbol(display, code + FirstX11Code, group: 0, level: 0);
        return X11Accents.ElementAtOrDefault((int)symbol - FirstX11Accent) is > '\0' and var accent ? accent : symbol;
    }

    [LibraryImport("user32.dll", EntryPoint = "MapVirtualKeyW")]
    private static partial uint MapKey(uint code, uint mapping);

    [LibraryImport("libX11.so.6", EntryPoint = "XkbKeycodeToKeysym")]
    private static partial nint GetSymbol(nint display, int keyCode, int group, int level);
}
