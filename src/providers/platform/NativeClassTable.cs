/*
 * Looks up one handler by class name and gives it the method name and arguments, so each handler
 * sorts out its own methods.
 */
namespace Tarnwick.Providers;

/// <summary>A bridge to classes that are plain handlers in a table.</summary>
public sealed class NativeClassTable : INativeBridge
{
    private readonly Dictionary<string, Handler> _classes = [];

    public delegate object? Handler(string method, object?[] arguments);

    /// <summary>
    /// Registering a name again replaces its handler.
    /// </summary>
    public void Register(string className, Handler handler) => _classes[className] = handler;

    public bool HasClass(string className) => _classes.ContainsKey(className);

    public object? Call(string className, string method, params object?[] arguments) =>
        _classes.TryGetValue(className, out Handler? handler) ? handler(method, arguments)
            : throw new MissingMemberException(className, method);
}
