/*
 * Finds types by filtering the loaded assemblies, then their types, then by parent or attribute.
 * The sequences are lazy, so the types are scanned again on each enumeration; keep a list if the
 * result is used repeatedly.
 */
namespace OstrelSDK.Module.Core;

using System.Reflection;

/// <summary>Searches the game's own assemblies for types.</summary>
public static class ReflectionUtility
{
    /// <summary>
    /// Compared with the start of the assembly's full name, so "System" also shuts out
    /// System.Text.Json.
    /// </summary>
    private static readonly string[] ForeignPrefixes = ["System", "Microsoft", "mscorlib", "netstandard", "Tarnwick.Engine"];

    public static IEnumerable<Assembly> GetAssemblies() => AppDomain.CurrentDomain.GetAssemblies()
        .Where(assembly => !ForeignPrefixes.Any(prefix => assembly.FullName?.StartsWith(prefix, StringComparison.Ordinal) == true));

    /// <summary>
    /// Interfaces and static classes count as abstract in reflection, so classesOnly: false alone
    /// still leaves interfaces out.
    /// </summary>
    public static IEnumerable<Type> GetTypes(bool classesOnly = true, bool includeAbstract = false) =>
        GetAssemblies().SelectMany(LoadableTypes).Where(type => (type.IsClass || !classesOnly) && (includeAbstract || !type.IsAbstract));

    public static IEnumerable<Type> GetChildrenTypes(Type parent, bool classesOnly = true, bool includeAbstract = false) =>
        GetTypes(classesOnly, includeAbstract).Where(type => type != parent && type.IsAssignableTo(parent));

    public static IEnumerable<Type> GetTypesWithAttributes<T>() where T : Attribute => GetTypes().Where(type => type.IsDefined(typeof(T)));

    public static IEnumerable<T> GetAttributes<T>() where T : Attribute => GetTypes().SelectMany(type => type.GetCustomAttributes<T>());

    private static IEnumerable<Type> LoadableTypes(Assembly assembly)
    {
        try
        {
            return assembly.GetTypes();
        }
        catch (ReflectionTypeLoadException error)
        {
            // Types holds null for each type that failed to load; OfType drops those and keeps the
            // rest.
            return error.Types.OfType<Type>();
        }
    }
}
