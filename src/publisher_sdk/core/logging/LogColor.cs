/*
 * Names colours as #RRGGBB strings, the form that fits the logger's colorHex, and builds the same
 * form from a Color's R, G and B.
 */
namespace OstrelSDK.Module.Core;

/// <summary>Colours for log lines. Nothing uses it.</summary>
public static class LogColor
{
    public const string Red = "#FF0000";
    public const string Black = "#000000";
    public const string Blue = "#0000FF";
    public const string Green = "#00FF00";
    public const string Cyan = "#00FFFF";
    public const string Gray = "#808080";
    public const string Magenta = "#FF00FF";
    public const string White = "#FFFFFF";
    public const string Yellow = "#FFEB04";

    public static string From(Color color) => $"#{ToByte(color.R):X2}{ToByte(color.G):X2}{ToByte(color.B):X2}";

    /// <summary>
    /// Clamping keeps a channel within two hex digits: 0.5 gives 127.5, rounded to 128 or 80 in
    /// hex, and 1.7 gives FF.
    /// </summary>
    private static int ToByte(float channel) => (int)MathF.Round(Math.Clamp(channel, 0f, 1f) * byte.MaxValue);
}
