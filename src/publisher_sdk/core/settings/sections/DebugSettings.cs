namespace OstrelSDK.Module.Core.Data.ModulesSettings;

/// <summary>The switch of the debug panel. Nothing reads it.</summary>
[SettingsContainer(SettingsLevel.Module)]
public sealed class DebugSettings
{
    internal bool _isDebug;

    public bool IsDebug => _isDebug;
}
