namespace OstrelSDK.Module.Core.Data;

/// <summary>Marks a flag set that a settings editor shows as toggles, each read through the named method.</summary>
public sealed class SettingsEnumToggleProperty(string name, string methodName) : SettingsProperty(name)
{
    public string MethodName { get; } = methodName;
}
