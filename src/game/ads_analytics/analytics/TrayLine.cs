/*
 * Flattens a tree of parameters so that each leaf gets its whole path. Describe hands every top
 * parameter to Paths, which calls itself on the children and puts the parent's key before each
 * path that comes back. Names, keys and string values are escaped before they are wrapped in
 * colour tags.
 */
namespace CodeBase.Infrastructure.Services;

using System.Globalization;

/// <summary>Writes a nested event as one line of coloured text: its name, then every path through its tree.</summary>
internal static class TrayLine
{
    private const string NestedEventNameColor = "#FFFFFF";
    private const string NestedEventSeparatorColor = "#9E9E9E";

    private static readonly string[] NestedEventLevelColors = ["#00E5FF", "#FFD600", "#76FF03", "#FF6D00", "#FF1744"];

    /// <summary>
    /// An object "Shop" with children "Gun" = 3 and "Car" = true, in event "ui", reads: ui | Shop
    /// &gt; Gun=3 | Shop &gt; Car=true. Without parameters only the name is left.
    /// </summary>
    public static string Describe(string eventName, IReadOnlyList<AnalyticsEventParam> parameters) =>
        string.Join(Separator(" | "), [Colored(Escape(eventName), NestedEventNameColor), .. parameters.SelectMany(top => Paths(top, 0))]);

    private static IEnumerable<string> Paths(AnalyticsEventParam node, int level)
    {
        // Levels count from 0, and those past the end of the palette share its last colour: with
        // five colours, level 6 takes index 4.
        string color = NestedEventLevelColors[Math.Min(level, NestedEventLevelColors.Length - 1)];
        string key = Colored(Escape(node.Key), color);
        if (!node.IsObject)
            return [key + Separator("=") + Colored(ValueText(node.Value), color)];

        // An object without children still yields its own key; SelectMany alone would give no path
        // and drop it from the line.
        return node.Children.Count == 0
            ? [key]
            : node.Children.SelectMany(child => Paths(child, level + 1)).Select(rest => key + Separator(" > ") + rest);
    }

    /// <summary>
    /// The invariant culture keeps 1.5 from becoming "1,5" on some machines. Null, and any type not
    /// matched above, reads "null".
    /// </summary>
    private static string ValueText(object? value) => value switch
    {
        string text => Escape(text),
        bool flag => flag ? "true" : "false",
        IFormattable number => number.ToString(null, CultureInfo.InvariantCulture),
        _ => "null",
    };

    private static string Separator(string text) => Colored(text, NestedEventSeparatorColor);

    private static string Colored(string text, string color) => $"<color={color}>{text}</color>";

    /// <summary>
    /// The ampersand goes first. Replaced last, it would turn the "&amp;lt;" made from "&lt;" into
    /// "&amp;amp;lt;".
    /// </summary>
    private static string Escape(string text) => text.Replace("&", "&amp;").Replace("<", "&lt;").Replace(">", "&gt;");
}
