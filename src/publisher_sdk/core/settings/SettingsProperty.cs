namespace OstrelSDK.Module.Core.Data;

/// <summary>Gives a setting its name in a settings editor.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class SettingsProperty(string name) : Attribute
{
    public SettingsProperty(string name, Platform platform)
        : this(name) => Platform = platform;

    public string Name { get; } = name;

    public Platform? Platform { get; }
}

/// <summary>The platform to which a setting applies.</summary>
public enum Platform
{
    Android,
    Ios,
    WebGl,
}
