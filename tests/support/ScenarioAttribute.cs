namespace Tarnwick.Testing;

/// <summary>A test that the tour also plays in the real window, where its pictures are kept.</summary>
/// <param name="name">What the tour calls it: lower case, with hyphens.</param>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ScenarioAttribute(string name) : FactAttribute
{
    public string Name { get; } = name;
}
