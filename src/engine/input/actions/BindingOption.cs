/*
 * Splits the text of a binding into names with numeric parameters, using one regular expression
 * that picks out entries and skips the separators between them.
 */
namespace Tarnwick.Engine.Input;

using System.Globalization;
using System.Text.RegularExpressions;

/// <summary>A composite, interaction or processor as it is written: <c>Name</c> or <c>Name(x=2,y=2)</c>.</summary>
internal sealed partial record BindingOption(string Name, Dictionary<string, float> Parameters)
{
    public static BindingOption Parse(string text) =>
        ParseList(text).FirstOrDefault() ?? throw new FormatException("A composite needs a kind.");

    /// <summary>
    /// Commas inside the parentheses belong to the entry, so "A(x=2,y=3),B" gives two entries, and
    /// empty text gives none. The sequence is lazy: a malformed number throws when its entry is
    /// reached.
    /// </summary>
    public static IEnumerable<BindingOption> ParseList(string text) => Entry().Matches(text)
        .Select(entry => new BindingOption(entry.Groups["name"].Value, ParseParameters(entry.Groups["parameters"].Value)));

    public float Get(string parameter, float fallback) => Parameters.GetValueOrDefault(parameter, fallback);

    /// <summary>
    /// A repeated parameter throws, as does a value that is not a number.
    /// </summary>
    private static Dictionary<string, float> ParseParameters(string text) => text
        .Split(',', StringSplitOptions.RemoveEmptyEntries)
        .Select(pair => pair.Split('=', StringSplitOptions.TrimEntries))
        .ToDictionary(pair => pair[0], pair => float.Parse(pair[^1], CultureInfo.InvariantCulture));

    [GeneratedRegex(@"(?<name>\w+)(\((?<parameters>[^)]*)\))?")]
    private static partial Regex Entry();
}
