/// <summary>
/// Forwards to the scene object, so that callers can switch it through any of its components.
/// </summary>
public static class OtherExtentions
{
    /// <summary>Switches the component's object.</summary>
    public static void SetActive(this Component component, bool active) => component.SceneObject.SetActive(active);

    public static void SetLayerRecursively(this SceneObject target, int layer) => target.SetLayerOfTree(layer);
}
