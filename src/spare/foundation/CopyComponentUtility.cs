using System.Reflection;

/// <summary>Gives one component the values that another's own class declares. Nothing uses it.</summary>
public static class CopyComponentUtility
{
    private const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <returns>The target, or nothing when the two are not of exactly the same class.</returns>
    public static T? GetCopyOf<T>(this Component target, T source) where T : Component
    {
        Type type = target.GetType();
        if (type != source.GetType())
            return null;

        // The private members of the engine's components tie each to its own place in the simulation, which two cannot share.
        bool copiesPrivate = type.Assembly != typeof(Component).Assembly;
        foreach (PropertyInfo property in type.GetProperties(Declared))
        {
            if (!property.CanRead || property.GetSetMethod(copiesPrivate) is null)
                continue;

            try
            {
                property.SetValue(target, property.GetValue(source));
            }
            catch (TargetInvocationException)
            {
                // A property that refuses its value is still covered by its field below.
            }
        }

        foreach (FieldInfo field in type.GetFields(Declared).Where(field => copiesPrivate || field.IsPublic))
            field.SetValue(target, field.GetValue(source));
        return (T)target;
    }

    public static T? AddComponent<T>(this SceneObject target, T source) where T : Component, new() => target.Add<T>().GetCopyOf(source);
}
