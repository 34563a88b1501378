/*
 * Converts between JSON text and loose object trees. Deserialize parses a document and lets Read
 * walk it recursively, choosing a .NET type for each number. Serialize sends one StringBuilder
 * through Write, which dispatches on the runtime type and recurses through maps and lists.
 */
namespace OstrelSDK.Module.Core;

using System.Collections;
using System.Text;
using System.Text.Json;

/// <summary>JSON for nested maps and lists of no fixed shape. What it writes is plain ASCII without white space.</summary>
public static class JsonUtility
{
    public static string Serialize(object? value)
    {
        var json = new StringBuilder();
        Write(json, value);
        return json.ToString();
    }

    /// <returns>Maps, lists, texts, booleans and numbers: floats and ints, or doubles and longs where those do not suffice.</returns>
    /// <exception cref="JsonException">The text is not JSON.</exception>
    public static object? Deserialize(string? json)
    {
        if (json is null)
            return null;

        // Read must copy everything out before the document is disposed, which is why arrays end
        // in ToList and not in a lazy sequence.
        using var document = JsonDocument.Parse(json);
        return Read(document.RootElement);
    }

    private static object? Read(JsonElement element) => element.ValueKind switch
    {
        JsonValueKind.Object => element.EnumerateObject().Select(member => KeyValuePair.Create(member.Name, Read(member.Value))).ToMap(),
        JsonValueKind.Array => element.EnumerateArray().Select(Read).ToList(),
        JsonValueKind.String => element.GetString(),
        JsonValueKind.Number => ReadNumber(element),
        JsonValueKind.True or JsonValueKind.False => element.GetBoolean(),
        _ => null,
    };

    private static EventMap ToMap(this IEnumerable<KeyValuePair<string, object?>> pairs) => ValueUtility.ToDictionary(pairs);

    private static object ReadNumber(JsonElement number)
    {
        // Works on the raw text because the notation decides the type: 1e3 gives a double, 1.0 a
        // float, 1 an int and 3000000000 a long.
        string text = number.GetRawText();
        if (text.AsSpan().ContainsAny('e', 'E'))
            return number.GetDouble();

        // A decimal too large for a float parses as infinity; the check sends it on to the double
        // at the end.
        if (text.Contains('.') && number.TryGetSingle(out float single) && float.IsFinite(single))
            return single;

        if (number.TryGetInt32(out int narrow))
            return narrow;

        // Without the cast to object, both branches would take the common type double, and a long
        // would lose its type and perhaps its low digits.
        return number.TryGetInt64(out long wide) ? wide : (object)number.GetDouble();
    }

    private static void Write(StringBuilder json, object? value)
    {
        switch (value)
        {
            case null:
                json.Append("null");
                break;
            case string text:
                WriteText(json, text);
                break;
            case bool flag:
                json.Append(flag ? "true" : "false");
                break;
            case IDictionary map:
                WriteMap(json, map);
                break;
            case IList list:
                WriteList(json, list);
                break;
            // These are written as bare numbers. NaN and the infinities have no JSON form, so they
            // miss the guards and reach the default arm, which writes them as quoted text, as it
            // does enum values.
            case sbyte or byte or short or ushort or int or uint or long or ulong or decimal:
            case float single when float.IsFinite(single):
            case double precise when double.IsFinite(precise):
                json.Append(ValueUtility.TextOf(value));
                break;
            default:
                WriteText(json, ValueUtility.TextOf(value));
                break;
        }
    }

    private static void WriteMap(StringBuilder json, IDictionary map)
    {
        string separator = "";
        json.Append('{');
        // Enumerating the non-generic interface yields DictionaryEntry for any key type; TextOf
        // then makes the key a text, as JSON demands.
        foreach (DictionaryEntry entry in map)
        {
            WriteText(json.Append(separator), ValueUtility.TextOf(entry.Key));
            Write(json.Append(':'), entry.Value);
            separator = ",";
        }

        json.Append('}');
    }

    private static void WriteList(StringBuilder json, IList list)
    {
        json.Append('[');
        for (int i = 0; i < list.Count; i++)
            Write(json.Append(i > 0 ? "," : ""), list[i]);

        json.Append(']');
    }

    private static void WriteText(StringBuilder json, string text)
    {
        json.Append('"');
        foreach (char character in text)
        {
            if (EscapeOf(character) is { } escape)
                json.Append(escape);
            else
                json.Append(character);
        }

        json.Append('"');
    }

    private static string? EscapeOf(char character) => character switch
    {
        '"' or '\\' => $"\\{character}",
        '\b' => "\\b",
        '\f' => "\\f",
        '\n' => "\\n",
        '\r' => "\\r",
        '\t' => "\\t",
        < ' ' or > '~' => $"\\u{(int)character:x4}",
        _ => null,
    };
}
