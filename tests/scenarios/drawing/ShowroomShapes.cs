/*
 * Generates the ball, cube and worm meshes from formulas, once, and keeps them in static
 * properties. The ball and the worm come from one lathe that turns a profile around the vertical
 * axis; the worm then receives skin weights and bind poses for two bones. The cube is built face
 * by face.
 */
namespace Tarnwick.Scenarios.Showroom;

using Tarnwick.Engine.Rendering;

/// <summary>The few meshes of the drawing showroom, made without the game's modelling kit so that they test the renderer alone.</summary>
internal static class ShowroomShapes
{
    private const int Sides = 32;
    private const int Rings = 32;

    public static Mesh Ball { get; } = Lathe(t => new Vector2(MathF.Sin(t * MathF.PI), -MathF.Cos(t * MathF.PI)) * 0.5f);

    public static Mesh Cube { get; } = MakeCube();

    /// <summary>Two metres tall, with a bone at its foot and one at its middle.</summary>
    public static Mesh Worm { get; } = MakeWorm();

    /// <summary>
    /// Each face has four vertices of its own, 24 in all, because the faces need different normals
    /// at a shared corner. A face starts as a unit square at depth -0.5 and is turned to point
    /// outwards. Face 2 owns vertices 8 to 11 and the triangles 8, 9, 10 and 8, 10, 11.
    /// </summary>
    private static Mesh MakeCube()
    {
        Vector3[] faces = [Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitX, -Vector3.UnitY, -Vector3.UnitZ];
        Vector2[] corners = [new(0f, 0f), new(0f, 1f), new(1f, 1f), new(1f, 0f)];
        return new Mesh
        {
            Positions =
                [.. from face in faces from uv in corners select Quaternion.Looking(-face) * (new Vector3(uv, 0f) - new Vector3(0.5f))],
            Normals = [.. from face in faces from _ in corners select face],
            Uvs = [.. faces.SelectMany(_ => corners)],
            Triangles =
                [.. from face in Enumerable.Range(0, faces.Length) from corner in (int[])[0, 1, 2, 0, 2, 3] select face * 4 + corner],
        };
    }

    private static Mesh MakeWorm()
    {
        // At t = 1 the sine of the rounded pi is slightly below zero, and its square root would be
        // NaN without the Max.
        Mesh worm = Lathe(t => new Vector2(0.3f * MathF.Sqrt(Math.Max(MathF.Sin(t * MathF.PI), 0f)), 1f - MathF.Cos(t * MathF.PI)));
        // Between heights 0.6 and 1.4 the weight passes from bone 0 to bone 1, with an even split
        // at 1.0, where the worm bends.
        worm.Weights = [.. worm.Positions.Select(point => SkinWeights.Blend(0, 1, Maths.InverseLerp(0.6f, 1.4f, point.Y)))];
        worm.BindPoses = [Matrix4x4.Identity, Matrix4x4.CreateTranslation(0f, -1f, 0f)];
        return worm;
    }

    /// <summary>
    /// The profile takes 0 to 1 and returns radius and height. It must climb from bottom to top, or
    /// the triangles face inwards.
    /// </summary>
    private static Mesh Lathe(Func<float, Vector2> profile)
    {
        var positions = new List<Vector3>();
        var triangles = new List<int>();
        for (int ring = 0; ring <= Rings; ring++)
        {
            (float radius, float height) = (profile((float)ring / Rings).X, profile((float)ring / Rings).Y);
            for (int side = 0; side < Sides; side++)
            {
                // The remainder joins the last side to the first: on ring 0, side 31 is followed
                // by vertex 0.
                positions.Add(Quaternion.Around(Vector3.Up, 360f * side / Sides) * new Vector3(0f, height, radius));
                (int here, int next) = (ring * Sides + side, ring * Sides + (side + 1) % Sides);
                if (ring < Rings)
                    triangles.AddRange(here, next, next + Sides, here, next + Sides, here + Sides);
            }
        }

        var mesh = new Mesh { Positions = [.. positions], Triangles = [.. triangles] };
        mesh.ComputeNormals();
        return mesh;
    }
}
