/*
 * Checks and filters text against fixed lists of characters, where descriptions allow line breaks
 * and names do not. The filters drop a character that is not listed rather than replace it.
 */
using System.Diagnostics.CodeAnalysis;

/// <summary>The characters that the mod service accepts in names and descriptions.</summary>
public static class TextUtility
{
    public const string AllowedModNameChars = "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789 -_.,!?'():;\"#@&*+/%";
    public const string AllowedModDescriptionChars = AllowedModNameChars + "\n\r";

    public static bool IsModNameCharAllowed(char letter) => AllowedModNameChars.Contains(letter);

    public static bool IsModDescriptionCharAllowed(char letter) => AllowedModDescriptionChars.Contains(letter);

    /// <summary>
    /// Null stays null, but text with no allowed character becomes empty. "Café 2" becomes "Caf 2".
    /// </summary>
    [return: NotNullIfNotNull(nameof(text))]
    public static string? FilterModName(string? text) => text is null ? null : string.Concat(text.Where(IsModNameCharAllowed));

    [return: NotNullIfNotNull(nameof(text))]
    public static string? FilterModDescription(string? text) =>
        text is null ? null : string.Concat(text.Where(IsModDescriptionCharAllowed));
}
