namespace Tarnwick.Engine;

internal static class TypeLineage
{
    /// <summary>A type's base classes, oldest first, then the type itself; without <paramref name="below"/> and its bases.</summary>
    public static IEnumerable<Type> Lineage(this Type type, Type below) =>
        type == below || type.BaseType is null ? [] : type.BaseType.Lineage(below).Append(type);
}
