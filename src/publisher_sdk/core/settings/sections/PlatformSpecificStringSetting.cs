namespace OstrelSDK.Module.Core.Data.ModulesSettings;

/// <summary>A text with one value for each phone platform.</summary>
public sealed class PlatformSpecificStringSetting
{
    public const string UnsupportedPlatformValue = "Unsupported platform";

    internal string _ios = "";
    internal string _android = "";

    public string CurrentPlatformValue => _android;
}
