namespace OstrelSDK.Module.Debug.Configuration;
/// <summary>A tab and the tabs under it. Labels are unique in the whole tree.</summary>
public readonly record struct TabConfig(string Label, params TabConfig[] SubTabs);
