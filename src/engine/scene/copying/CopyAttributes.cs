namespace Tarnwick.Engine;

/// <summary>A field whose value comes with a template. Like a public field, it is copied when its object is instantiated.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AuthoredAttribute : Attribute;

/// <summary>A class whose instances, or a field whose value, a copy refers to instead of duplicating.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Interface | AttributeTargets.Field)]
public sealed class SharedAttribute : Attribute;

/// <summary>Run-time state that a copy starts without, although it is public.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Field)]
public sealed class NotCopiedAttribute : Attribute;
