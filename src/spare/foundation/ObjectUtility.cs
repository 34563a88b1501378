using System.Reflection;

/// <summary>Destroys, copies and reorders components without knowing their classes. Nothing uses it.</summary>
public static class ObjectUtility
{
    /// <summary>Destroys a component or a whole object: at the end of the frame, or at once when it is in a template.</summary>
    public static void Destroy(SceneElement target)
    {
        switch (target, target.SceneObject.IsDormant)
        {
            case (Component component, true): component.DestroyComponentNow(); break;
            case (Component component, false): component.DestroyComponent(); break;
            case (_, true): target.SceneObject.DestroyNow(); break;
            default: target.SceneObject.Destroy(); break;
        }
    }

    /// <summary>Whether the field's value comes with a template.</summary>
    public static bool IsEngineSerialized(FieldInfo field) =>
        field.IsPublic ? !field.IsDefined(typeof(NotCopiedAttribute)) : field.IsDefined(typeof(AuthoredAttribute));

    public static bool IsEngineSerialized(PropertyInfo property) => property.CanRead && property.GetSetMethod() is not null;

    /// <summary>Copies what comes with a template. A member that the destination cannot take is logged and skipped.</summary>
    public static void CopySerializedMembersTo(object source, object destination)
    {
        const BindingFlags AnyInstance = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        foreach (FieldInfo field in source.GetType().GetFields(AnyInstance).Where(IsEngineSerialized))
            TryCopy("field", field.Name, () => field.SetValue(destination, field.GetValue(source)));
        foreach (PropertyInfo property in source.GetType().GetProperties(AnyInstance).Where(IsEngineSerialized))
            TryCopy("property", property.Name, () => property.SetValue(destination, property.GetValue(source)));

        void TryCopy(string kind, string name, Action copy)
        {
            try
            {
                copy();
            }
            catch (Exception exception) when (exception is ArgumentException or TargetException or TargetInvocationException)
            {
                Log.Error($"Failed to copy {kind}: {name} from {source.GetType().Name} to {destination.GetType().Name}");
            }
        }
    }

    /// <summary>Moves a component among those of its object, which decides what searches find first.</summary>
    public static void SetIndex(Component component, int index)
    {
        if (index >= 0 && index < component.SceneObject.Components.Length)
            component.SceneObject.MoveComponent(component, index);
        else
            Log.Error($"Failed to move component {component.GetType().Name} to index {index} on {component.SceneObject.Name}.");
    }
}
