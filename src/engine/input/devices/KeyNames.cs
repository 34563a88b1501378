namespace Tarnwick.Engine.Input;

using System.Collections.ObjectModel;

/// <summary>
/// What the player's keyboard says on its keys. <see cref="Key"/> and <see cref="Keyboard.Caption"/> name them as a US one does.
/// </summary>
public static class KeyNames
{
    private static IReadOnlyDictionary<char, char> _printed = ReadOnlyDictionary<char, char>.Empty;

    static KeyNames() => Runtime.OnReset(() => _printed = ReadOnlyDictionary<char, char>.Empty);

    /// <param name="printed">From a character on a US keyboard to the one that is in its place.</param>
    public static void Use(IReadOnlyDictionary<char, char> printed) => _printed = printed;

    /// <summary>Names keys as the player's keyboard does: "W A S D" is "Z Q S D" on a French one. Longer names stay.</summary>
    public static string Printed(string keys) =>
        string.Join(' ', keys.Split(' ').Select(key => key.Length == 1 ? $"{Printed(key[0])}" : key));

    /// <summary>The key of the same letter on a US keyboard, for a command that goes by its letter, as Ctrl+A does.</summary>
    internal static Key ByLetter(Key place) =>
        Printed(Keyboard.Caption(place)) is [>= 'A' and <= 'Z' and var letter] ? Key.A + (letter - 'A') : place;

    private static char Printed(char key) => _printed.GetValueOrDefault(key, key);
}
