namespace OstrelSDK.Module.Core.Data.ModulesSettings;

/// <summary>The switch of the debug panel.</summary>
[SettingsContainer(SettingsLevel.Module)]
public sealed class DebugSettings
{
    internal bool _isDebug;

    public bool IsDebug => _isDebug;
}
