namespace Tarnwick.Data;

/// <summary>Preferences that suit a desktop, for a player who has not chosen any. The game's own defaults are meant for a phone.</summary>
internal static class DesktopDefaults
{
    private const string QualityKey = "ID_QUALITY_LEVEL";

    /// <summary>The first level with 60 frames a second and the short physics step.</summary>
    private const int Quality = 2;

    public static void Apply()
    {
        if (!Preferences.Has(QualityKey))
            Preferences.SetInt(QualityKey, Quality);
    }
}
