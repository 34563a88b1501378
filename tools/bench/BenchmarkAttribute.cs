namespace Tarnwick.Bench;

/// <summary>Marks a public static method that measures something and writes its figures to a <see cref="Report"/>.</summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class BenchmarkAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
