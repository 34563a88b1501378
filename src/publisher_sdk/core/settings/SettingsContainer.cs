namespace OstrelSDK.Module.Core.Data;

/// <summary>Marks a settings section, for a settings editor.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class SettingsContainer(SettingsLevel level) : Attribute
{
    public SettingsLevel Level { get; } = level;
}

/// <summary>How deep in a settings editor a section is shown.</summary>
public enum SettingsLevel
{
    Core,
    Module,
    Service,
}
