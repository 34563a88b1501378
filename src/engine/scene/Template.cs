namespace Tarnwick.Engine;

/// <summary>Makes object trees that are only there to be copied.</summary>
public static class Template
{
    /// <summary>
    /// Runs a function whose objects stay dormant: they can be read, searched and instantiated, but no hook of theirs runs
    /// and they are in no scene.
    /// </summary>
    public static T Build<T>(Func<T> build)
    {
        T result = default!;
        Scene.BuildDormant(() => result = build());
        return result;
    }

    /// <summary>Makes a dormant copy and drops it, so that the first real one finds the copiers of all its types compiled.</summary>
    public static void Rehearse(SceneObject template) => Scene.BuildDormant(() => TreeCopier.Copy(template));

    /// <summary>Copies the tree under a component's object and gives the component's twin in the copy.</summary>
    public static T Instantiate<T>(this T original, Transform? parent = null) where T : Component =>
        original.TwinIn(original.SceneObject.Instantiate(parent));

    public static T Instantiate<T>(this T original, Vector3 position, Quaternion rotation, Transform? parent = null) where T : Component =>
        original.TwinIn(original.SceneObject.Instantiate(position, rotation, parent));

    internal static T TwinIn<T>(this T original, SceneObject copy) where T : Component =>
        copy.GetAll<T>()[original.GetAll<T>().IndexOf(original)];
}
