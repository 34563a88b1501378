namespace Tarnwick.Engine.Injection;

/// <summary>Marks a method named <c>Construct</c> that its object's maker calls with data, and that containers must leave alone.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class NotInjectedAttribute : Attribute;
