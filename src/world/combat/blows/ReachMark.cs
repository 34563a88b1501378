using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Primitives;

/// <summary>For tuning blows: a ball that shows for a while where one was looked for.</summary>
internal static class ReachMark
{
    private const float Seconds = 2f;

    private static readonly Mesh Ball = PrimitiveMeshes.Sphere(1f, 12);

    public static void Show(Vector3 center, float radius)
    {
        var mark = new SceneObject("Reach") { Transform = { Position = center, LocalScale = new Vector3(radius) } };
        mark.Add(new MeshVisual { Mesh = Ball, CastsShadows = false });
        mark.Destroy(Seconds);
    }
}
