namespace CodeBase.Gameplay.Crafts;

using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>The text of a craft file.</summary>
public static class CraftJson
{
    // Far more than can be driven. A file that lists more would freeze the game while it loads.
    private const int MostParts = 2000;

    private static readonly JsonSerializerOptions Format = new()
    {
        PropertyNameCaseInsensitive = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Converters = { new FloatConverter(), new ParameterConverter() },
    };

    public static string Write(VehicleCraftSaveData craft) => JsonSerializer.Serialize(Checked(craft), Format);

    /// <exception cref="InvalidDataException">The file is too large, is not a craft, or has no part in it.</exception>
    public static VehicleCraftSaveData ReadFile(string path)
    {
        VehicleCraftSaveData craft = Read(BoundedFile.ReadJson(path));
        return Array.Exists(craft.EntitySaveDatas ?? [], part => !string.IsNullOrEmpty(part?.ResourceEntityID))
            ? craft
            : throw new InvalidDataException("The craft file holds no parts.");
    }

    /// <exception cref="InvalidDataException">The text is not a craft.</exception>
    public static VehicleCraftSaveData Read(string text)
    {
        try
        {
            return Checked(JsonSerializer.Deserialize<VehicleCraftSaveData>(text, Format)
                ?? throw new InvalidDataException("The craft file is empty."));
        }
        catch (JsonException exception)
        {
            throw new InvalidDataException("The craft file is damaged.", exception);
        }
    }

    private static VehicleCraftSaveData Checked(VehicleCraftSaveData craft) =>
        craft.EntitySaveDatas?.Length > MostParts
            ? throw new InvalidDataException($"A craft has at most {MostParts} parts.")
            : craft;

    /// <summary>Writes seven digits where they are enough and else nine, never the runtime's own shortest form.</summary>
    private sealed class FloatConverter : JsonConverter<float>
    {
        public override float Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            reader.TokenType != JsonTokenType.String ? reader.GetSingle()
            : float.TryParse(reader.GetString(), CultureInfo.InvariantCulture, out float value) ? value
            : throw new JsonException();

        public override void Write(Utf8JsonWriter writer, float value, JsonSerializerOptions options)
        {
            string text = value.ToString("G7", CultureInfo.InvariantCulture);
            if (!float.IsFinite(value))
            {
                writer.WriteStringValue(text);
                return;
            }

            if (float.Parse(text, CultureInfo.InvariantCulture) != value)
                text = value.ToString("G9", CultureInfo.InvariantCulture);

            writer.WriteRawValue(text.AsSpan().ContainsAny('.', 'E') ? text : text + ".0");
        }
    }

    /// <summary>What a part saves of its own is read by what it looks like.</summary>
    private sealed class ParameterConverter : JsonConverter<object>
    {
        public override object? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.TokenType switch
        {
            JsonTokenType.True or JsonTokenType.False => reader.GetBoolean(),
            JsonTokenType.Number => reader.TryGetInt64(out long whole) ? whole : reader.GetDouble(),
            JsonTokenType.String => reader.GetString(),
            _ => JsonElement.ParseValue(ref reader),
        };

        public override void Write(Utf8JsonWriter writer, object value, JsonSerializerOptions options) =>
            JsonSerializer.Serialize(writer, value, value.GetType(), options);
    }
}
