namespace OstrelSDK.Module.Core.Data;

/// <summary>Marks a setting that is a list.</summary>
public sealed class SettingsCollectionProperty(string name) : SettingsProperty(name);
