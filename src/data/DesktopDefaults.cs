namespace Tarnwick.Data;

/// <summary>Preferences that suit a desktop, for a player who has not chosen any. The game's own defaults are meant for a phone.</summary>
internal static class DesktopDefaults
{
    private const string QualityKey = "ID_QUALITY_LEVEL";

    /// <summary>The first level with 60 frames a second and the short physics step.</summary>
    private const int Quality = 2;

    /// <summary>The only level that is playable when the processor does the drawing.</summary>
    private const int QualityWithoutGpu = 0;

    public static void Apply(bool hasGpu)
    {
        if (!Preferences.Has(QualityKey))
            Preferences.SetInt(QualityKey, hasGpu ? Quality : QualityWithoutGpu);
    }
}
