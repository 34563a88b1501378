/*
 * Converts both ways by walking declared types rather than the data. ToNode and FromElement each
 * tell apart plain values, lists or arrays, and records, and call themselves for items and fields,
 * while FieldsOf gives both the same keys. When writing, the outermost type is taken from the
 * object itself, but below it what a derived class adds is left out of a field declared as its
 * base.
 */
namespace Tarnwick.Engine;

using System.Collections;
using System.Reflection;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;

/// <summary>Keeps a public field out of <see cref="FlatJson"/> text.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotStoredAttribute : Attribute;

/// <summary>
/// JSON for plain records: their public fields in declared order, a base class's first, each by its declared type.
/// Nothing is written as null. On reading, unknown keys are ignored and absent ones keep what the constructor gave.
/// </summary>
public static class FlatJson
{
    /// <summary>
    /// Named literals let NaN and the infinities through as strings, where the serializer would
    /// otherwise throw.
    /// </summary>
    private static readonly JsonSerializerOptions Compact = new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        NumberHandling = System.Text.Json.Serialization.JsonNumberHandling.AllowNamedFloatingPointLiterals,
    };

    private static readonly JsonSerializerOptions Indented = new(Compact) { WriteIndented = true };
    private static readonly Dictionary<Type, (string Key, FieldInfo Field)[]> Fields = [];

    public static string Write(object record, bool indented = false) =>
        ToNode(record, record.GetType()).ToJsonString(indented ? Indented : Compact);

    /// <exception cref="JsonException">The text is not JSON, or not of the record's shape.</exception>
    public static T Read<T>(string text) => (T)Read(text, typeof(T));

    public static object Read(string text, Type type)
    {
        using var document = JsonDocument.Parse(text);
        return FromElement(document.RootElement, type);
    }

    private static JsonNode ToNode(object? value, Type type)
    {
        if (IsPlain(type))
            return JsonSerializer.SerializeToNode(value ?? "", type, Compact)!;
        if (ItemTypeOf(type) is { } itemType)
        {
            IEnumerable items = value as IEnumerable ?? Array.Empty<object>();
            return new JsonArray([.. items.Cast<object?>().Select(item => ToNode(item, itemType))]);
        }

        // A null record is written as a newly constructed one. A record class must therefore not
        // have a stored field of its own type, which would go on without end; a list of them is
        // fine, as a null list becomes [].
        value ??= Activator.CreateInstance(type)!;
        return new JsonObject(FieldsOf(type).Select(
            member => KeyValuePair.Create(member.Key, (JsonNode?)ToNode(member.Field.GetValue(value), member.Field.FieldType))));
    }

    private static object FromElement(JsonElement element, Type type)
    {
        if (IsPlain(type))
            return element.Deserialize(type, Compact) ?? "";
        if (ItemTypeOf(type) is { } itemType)
            return ReadItems(Expect(element, JsonValueKind.Array), type, itemType);

        Expect(element, JsonValueKind.Object);
        // Held as an object, so that SetValue fills a struct in its box, too.
        object record = Activator.CreateInstance(type)!;
        foreach ((string key, FieldInfo field) in FieldsOf(type))
        {
            // Null counts as absent here, but not in a list: there a string item becomes empty and
            // a record item fails in Expect.
            if (element.TryGetProperty(key, out JsonElement value) && value.ValueKind != JsonValueKind.Null)
                field.SetValue(record, FromElement(value, field.FieldType));
        }

        return record;
    }

    private static object ReadItems(JsonElement items, Type type, Type itemType)
    {
        var array = Array.CreateInstance(itemType, items.GetArrayLength());
        foreach ((int index, JsonElement item) in items.EnumerateArray().Index())
            array.SetValue(FromElement(item, itemType), index);
        return type.IsArray ? array : Activator.CreateInstance(type, [array])!;
    }

    /// <summary>
    /// Checked up front because JsonElement answers a wrong kind with an InvalidOperationException,
    /// not the JsonException that Read promises.
    /// </summary>
    private static JsonElement Expect(JsonElement element, JsonValueKind kind) =>
        element.ValueKind == kind ? element : throw new JsonException($"Expected a value of kind {kind} but found {element.ValueKind}.");

    private static bool IsPlain(Type type) => type.IsPrimitive || type.IsEnum || type == typeof(string);

    private static Type? ItemTypeOf(Type type) =>
        type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GenericTypeArguments[0] : type.GetElementType();

    private static (string Key, FieldInfo Field)[] FieldsOf(Type type)
    {
        if (Fields.TryGetValue(type, out (string, FieldInfo)[]? known))
            return known;

        // Types in the namespace of Vector3 store X as x.
        bool isVector = type.Namespace == typeof(Vector3).Namespace;
        // Reflection promises no order of fields, hence the sort by token within each class. Keys
        // are field names, so after a renaming the old key is ignored and the field keeps its
        // constructor's value.
        return Fields[type] = [.. type.Lineage(below: typeof(object))
            .SelectMany(owner => owner
                .GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly)
                .OrderBy(field => field.MetadataToken))
            .Where(field => !field.IsDefined(typeof(NotStoredAttribute)))
            .Select(field => (isVector ? field.Name.ToLowerInvariant() : field.Name, field))];
    }
}
