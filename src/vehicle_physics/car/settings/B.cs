/*
 * Loads the settings asset on first use and keeps it until a runtime reset clears it, after which
 * the next read loads it again.
 */
namespace Kestrow;

/// <summary>The kit's settings, from anywhere.</summary>
public static class B
{
    private static Settings? _settings;

    static B() => Runtime.OnReset(() => _settings = null);

    public static Settings Settings => _settings ??= Assets.ByPath.Load<Settings>(Settings.Path)!;

    public static GameSettings GameSettings => Settings.GameSettings;

    public static ResourcesSettings ResourcesSettings => Settings.ResourcesSettings;
}
