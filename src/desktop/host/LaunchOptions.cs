/*
 * Carries the launch choices to the host as one value.
 */
namespace Tarnwick.Desktop;

using Tarnwick.Data;

/// <summary>What the command line asked for.</summary>
internal sealed record LaunchOptions(string DataFolder, WindowSize Size, bool IsFullscreen, GameOptions Game)
{
    /// <summary>
    /// DoNotVerify gives the path even where the folder does not exist yet.
    /// </summary>
    public static string UsualDataFolder => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Tarnwick");
}
