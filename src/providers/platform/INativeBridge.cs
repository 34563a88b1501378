namespace Tarnwick.Providers;

/// <summary>Calls the platform's own classes by name.</summary>
public interface INativeBridge
{
    bool HasClass(string className);

    /// <exception cref="MissingMemberException">The platform has no such class.</exception>
    object? Call(string className, string method, params object?[] arguments);
}
