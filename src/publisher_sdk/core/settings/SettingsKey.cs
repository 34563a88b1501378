namespace OstrelSDK.Module.Core.Data;

/// <summary>Marks the field by which the entries of a list setting are told apart.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SettingsKey : Attribute;
