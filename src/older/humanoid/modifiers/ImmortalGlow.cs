/*
 * Puts two materials on a body's renderers and takes them off again. Hide loads by the same paths
 * as Show, so nothing has to be remembered between the two calls.
 */
using Tarnwick.Engine.Rendering;

/// <summary>The golden look of a body that cannot be harmed.</summary>
public static class ImmortalGlow
{
    public const string ColorPath = "Materials/ImmortalColor";
    public const string OutlinePath = "Materials/ImmortalOutline";

    public static void Show(MeshRenderersContainer body)
    {
        body.ApplyMaterial(Assets.ByPath.Load<Material>(ColorPath));
        body.ApplyMaterial(Assets.ByPath.Load<Material>(OutlinePath));
    }

    public static void Hide(MeshRenderersContainer body)
    {
        body.RemoveMaterial(Assets.ByPath.Load<Material>(ColorPath));
        body.RemoveMaterial(Assets.ByPath.Load<Material>(OutlinePath));
    }
}
