/*
 * Parses text FBX by recursive descent over a queue of tokens. The constructor splits the whole
 * text, Read takes top-level nodes until the queue is empty, and ReadNode calls itself for
 * children. Next only looks; Take and Expect remove a token if it matches, so each method leaves
 * the queue at the first token that is not its own. FbxNumberTypes.Apply runs last, because a
 * number's type depends on its finished place in the tree.
 */
namespace Tarnwick.Toolkit.Fbx;

using System.Globalization;
using System.Text.RegularExpressions;

/// <summary>Reads FBX files that are text. It is strict: whatever does not add up is an error.</summary>
public sealed partial class FbxTextReader
{
    private readonly Queue<string> _tokens;

    /// <summary>
    /// A comment is matched as one token, so braces inside it vanish too. A semicolon in quoted
    /// text survives, as that token starts with the quote.
    /// </summary>
    private FbxTextReader(string text) =>
        _tokens = new Queue<string>(Token().Matches(text).Select(match => match.Value).Where(token => token[0] != ';'));

    /// <summary>
    /// Empty means the end, since the pattern cannot match an empty token.
    /// </summary>
    private string Next => _tokens.TryPeek(out string? token) ? token : "";

    /// <exception cref="InvalidDataException">The stream is not a whole, sound file.</exception>
    public static FbxDocument Read(Stream stream)
    {
        using var text = new StreamReader(stream, leaveOpen: true);
        var reader = new FbxTextReader(text.ReadToEnd());
        List<FbxNode> nodes = [];
        // At least one node is demanded, so an empty stream is an error.
        do
        {
            nodes.Add(reader.ReadNode(depth: 0));
        }
        while (reader.Next != "");

        // Without a single int as its version, the document keeps its default of 7400.
        FbxDocument document = nodes.Find(node => node.Name == "FBXHeaderExtension")?["FBXVersion"] is { Properties: [int version] }
            ? new FbxDocument { Version = version }
            : new FbxDocument();
        document.Children.AddRange(nodes);
        FbxNumberTypes.Apply(document);
        return document;
    }

    /// <summary>A comment, a quoted text, a name with its colon, a bare value, or any other single character.</summary>
    [GeneratedRegex("""
        ;[^\n]*|"[^"]*"|[\w|]+:|\*?[\w.+-]+|\S
        """)]
    private static partial Regex Token();

    private static bool IsName(string token) => token is [not '"', .., ':'];

    /// <summary>
    /// Order decides: T, Y, F and N are bools before other single letters are text, and quoted "Y"
    /// stays text. Numbers take the first type that fits: 5 is an int, 5000000000 a long, 0.5 a
    /// double.
    /// </summary>
    private static object Value(string token) => token switch
    {
        ['"', .. var text, '"'] => text.Replace("&quot;", "\""),
        "T" or "Y" => true,
        "F" or "N" => false,
        [var letter] when char.IsLetter(letter) => token,
        _ when int.TryParse(token, CultureInfo.InvariantCulture, out int small) => small,
        _ when long.TryParse(token, CultureInfo.InvariantCulture, out long large) => large,
        _ when double.TryParse(token, NumberStyles.Float, CultureInfo.InvariantCulture, out double real) => real,
        _ => throw Fault("a value", token),
    };

    private static InvalidDataException Fault(string expected, string found) =>
        new($"The FBX file has {(found == "" ? "nothing more" : $"\"{found}\"")} where {expected} belongs.");

    private FbxNode ReadNode(int depth)
    {
        if (!IsName(Next) || depth > FbxDocument.DeepestNesting)
            throw Fault("a node", Next);

        var node = new FbxNode(_tokens.Dequeue()[..^1]);

        // Embedded files are written as "Content: ," with their text on the next line.
        Take(",");
        // A node may have no values, in which case a brace, the end or the next node's name
        // follows.
        if (Next is not ("" or "{" or "}") && !IsName(Next))
            node.Properties.AddRange(ReadValues(ReadProperty));

        if (Take("{"))
        {
            // If the text ends early, ReadNode finds no name and throws, so this loop cannot run
            // on.
            while (!Take("}"))
                node.Add(ReadNode(depth + 1));
        }

        return node;
    }

    private object ReadProperty() => Next is ['*', ..] ? ReadArray() : ReadValue();

    private object ReadValue() => Value(_tokens.TryDequeue(out string? token) ? token : "");

    /// <summary>Reads <c>*3 { a: 1,2,3 }</c>, as the narrowest kind of array that holds it.</summary>
    private object ReadArray()
    {
        string length = _tokens.Dequeue()[1..];
        Expect("{");
        Expect("a:");
        List<object> values = Next == "}" ? [] : ReadValues(ReadValue);
        Expect("}");
        // The lengths are compared as text, so "*03" is refused even with three values.
        if (length != $"{values.Count}" || !values.TrueForAll(value => value is int or long or double))
            throw Fault($"an array of {length} numbers", $"{values.Count} values");

        // One double turns the whole array into doubles: 1, 2.5 gives 1.0, 2.5. Otherwise one long
        // widens it all. An empty array becomes int[].
        return values.TrueForAll(value => value is int) ? values.Cast<int>().ToArray()
            : values.Exists(value => value is double) ? values.Select(Convert.ToDouble).ToArray()
            : values.Select(Convert.ToInt64).ToArray();
    }

    /// <summary>
    /// A value must follow each comma, so a trailing one is an error.
    /// </summary>
    private List<object> ReadValues(Func<object> read)
    {
        List<object> values = [read()];
        while (Take(","))
            values.Add(read());
        return values;
    }

    private bool Take(string token) => Next == token && _tokens.TryDequeue(out _);

    private void Expect(string token)
    {
        if (!Take(token))
            throw Fault($"\"{token}\"", Next);
    }
}
