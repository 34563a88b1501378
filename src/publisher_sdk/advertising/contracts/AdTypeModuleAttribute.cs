namespace OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;

/// <summary>Marks a setting as belonging to one kind of ad, for a settings editor. Nothing is marked.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AdTypeModuleAttribute(AdType adModuleType) : Attribute
{
    public AdType AdModuleType { get; } = adModuleType;
}
