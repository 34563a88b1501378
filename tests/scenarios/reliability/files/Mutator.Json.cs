/*
 * Changes the meaning of a JSON text while keeping its syntax. Restructure parses the text, picks
 * a node one to three times, and swaps it for something unfitting or removes it. Replacement
 * decides what goes in, by the kind of the node and with the other nodes as a source, and Replace
 * puts it into the tree. Text that is itself JSON is restructured in the same way, one level down.
 */
namespace Tarnwick.Scenarios.Reliability;

using System.Text.Json;
using System.Text.Json.Nodes;

// Well-formed JSON that makes no sense.
internal sealed partial class Mutator
{
    private const int MostNodes = 10_000;

    // A few, as many as would stall the physics on one spot, and more than a file may list.
    private static readonly int[] Counts = [12, 12, 1500, 12_000];
    private static readonly string[] OtherKinds = ["null", "null", "true", "7", "\"text\"", "[]", "{}", "[null]", "[[{}]]"];

    /// <summary>
    /// Written as JSON text. NaN and the infinities stand in quotes because JSON has no such
    /// numbers.
    /// </summary>
    private static readonly string[] Numbers =
    [
        "0", "-1", "2", "0.5", "1e-40", "1e-20", "-500", "9000", "99999", "1e9", "1e19", "-3.4e38", "1e39", "1e400",
        "2147483647", "-2147483648", "9223372036854775807", "-9223372036854775808",
        "\"NaN\"", "\"NaN\"", "\"Infinity\"", "\"-Infinity\"",
    ];

    private static readonly string[] Texts =
    [
        "\"\"", "\" \"", "\".\"", "\"..\"", "\"a\\u0000b\"", "\"CON\"", "\"AUTOSAVE\"", "\"MAP_EDITOR\"",
        "\"<color=#f><b>{0}\\n\\n\"", "\"\\ud83d\\ude00\\u202e\"",
        $"\"{new string('W', 40_000)}\"", "\"00000000-0000-0000-0000-000000000000\"",
        .. Yard.EscapingNames.Select(name => JsonSerializer.Serialize(name)),
    ];

    private string Restructure(string sound)
    {
        // A node cannot hold half of a surrogate pair, so it is put into the finished text.
        const string HalfAPair = "HALF-A-PAIR";
        JsonNode root = JsonNode.Parse(sound)!;
        // The nodes are listed anew each time, as the last change may have removed some or added
        // many. The loop ends early when no node is left, or when there are 10,000 or more, as
        // after an object was repeated 12,000 times.
        for (int left = random.Next(1, 4); left > 0 && Descendants(root).Take(MostNodes).ToList() is { Count: > 0 and < MostNodes } nodes; left--)
        {
            // Most of a file is numbers, but an id of the wrong kind reaches much further.
            JsonNode node = OneIn(4) && nodes.FindAll(IsId) is { Count: > 0 } ids ? Any(ids) : Any(nodes);
            // Taken before the change, since a node that has been replaced no longer has a parent
            // to give its path.
            string path = node.GetPath();
            string? replacement = OneIn(60) ? $"\"{HalfAPair}\"" : Replacement(node, nodes);
            Replace(node, replacement);
            _done.Add($"{path} = {replacement?[..Math.Min(replacement.Length, 60)] ?? "(removed)"}");
        }

        return root.ToJsonString().Replace(HalfAPair, "\\ud800");
    }

    /// <summary>
    /// Leaves out the node it is given, so each result has a parent, which Replace relies on. A
    /// JSON null has no node and is skipped.
    /// </summary>
    private static IEnumerable<JsonNode> Descendants(JsonNode node)
    {
        IEnumerable<JsonNode?> children = node is JsonObject members ? members.Select(member => member.Value) : node as JsonArray ?? [];
        return children.OfType<JsonNode>().SelectMany(child => Descendants(child).Prepend(child));
    }

    /// <summary>
    /// A null json removes an object's member, but in a list it only empties the place, so the
    /// length stays. The text "null" parses to null too, yet keeps the member, with null as its
    /// value.
    /// </summary>
    private static void Replace(JsonNode node, string? json)
    {
        JsonNode? replacement = json is null ? null : JsonNode.Parse(json);
        if (node.Parent is JsonArray items)
            items[node.GetElementIndex()] = replacement;
        else if (json is null)
            node.Parent!.AsObject().Remove(node.GetPropertyName());
        else
            node.Parent![node.GetPropertyName()] = replacement;
    }

    private bool IsId(JsonNode node) => node is JsonValue value && value.TryGetValue(out JsonElement element)
        && element.ValueKind == JsonValueKind.String && knownIds.Contains(element.GetString());

    private string? Replacement(JsonNode node, List<JsonNode> all)
    {
        if (OneIn(8))
            return null;
        // One in seven of the remaining seven eighths is again one in eight, so three quarters of
        // the nodes get a value chosen by their kind.
        if (OneIn(7))
            return Any(OtherKinds);

        return node.GetValueKind() switch
        {
            JsonValueKind.Number => Any(Numbers),
            JsonValueKind.String => OtherText(node.GetValue<string>(), all),
            JsonValueKind.Array when node is JsonArray { Count: > 0 } items => Repeated(Any([.. items])?.ToJsonString() ?? "null"),
            JsonValueKind.True or JsonValueKind.False => node.GetValue<bool>() ? "false" : "true",
            _ => OfTheSameKind(node.GetValueKind(), all),
        };
    }

    private string OtherText(string text, List<JsonNode> all)
    {
        if (text.StartsWith("{\"", StringComparison.Ordinal) && !text.Contains("\\ud800") && !OneIn(4))
            return JsonSerializer.Serialize(Restructure(text));
        // Ids go between the quotes as they are, so they must not hold anything that JSON has to
        // escape.
        if (knownIds.Contains(text) && !OneIn(3))
            return $"\"{Any(knownIds)}\"";

        return OneIn(3) ? OfTheSameKind(JsonValueKind.String, all) : Any(Texts);
    }

    /// <summary>
    /// The node being replaced is itself in the list, so there is always a choice, and it may be
    /// drawn and stay as it was.
    /// </summary>
    private string OfTheSameKind(JsonValueKind kind, List<JsonNode> all) =>
        Any(all.FindAll(other => other.GetValueKind() == kind)).ToJsonString();

    /// <summary>
    /// An item of 1000 characters or more is only doubled, which keeps the longest list near 12
    /// million characters.
    /// </summary>
    private string Repeated(string item) =>
        $"[{string.Join(',', Enumerable.Repeat(item, item.Length < 1000 ? Any(Counts) : 2))}]";
}
