/*
 * Makes the solid scenery that the camera tests collide with: each piece is a scene object with a
 * box collider.
 */
namespace Tarnwick.Toolkit.Tests;

using Tarnwick.Engine.Physics;

/// <summary>Boxes to build a small map from.</summary>
internal static class Blocks
{
    public static SceneObject Box(Vector3 center, Vector3 size)
    {
        var box = new SceneObject("Box");
        box.Transform.Position = center;
        box.Add(new BoxCollider { Size = size });
        return box;
    }

    /// <summary>
    /// One unit thick and centred half a unit down, so its top is at y = 0.
    /// </summary>
    public static SceneObject Floor() => Box(new Vector3(0f, -0.5f, 0f), new Vector3(200f, 1f, 200f));

    public static SceneObject Crate(Vector3 center, float size = 1f)
    {
        SceneObject crate = Box(center, new Vector3(size));
        // The Body marks it as loose, and without gravity it hangs where it was put.
        crate.Add(new Body { UsesGravity = false });
        return crate;
    }
}
