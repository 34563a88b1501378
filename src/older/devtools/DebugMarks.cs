/*
 * Draws its marks from two shared unit meshes, a box and a ball, which Show stretches, turns and
 * places. Nothing is kept between frames but the materials, so a lasting mark must be asked for
 * every frame.
 */
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Primitives;

/// <summary>Lines and dots that show for one frame, for trials that have nothing else to look at.</summary>
public static class DebugMarks
{
    private const float LineWidth = 0.015f;

    private static readonly Mesh Stick = PrimitiveMeshes.Box(1f, 1f, 1f), Ball = PrimitiveMeshes.Sphere(1f, 12);
    /// <summary>
    /// One unlit material for each colour, made at its first use and then reused.
    /// </summary>
    private static readonly Dictionary<Color, Material> Inks = [];

    public static void Dot(Vector3 point, float radius, Color color) => Show(Ball, color, new Vector3(radius), Quaternion.Identity, point);

    /// <summary>
    /// The box is stretched along Z and turned to face the end. From (0, 0, 0) to (0, 0, 4) it is 4
    /// long, with its middle at (0, 0, 2).
    /// </summary>
    public static void Line(Vector3 from, Vector3 to, Color color) =>
        Show(Stick, color, new Vector3(LineWidth, LineWidth, Vector3.Distance(from, to)), Quaternion.Looking(to - from), (from + to) / 2f);

    private static void Show(Mesh mesh, Color color, Vector3 size, Quaternion rotation, Vector3 middle)
    {
        if (!Inks.TryGetValue(color, out Material? ink))
            Inks[color] = ink = new Material { Color = color, IsLit = false };

        // Applied from left to right: the mesh is centred first, so that scaling and turning
        // happen about its middle, and moved last.
        Drawing.ShowOnce(mesh, ink, Matrix4x4.CreateTranslation(-mesh.Bounds.Center) * Matrix4x4.CreateScale(size)
            * Matrix4x4.CreateFromQuaternion(rotation) * Matrix4x4.CreateTranslation(middle));
    }
}
