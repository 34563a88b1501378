/*
 * Builds each shape by the same path: a method works out how many vertices and triangles it needs,
 * opens a Draft of that size, writes vertices by index and triangles one after another, and
 * returns the mesh from Finish. Counts, index sums and loops depend on one another, so a change to
 * one must reach the rest. Vertices are doubled at sharp edges, where each face needs its own
 * normal, and at seams, where the texture ends and begins in one place.
 */
namespace SceneGizmo;

using Tarnwick.Engine.Rendering;

/// <summary>The meshes of handles. Angles are in radians, and run from +X towards +Z. Every call makes a new mesh.</summary>
public static class MeshUtils
{
    private static readonly Vector2 Middle = new(0.5f);

    /// <summary>Capped, and standing on the origin along +Y.</summary>
    public static Mesh CreateCone(float height, float bottomRadius, float topRadius, int sideCount, int heightSegmentCount = 1)
    {
        int n = sideCount;
        // Vertex 0 is the bottom centre, 1 to n the bottom rim, n + 1 the top centre, n + 2 to 2n
        // + 1 the top rim, and the side starts here. With 8 sides and one height segment that
        // makes 9 + 9 + 18 = 36 vertices.
        int sides = 2 * n + 2;
        var mesh = new Draft((n + 1 + n * heightSegmentCount) * 2 + 2, triangles: 4 * n);
        Vector3 top = Vector3.Up * height;

        mesh.Vertex(0, Vector3.Zero, Vector3.Down, Middle);
        mesh.Vertex(n + 1, top, Vector3.Up, Middle);
        for (int i = 1; i <= n; i++)
        {
            mesh.Vertex(i, Around(i, n) * bottomRadius, Vector3.Down, OnDisc(Around(i, n)));
            mesh.Vertex(n + 1 + i, top + Around(i, n) * topRadius, Vector3.Up, OnDisc(Around(i + 1, n)));
        }

        // Each column of the side is a pair, top and then bottom, which is the layout Band joins.
        for (int j = 0; j <= n; j++)
        {
            mesh.Vertex(sides + 2 * j, top + Around(j, n) * topRadius, Around(j, n), new Vector2((float)j / n, 1f));
            mesh.Vertex(sides + 2 * j + 1, Around(j, n) * bottomRadius, Around(j, n), new Vector2((float)j / n, 0f));
        }

        // The remainder closes the fan: with 8 sides, the last triangle joins rim vertex 8 to 1.
        for (int i = 1; i <= n; i++)
            mesh.Triangle(0, i, i % n + 1);
        for (int i = 1; i <= n; i++)
            mesh.Triangle(n + 2 + i % n, n + 1 + i, n + 1);
        mesh.Band(sides, n);
        return mesh.Finish();
    }

    /// <summary>Centred. Mind the order: the depth runs along X, the width along Y and the height along Z.</summary>
    public static Mesh CreateBox(float width, float height, float depth)
    {
        ReadOnlySpan<Vector3> normals = [Vector3.Down, Vector3.Left, Vector3.Forward, Vector3.Back, Vector3.Right, Vector3.Up];
        ReadOnlySpan<Vector2> corners = [new(1f, 1f), new(0f, 1f), new(0f, 0f), new(1f, 0f)];
        var size = new Vector3(depth, width, height);
        var mesh = new Draft(normals.Length * corners.Length, triangles: normals.Length * 2);
        int next = 0;
        foreach (Vector3 normal in normals)
        {
            // Shifting the components of an axis vector gives a perpendicular one: up (0, 1, 0)
            // yields u = (0, 0, 1), and the cross product then gives v = (-1, 0, 0). Together they
            // span the face.
            var u = new Vector3(normal.Z, normal.X, normal.Y);
            var v = Vector3.Cross(u, normal);
            // These name four corners that are written just below. They come first because that
            // loop advances next; Draft accepts either order.
            mesh.Triangle(next + 3, next + 1, next);
            mesh.Triangle(next + 3, next + 2, next + 1);
            foreach (Vector2 uv in corners)
                mesh.Vertex(next++, (normal / 2f + u * (uv.X - 0.5f) + v * (uv.Y - 0.5f)) * size, normal, uv);
        }

        return mesh.Finish();
    }

    /// <summary>A ring about the Y axis.</summary>
    public static Mesh CreateTorus(float radius, float thickness, int radiusSegmentCount, int sideCount)
    {
        int ring = sideCount + 1;
        var mesh = new Draft((radiusSegmentCount + 1) * ring, triangles: 2 * radiusSegmentCount * sideCount);
        for (int i = 0; i <= radiusSegmentCount; i++)
        {
            Vector3 outwards = Around(i, radiusSegmentCount);
            for (int j = 0; j <= sideCount; j++)
            {
                // Around serves here as cosine (X) and sine (Z): j = 0 is the top of the pipe, and
                // a quarter of the way round is its outermost line. Thickness is thus the pipe's
                // radius, not its diameter.
                Vector3 normal = Vector3.Up * Around(j, sideCount).X + outwards * Around(j, sideCount).Z;
                int here = i * ring + j;
                mesh.Vertex(
                    here, outwards * radius + normal * thickness, normal, new Vector2((float)i / radiusSegmentCount, (float)j / sideCount));
                if (i < radiusSegmentCount && j < sideCount)
                    mesh.Quad(here, here + ring, here + ring + 1, here + 1);
            }
        }

        return mesh.Finish();
    }

    /// <summary>A fan about an axis, which begins in the direction of the start point.</summary>
    public static Mesh CreateArc(Vector3 center, Vector3 startPoint, Vector3 axis, float radius, float angle, int segmentCount)
    {
        Vector3 spoke = (startPoint - center).Normalized * radius;
        var mesh = new Draft(segmentCount + 2, triangles: segmentCount);
        mesh.Vertex(segmentCount + 1, center, Vector3.Up, Middle);
        for (int i = 0; i <= segmentCount; i++)
        {
            // Stays in radians for Towards and becomes degrees for the quaternion. Half a turn in
            // 4 segments puts the rim at 0, 45, 90, 135 and 180 degrees.
            float swept = angle * i / segmentCount;
            mesh.Vertex(i, center + Quaternion.Around(axis, swept * Maths.RadiansToDegrees) * spoke, Vector3.Up, OnDisc(Towards(swept)));
            if (i < segmentCount)
                mesh.Triangle(segmentCount + 1, i, i + 1);
        }

        return mesh.Finish();
    }

    /// <summary>A level fan about the origin.</summary>
    public static Mesh CreateArc(float radius, float angle, int segmentCount) =>
        CreateArc(Vector3.Zero, Vector3.Right, Vector3.Down, radius, angle, segmentCount);

    /// <summary>Level and centred, with its height along Z.</summary>
    public static Mesh CreateGrid(float width, float height, int segmentsX, int segmentsY)
    {
        int row = segmentsX + 1;
        var mesh = new Draft(row * (segmentsY + 1), triangles: 2 * segmentsX * segmentsY);
        for (int i = 0; i <= segmentsY; i++)
        {
            for (int j = 0; j <= segmentsX; j++)
            {
                var uv = new Vector2((float)j / segmentsX, (float)i / segmentsY);
                int here = i * row + j;
                mesh.Vertex(here, new Vector3((uv.X - 0.5f) * width, 0f, (uv.Y - 0.5f) * height), Vector3.Up, uv);
                // Vertices outnumber cells by one each way: 2 by 1 segments have 3 × 2 = 6
                // vertices but 2 cells, so none starts in the last row or column.
                if (i == segmentsY || j == segmentsX)
                    continue;

                mesh.Triangle(here + row, here + 1, here);
                mesh.Triangle(here + row, here + row + 1, here + 1);
            }
        }

        return mesh.Finish();
    }

    /// <summary>A pipe that stands on the origin. The radii are those of the middle of its wall.</summary>
    public static Mesh CreateTube(
        float height, int sideCount, float bottomRadius, float bottomThickness, float topRadius, float topThickness)
    {
        // The bottom, top, outside and inside each have a run of this length, in that order.
        int band = 2 * (sideCount + 1);
        var mesh = new Draft(4 * band, triangles: 8 * sideCount);
        for (int j = 0; j <= sideCount; j++)
        {
            Vector3 outwards = Around(j, sideCount);
            float share = (float)j / sideCount;
            // A side of -1 is the inner edge of the wall and 1 the outer: radius 1 and thickness
            // 0.2 give 0.9 and 1.1.
            Vector3 Bottom(float side) => outwards * (bottomRadius + side * bottomThickness / 2f);
            Vector3 Top(float side) => outwards * (topRadius + side * topThickness / 2f) + Vector3.Up * height;

            mesh.Pair(2 * j, Bottom(-1f), Bottom(1f), Vector3.Down, new Vector2(0f, share), Vector2.UnitX);
            mesh.Pair(band + 2 * j, Top(-1f), Top(1f), Vector3.Up, new Vector2(0f, share), Vector2.UnitX);
            mesh.Pair(2 * band + 2 * j, Top(1f), Bottom(1f), outwards, new Vector2(share, 0f), Vector2.UnitY);
            mesh.Pair(3 * band + 2 * j, Top(-1f), Bottom(-1f), -outwards, new Vector2(share, 0f), Vector2.UnitY);
        }

        // Bottom and top both list the inner edge first, and outside and inside both list the top
        // first, so one of each couple is reversed to face the opposite way.
        mesh.Band(0, sideCount, isReversed: true);
        mesh.Band(band, sideCount);
        mesh.Band(2 * band, sideCount);
        mesh.Band(3 * band, sideCount, isReversed: true);
        return mesh.Finish();
    }

    public static Mesh CreateSphere(float radius, int longitudeCount, int latitudeCount)
    {
        int ring = longitudeCount + 1;
        // The north pole is vertex 0 and the rings follow from 1. With 8 longitudes and 4
        // latitudes a ring has 9 vertices, and the south pole is 4 × 9 + 1 = 37.
        int southPole = ring * latitudeCount + 1;
        var mesh = new Draft(southPole + 1, triangles: 2 * longitudeCount * latitudeCount);
        mesh.Vertex(0, Vector3.Up * radius, Vector3.Up, Vector2.UnitY);
        mesh.Vertex(southPole, Vector3.Down * radius, Vector3.Down, Vector2.Zero);
        for (int k = 0; k < longitudeCount; k++)
            mesh.Triangle(k + 2, k + 1, 0);

        for (int j = 1; j <= latitudeCount; j++)
        {
            // The poles are not among the rings, hence the + 1: 3 latitudes lie at 0.25, 0.5 and
            // 0.75 of the way down, the middle one on the equator.
            float descent = (float)j / (latitudeCount + 1);
            for (int k = 0; k <= longitudeCount; k++)
            {
                Vector3 normal = Around(k, longitudeCount) * float.SinPi(descent) + Vector3.Up * float.CosPi(descent);
                int here = (j - 1) * ring + k + 1;
                mesh.Vertex(here, normal * radius, normal, new Vector2((float)k / longitudeCount, 1f - descent));
                if (j < latitudeCount && k < longitudeCount)
                    mesh.Quad(here, here + 1, here + ring + 1, here + ring);
            }
        }

        // Counts back from the pole through the last ring, whose final vertex is southPole - 1.
        for (int k = 0; k < longitudeCount; k++)
            mesh.Triangle(southPole, southPole - 2 - k, southPole - 1 - k);
        return mesh.Finish();
    }

    private static Vector3 Towards(float angle) => new(MathF.Cos(angle), 0f, MathF.Sin(angle));

    /// <summary>The last step of a ring lands exactly on its first.</summary>
    private static Vector3 Around(int step, int steps) => Towards(MathF.Tau * (step % steps) / steps);

    private static Vector2 OnDisc(Vector3 direction) => Middle + direction.XZ / 2f;

    /// <summary>A mesh's arrays at their final size.</summary>
    private sealed class Draft(int vertices, int triangles)
    {
        private readonly Vector3[] _positions = new Vector3[vertices];
        private readonly Vector3[] _normals = new Vector3[vertices];
        private readonly Vector2[] _uvs = new Vector2[vertices];
        private readonly int[] _corners = new int[triangles * 3];
        /// <summary>
        /// The next free place in _corners. Triangles beyond the announced number would run off the
        /// array, and missing ones would stay 0, 0, 0.
        /// </summary>
        private int _filled;

        public void Vertex(int index, Vector3 position, Vector3 normal, Vector2 uv) =>
            (_positions[index], _normals[index], _uvs[index]) = (position, normal, uv);

        public void Pair(int index, Vector3 first, Vector3 second, Vector3 normal, Vector2 uv, Vector2 uvStep)
        {
            Vertex(index, first, normal, uv);
            Vertex(index + 1, second, normal, uv + uvStep);
        }

        public void Triangle(int a, int b, int c)
        {
            (_corners[_filled], _corners[_filled + 1], _corners[_filled + 2]) = (a, b, c);
            _filled += 3;
        }

        /// <summary>
        /// Splits along the diagonal from a to c, so the corners must be given in order round the
        /// edge.
        /// </summary>
        public void Quad(int a, int b, int c, int d)
        {
            Triangle(a, b, c);
            Triangle(a, c, d);
        }

        /// <summary>Joins successive pairs of vertices.</summary>
        public void Band(int first, int segments, bool isReversed = false)
        {
            // Needs one pair more than there are segments, as each step reaches on to k + 2 and k
            // + 3.
            for (int k = first; k < first + 2 * segments; k += 2)
            {
                Triangle(k + 2, isReversed ? k : k + 1, isReversed ? k + 1 : k);
                Triangle(k + 2, isReversed ? k + 1 : k + 3, isReversed ? k + 3 : k + 1);
            }
        }

        public Mesh Finish() => new() { Positions = _positions, Normals = _normals, Uvs = _uvs, Triangles = _corners };
    }
}
