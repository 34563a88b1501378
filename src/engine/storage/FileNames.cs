namespace Tarnwick.Engine;

using System.Text;

/// <summary>The one rule for names that come from a player or a file and become part of a path. It is the same on every system.</summary>
public static class FileNames
{
    /// <summary>Leaves room for an ending within the 255 bytes that file systems allow.</summary>
    private const int MostBytes = 200;

    private const string ForbiddenCharacters = "<>:\"/\\|?*";

    private static readonly HashSet<string> DeviceNames = new(
        ["CON", "PRN", "AUX", "NUL", .. Enumerable.Range(1, 9).SelectMany(number => new[] { $"COM{number}", $"LPT{number}" })],
        StringComparer.OrdinalIgnoreCase);

    /// <summary>Whether the name is one path component that Windows, macOS and Linux all accept, and none of the reserved ones.</summary>
    public static bool IsValid(string? name, params ReadOnlySpan<string> reserved)
    {
        if (string.IsNullOrWhiteSpace(name) || name[^1] is '.' or ' '
            || name.Any(IsForbidden) || Encoding.UTF8.GetByteCount(name) > MostBytes)
            return false;

        return !DeviceNames.Contains(name.Split('.')[0].TrimEnd()) && !reserved.Contains(name, StringComparer.OrdinalIgnoreCase);
    }

    /// <summary>The path of that name in the folder.</summary>
    /// <exception cref="IOException">The name is not valid.</exception>
    public static string Inside(string folder, string? name, params ReadOnlySpan<string> reserved) =>
        IsValid(name, reserved)
            ? Path.Combine(folder, name!)
            : throw new IOException($"\"{name?[..Math.Min(name.Length, MostBytes)]}\" cannot be used as a name.");

    /// <summary>The nearest valid name, for when the text itself is kept elsewhere.</summary>
    public static string MakeValid(string? text, string fallback)
    {
        const int MostCharacters = MostBytes / 4;
        string name = string.Concat((text ?? "").Take(MostCharacters).Select(letter => IsForbidden(letter) ? '_' : letter)).Trim(' ', '.');
        return IsValid(name) ? name : fallback;
    }

    /// <summary>The name itself, or else the first of "name 2", "name 3" and so on that is not taken.</summary>
    public static string FirstFree(string name, Func<string, bool> isTaken) =>
        Enumerable.InfiniteSequence(2, 1).Select(number => $"{name} {number}").Prepend(name).First(candidate => !isTaken(candidate));

    /// <summary>Whether the path, once resolved, lies below the folder.</summary>
    public static bool IsWithin(string folder, string path) => Path.GetFullPath(path)
        .StartsWith(Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)) + Path.DirectorySeparatorChar, StringComparison.Ordinal);

    private static bool IsForbidden(char letter) => char.IsControl(letter) || ForbiddenCharacters.Contains(letter);
}
