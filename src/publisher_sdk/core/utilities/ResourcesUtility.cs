/*
 * Loads assets by path and can instantiate a template, logging an error and returning null when it
 * is missing.
 */
namespace OstrelSDK.Module.Core;

/// <summary>Loads what the SDK finds by resource path.</summary>
public static class ResourcesUtility
{
    public static T? Load<T>(string path) where T : class => Assets.ByPath.Load<T>(path);

    public static T? LoadAndInstantiate<T>(string path, Transform? parent = null) where T : class
    {
        if (Load<SceneObject>(path) is not { } template)
        {
            Ostrel.Logger.LogError($"Prefab [path: {path}] not found");
            return null;
        }

        SceneObject instance = template.Instantiate(parent);
        Ostrel.Logger.LogInfo($"Prefab instantiated [{instance.Name}] with type [{typeof(T)}]");
        // T may be SceneObject itself, which the cast serves; for a component type the cast gives
        // null and Get looks it up.
        return instance as T ?? instance.Get<T>();
    }
}
