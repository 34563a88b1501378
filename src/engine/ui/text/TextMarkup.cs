/*
 * Turns a string into styled characters in one pass, appending them to the caller's list. Read
 * keeps a bold flag and a stack of colours; ApplyTag changes them and says whether it knew the
 * tag, and a tag it refuses is written out character by character.
 */
namespace Tarnwick.Engine.UI;

/// <summary>Reads the <c>color</c> and <c>b</c> tags of a text. Anything else between angle brackets is shown as it stands.</summary>
internal static class TextMarkup
{
    private const string ColorTag = "color=";

    private static readonly Dictionary<string, string> NamedColors = new(StringComparer.OrdinalIgnoreCase)
    {
        ["white"] = "#FFFFFF",
        ["black"] = "#000000",
        ["grey"] = "#9AA3B2",
        ["red"] = "#FF5A52",
        ["orange"] = "#FFA02E",
        ["yellow"] = "#FFDD45",
        ["green"] = "#55D97A",
        ["cyan"] = "#4FDDEB",
        ["blue"] = "#5AA2FF",
        ["purple"] = "#B887FF",
    };

    private static readonly (string Escape, char Character)[] Escapes = [("&lt;", '<'), ("&gt;", '>'), ("&amp;", '&')];

    public static void Read(string text, FontWeight weight, bool readsTags, List<StyledCharacter> characters)
    {
        Stack<Color>? colors = null;
        bool isBold = false;

        for (int i = 0; i < text.Length; i++)
        {
            int tagEnd = readsTags && text[i] == '<' ? text.IndexOf('>', i) : -1;
            if (tagEnd > 0 && ApplyTag(text[(i + 1)..tagEnd], colors ??= [], ref isBold))
                i = tagEnd;
            else
                characters.Add(Styled(readsTags && text[i] == '&' ? Unescape(text, ref i) : text[i]));
        }

        // A closed colour tag brings back the colour around it, while bold does not nest: one
        // closing tag returns to the caller's weight.
        StyledCharacter Styled(char value) => new(value, isBold ? FontWeight.Bold : weight, colors?.Count > 0 ? colors.Peek() : null);
    }

    /// <summary>Leaves the index on the last character that it has read.</summary>
    private static char Unescape(string text, ref int index)
    {
        foreach ((string escape, char character) in Escapes)
        {
            if (!text.AsSpan(index).StartsWith(escape))
                continue;

            // Read's loop steps over the last character itself, so &amp; moves the index by 4.
            // What it yields is not read again, so &amp;lt; shows as &lt; on screen.
            index += escape.Length - 1;
            return character;
        }

        return text[index];
    }

    private static bool ApplyTag(string tag, Stack<Color> colors, ref bool isBold)
    {
        if (tag is "b" or "/b")
            isBold = tag == "b";
        else if (tag == "/color")
            colors.TryPop(out _);
        else if (tag.StartsWith(ColorTag, StringComparison.Ordinal) && ReadColor(tag[ColorTag.Length..].Trim('"')) is { } color)
            colors.Push(color);
        else
            return false;

        return true;
    }

    /// <summary>
    /// A name outside the table goes to Color.TryParse as it stands; if that fails, the null makes
    /// the tag show as text.
    /// </summary>
    private static Color? ReadColor(string name) =>
        Color.TryParse(NamedColors.GetValueOrDefault(name, name), out Color color) ? color : null;
}
