namespace OstrelSDK.Module.Debug.Attributes;

/// <summary>Marks a class whose methods fill the panel, and its place among the others. Nothing reads it.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class CreateAndCallMethodsAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}
