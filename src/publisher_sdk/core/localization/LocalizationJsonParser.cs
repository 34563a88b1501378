/*
 * Turns JSON into a LocalizationModel; malformed JSON is logged and answered with null, while
 * exceptions other than JsonException reach the caller.
 */
namespace OstrelSDK.Module.Core;

using System.Text.Json;

/// <summary>Reads a table of texts. Nothing uses it.</summary>
public static class LocalizationJsonParser
{
    public static LocalizationModel? Parse(string json)
    {
        try
        {
            return RecordJson.Read<LocalizationModel>(json);
        }
        catch (JsonException error)
        {
            Ostrel.Logger.LogError($"Failed to parse JSON: {error.Message}");
            return null;
        }
    }
}
