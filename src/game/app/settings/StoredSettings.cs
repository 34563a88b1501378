namespace Game.Settings;

/// <summary>What the groups of settings share: defaults, switches and their change event.</summary>
public abstract class StoredSettings : ISettings
{
    public event Action? Changed;

    protected static void WriteDefault(string key, int value)
    {
        if (!Preferences.Has(key))
            Preferences.SetInt(key, value);
    }

    protected static bool IsOn(string key) => Preferences.GetInt(key) == 1;

    protected static void Switch(string key) => Preferences.SetInt(key, IsOn(key) ? 0 : 1);

    protected void RaiseChanged() => Changed?.Invoke();
}
