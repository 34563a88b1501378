/*
 * Reflects over a component class when Of first meets it and caches the result by type. The
 * constructor indexes the class's methods by name; hook checks and message lookups then read that
 * index instead of reflecting again.
 */
namespace Tarnwick.Engine;

using System.Reflection;

/// <summary>What the engine needs to know about a component class, found out once.</summary>
internal sealed class ComponentTraits
{
    private const BindingFlags AnyInstance = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private static readonly Dictionary<Type, ComponentTraits> Known = [];

    private readonly ILookup<string, MethodInfo> _methods;

    private ComponentTraits(Type type)
    {
        // GetMethods leaves out private methods of base classes, so each class in the lineage is
        // asked for just what it declares itself.
        _methods = type.Lineage(below: typeof(Component)).Reverse()
            .SelectMany(owner => owner.GetMethods(AnyInstance | BindingFlags.DeclaredOnly))
            .ToLookup(method => method.Name);
        Order = type.GetCustomAttribute<RunOrderAttribute>()?.Order ?? 0;
        // Overrides reads _methods, so the lookup has to be filled before this.
        RepeatingHooks = [.. HookList.Repeating.Where(hook => Overrides(hook.Method)).Select(hook => hook.Hook)];
    }

    public int Order { get; }

    public Hook[] RepeatingHooks { get; }

    public static ComponentTraits Of(Type type) => Known.TryGetValue(type, out ComponentTraits? traits) ? traits : Known[type] = new(type);

    /// <summary>Whether the class overrides the hook of that name. Slow: ask once and keep the answer.</summary>
    public bool Overrides(string hook) => _methods[hook].Any(method => method.GetBaseDefinition().DeclaringType == typeof(Component));

    public MethodInfo? FindHandler(string message, object? argument)
    {
        if (!_methods.Contains(message))
            return null;

        // Null needs its own test because IsInstanceOfType(null) is false: it fits any parameter
        // that is not a value type. A method without parameters accepts any argument.
        return _methods[message].FirstOrDefault(method => method.GetParameters() switch
        {
            [] => true,
            [var only] => argument is null ? !only.ParameterType.IsValueType : only.ParameterType.IsInstanceOfType(argument),
            _ => false,
        });
    }
}
