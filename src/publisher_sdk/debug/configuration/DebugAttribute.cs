namespace OstrelSDK.Module.Debug.Attributes;

/// <summary>Marks a method that fills the panel, and its place among the others. Nothing reads it.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class DebugAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}
