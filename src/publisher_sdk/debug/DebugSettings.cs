/*
 * Keeps three debug preferences in Preferences, with nothing cached here. Flags are stored as 1 or
 * 0, and a stored value above 0 reads as true.
 */
namespace OstrelSDK.Module.Debug;

/// <summary>The debug module's preferences. Nothing reads them.</summary>
public static class DebugSettings
{
    private const string FoldKey = "DebugFolding";
    private const string FontSizeKey = "DebugFontSize";
    private const string ModulesKey = "DebugModules";
    private const int DefaultFontSize = 30;

    public static bool IsFold { get => Preferences.GetInt(FoldKey) > 0; set => Preferences.SetInt(FoldKey, value ? 1 : 0); }

    /// <summary>
    /// Passes 30 as the fallback for when no size is stored.
    /// </summary>
    public static int FontSize { get => Preferences.GetInt(FontSizeKey, DefaultFontSize); set => Preferences.SetInt(FontSizeKey, value); }

    public static bool IsDebugModules { get => Preferences.GetInt(ModulesKey) > 0; set => Preferences.SetInt(ModulesKey, value ? 1 : 0); }
}
