namespace CodeBase.Gameplay.Crafts;

using System.Globalization;
using Newtonsoft.Json;

/// <summary>The text of a craft file.</summary>
public static class CraftJson
{
    // Far more than can be driven. A file that lists more would freeze the game while it loads.
    private const int MostParts = 2000;

    // What a file with that many comes to, and plenty to spare.
    private const int MostBytes = 6 * BoundedFile.Megabyte;
    private const int MostValues = 200_000;

    private static readonly JsonSerializerSettings Reading = new() { DateParseHandling = DateParseHandling.None };

    public static string Write(VehicleCraftSaveData craft) => JsonConvert.SerializeObject(Checked(craft), new FloatWriter());

    /// <exception cref="InvalidDataException">The file is too large, is not a craft, or has no part in it.</exception>
    public static VehicleCraftSaveData ReadFile(string path)
    {
        VehicleCraftSaveData craft = Read(BoundedFile.ReadJson(path, MostBytes, MostValues));
        return Array.Exists(craft.EntitySaveDatas ?? [], part => !string.IsNullOrEmpty(part?.ResourceEntityID))
            ? craft
            : throw new InvalidDataException("The craft file holds no parts.");
    }

    /// <exception cref="InvalidDataException">The text is not a craft.</exception>
    public static VehicleCraftSaveData Read(string text)
    {
        try
        {
            return Checked(JsonConvert.DeserializeObject<VehicleCraftSaveData>(text, Reading)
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
    private sealed class FloatWriter : JsonConverter<float>
    {
        public override bool CanRead => false;

        public override void WriteJson(JsonWriter writer, float value, JsonSerializer serializer)
        {
            if (!float.IsFinite(value))
            {
                writer.WriteValue(value);
                return;
            }

            string text = value.ToString("G7", CultureInfo.InvariantCulture);
            if (float.Parse(text, CultureInfo.InvariantCulture) != value)
                text = value.ToString("G9", CultureInfo.InvariantCulture);

            writer.WriteRawValue(text.AsSpan().ContainsAny('.', 'E') ? text : text + ".0");
        }

        public override float ReadJson(JsonReader reader, Type type, float existing, bool hasExisting, JsonSerializer serializer) =>
            throw new NotSupportedException();
    }
}
