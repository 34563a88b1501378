/*
 * Turns a craft into JSON and back. Write formats floats through FloatWriter so that each finite
 * one reads back as the same value, and Read turns JSON errors and a missing object into
 * InvalidDataException, so callers have one type to catch.
 */
namespace CodeBase.Gameplay.Crafts;

using System.Globalization;
using Newtonsoft.Json;

/// <summary>The text of a craft file.</summary>
public static class CraftJson
{
    /// <summary>
    /// Text that looks like a date stays the text it was.
    /// </summary>
    private static readonly JsonSerializerSettings Reading = new() { DateParseHandling = DateParseHandling.None };

    public static string Write(VehicleCraftSaveData craft) => JsonConvert.SerializeObject(craft, new FloatWriter());

    /// <exception cref="InvalidDataException">The text is not a craft.</exception>
    public static VehicleCraftSaveData Read(string text)
    {
        try
        {
            // Empty text and a bare null both deserialize to null. The exception thrown here is no
            // JsonException, so it passes the catch below unwrapped.
            return JsonConvert.DeserializeObject<VehicleCraftSaveData>(text, Reading)
                ?? throw new InvalidDataException("The craft file is empty.");
        }
        catch (JsonException exception)
        {
            throw new InvalidDataException("The craft file is damaged.", exception);
        }
    }

    /// <summary>Writes seven digits where they are enough and else nine, never the runtime's own shortest form.</summary>
    private sealed class FloatWriter : JsonConverter<float>
    {
        /// <summary>
        /// Leaves reading to the serializer, which therefore does not call ReadJson.
        /// </summary>
        public override bool CanRead => false;

        public override void WriteJson(JsonWriter writer, float value, JsonSerializer serializer)
        {
            if (!float.IsFinite(value))
            {
                writer.WriteValue(value);
                return;
            }

            string text = value.ToString("G7", CultureInfo.InvariantCulture);
            // 0.1 survives as 0.1, but a third gives 0.3333333, which parses to a neighbouring
            // float, so 0.333333343 is written.
            if (float.Parse(text, CultureInfo.InvariantCulture) != value)
                text = value.ToString("G9", CultureInfo.InvariantCulture);

            // 2 becomes 2.0, while 1E+10 stays as it is, since a suffix after the exponent would
            // break the number.
            writer.WriteRawValue(text.AsSpan().ContainsAny('.', 'E') ? text : text + ".0");
        }

        public override float ReadJson(JsonReader reader, Type type, float existing, bool hasExisting, JsonSerializer serializer) =>
            throw new NotSupportedException();
    }
}
