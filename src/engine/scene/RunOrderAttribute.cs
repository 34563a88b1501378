namespace Tarnwick.Engine;

/// <summary>
/// Makes a component class run its hooks before (negative) or after (positive) the others.
/// A class with a lower order is created and enabled before one with a higher order is created.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RunOrderAttribute(int order) : Attribute
{
    /// <summary>For the engine's own components, which the game's hooks expect to find ready.</summary>
    public const int Engine = -10_000;

    public int Order { get; } = order;
}
