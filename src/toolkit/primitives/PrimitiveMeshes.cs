namespace Tarnwick.Toolkit.Primitives;

using Tarnwick.Engine.Rendering;

/// <summary>
/// Closed solids with a submesh for each side, and texture coordinates in metres. Saved maps hold one material for each submesh, so
/// the order given for each shape must never change.
/// </summary>
public static class PrimitiveMeshes
{
    private const float ThinnestWall = 0.02f;
    private const float NarrowestArc = 1f;

    /// <summary>Top, bottom, front (+Z), back, left, right.</summary>
    public static Mesh Box(float width, float height, float depth)
    {
        (Vector3 x, Vector3 y, Vector3 z) = Edges(width, height, depth);
        return new SolidBuilder()
            .Side(Vector3.Up, y, y + x, y + x + z, y + z)
            .Side(Vector3.Down, default, x, x + z, z)
            .Side(Vector3.Forward, z, z + x, z + x + y, z + y)
            .Side(Vector3.Back, default, x, x + y, y)
            .Side(Vector3.Left, default, z, z + y, y)
            .Side(Vector3.Right, x, x + z, x + z + y, x + y)
            .ToMesh(nameof(Box));
    }

    /// <summary>Rises towards +Z. Slope, bottom, high end, left, right.</summary>
    public static Mesh Wedge(float width, float height, float depth)
    {
        (Vector3 x, Vector3 y, Vector3 z) = Edges(width, height, depth);
        return new SolidBuilder()
            .Side(new Vector3(0f, depth, -height).Normalized, default, x, x + y + z, y + z)
            .Side(Vector3.Down, default, x, x + z, z)
            .Side(Vector3.Forward, z, z + x, z + x + y, z + y)
            .Side(Vector3.Left, default, z, z + y)
            .Side(Vector3.Right, x, x + z, x + z + y)
            .ToMesh(nameof(Wedge));
    }

    /// <summary>Solid down to the ground, and rising towards +Z. Treads, risers, bottom, high end, left, right.</summary>
    public static Mesh Stair(float width, float height, float depth, int steps)
    {
        steps = Math.Max(steps, 1);
        (Vector3 x, Vector3 y, Vector3 z) = Edges(width, height, depth);
        (Vector3 rise, Vector3 run) = (y / steps, z / steps);
        var solid = new SolidBuilder();

        void EachStep(Vector3 normal, Func<int, Vector3[]> corners)
        {
            solid.BeginSubmesh();
            for (int step = 0; step < steps; step++)
                solid.AddPolygon(normal, corners(step));
        }

        EachStep(Vector3.Up, step => Rectangle(rise * (step + 1) + run * step, x, run));
        EachStep(Vector3.Back, step => Rectangle((rise + run) * step, x, rise));
        solid.Side(Vector3.Down, Rectangle(default, x, z)).Side(Vector3.Forward, Rectangle(z, x, y));
        EachStep(Vector3.Left, step => Rectangle(run * step, run, rise * (step + 1)));
        EachStep(Vector3.Right, step => Rectangle(x + run * step, run, rise * (step + 1)));
        return solid.ToMesh(nameof(Stair));
    }

    /// <summary>Upper half, lower half. The segments run from pole to pole; twice as many go round.</summary>
    public static Mesh Sphere(float radius, int segments) => new SolidBuilder()
        .Sweep(Curve(0f, radius, 0f, 90f, segments / 2), segments * 2)
        .Sweep(Curve(0f, radius, -90f, 0f, segments / 2), segments * 2)
        .ToMesh(nameof(Sphere));

    /// <summary>Wall, top, bottom.</summary>
    public static Mesh Cylinder(float radius, float height, int segments) => Frustum(radius, radius, height, segments, rows: 1);

    /// <summary>Wall, bottom.</summary>
    public static Mesh Cone(float radius, float height, int segments, int rows) => new SolidBuilder()
        .Sweep(Slope(radius, 0f, height, rows), segments)
        .Cap(0f, radius, 0f, facesUp: false, segments)
        .ToMesh(nameof(Cone));

    /// <summary>Wall, top, bottom.</summary>
    public static Mesh Frustum(float bottomRadius, float topRadius, float height, int segments, int rows) => new SolidBuilder()
        .Sweep(Slope(bottomRadius, topRadius, height, rows), segments)
        .Cap(0f, topRadius, height, facesUp: true, segments)
        .Cap(0f, bottomRadius, 0f, facesUp: false, segments)
        .ToMesh(nameof(Frustum));

    /// <summary>Outer wall, inner wall, top, bottom. An inner radius that is too large leaves a thin wall.</summary>
    public static Mesh Tube(float outerRadius, float innerRadius, float height, int segments) =>
        Hollow(outerRadius, Inside(outerRadius, innerRadius), height, segments, 0f, 360f).ToMesh(nameof(Tube));

    /// <summary>
    /// A piece of a tube between two angles, in either order. As a tube, then the ends at the lesser and the greater angle.
    /// </summary>
    public static Mesh Arc(float outerRadius, float innerRadius, float height, int segments, float startAngle, float endAngle)
    {
        float inner = Inside(outerRadius, innerRadius);
        float from = MathF.Min(startAngle, endAngle);
        float to = MathF.Max(MathF.Max(startAngle, endAngle), from + NarrowestArc);

        Vector3[] End(float angle) =>
            Rectangle(SolidBuilder.Outwards(angle) * inner, SolidBuilder.Outwards(angle) * (outerRadius - inner), Vector3.Up * height);

        return Hollow(outerRadius, inner, height, segments, from, to)
            .Side(SolidBuilder.Outwards(from - 90f), End(from))
            .Side(SolidBuilder.Outwards(to + 90f), End(to))
            .ToMesh(nameof(Arc));
    }

    /// <summary>Lies flat. Outer half, inner half. The tube is never thicker than closes the hole.</summary>
    public static Mesh Torus(float majorRadius, float minorRadius, int majorSegments, int minorSegments)
    {
        float tube = MathF.Min(minorRadius, majorRadius);
        return new SolidBuilder()
            .Sweep(Curve(majorRadius, tube, -90f, 90f, minorSegments / 2), majorSegments)
            .Sweep(Curve(majorRadius, tube, 90f, 270f, minorSegments / 2), majorSegments)
            .ToMesh(nameof(Torus));
    }

    private static (Vector3 X, Vector3 Y, Vector3 Z) Edges(float width, float height, float depth) =>
        (Vector3.Right * width, Vector3.Up * height, Vector3.Forward * depth);

    private static Vector3[] Rectangle(Vector3 corner, Vector3 side, Vector3 otherSide) =>
        [corner, corner + side, corner + side + otherSide, corner + otherSide];

    private static float Inside(float outerRadius, float innerRadius) => MathF.Min(innerRadius, outerRadius - ThinnestWall);

    private static SolidBuilder Hollow(float outer, float inner, float height, int segments, float from, float to) => new SolidBuilder()
        .Sweep([new(outer, 0f, Vector2.UnitX), new(outer, height, Vector2.UnitX)], segments, from, to)
        .Sweep([new(inner, 0f, -Vector2.UnitX), new(inner, height, -Vector2.UnitX)], segments, from, to)
        .Cap(inner, outer, height, facesUp: true, segments, from, to)
        .Cap(inner, outer, 0f, facesUp: false, segments, from, to);

    private static ProfilePoint[] Slope(float bottomRadius, float topRadius, float height, int rows)
    {
        Vector2 normal = new Vector2(height, bottomRadius - topRadius).Normalized;
        return Sampled(rows, share => new ProfilePoint(float.Lerp(bottomRadius, topRadius, share), height * share, normal));
    }

    /// <summary>Part of a circle whose centre lies off the axis. Angle 0 points outwards, and 90 up.</summary>
    private static ProfilePoint[] Curve(float centre, float radius, float from, float to, int rows) => Sampled(rows, share =>
    {
        (float up, float outwards) = float.SinCosPi(float.Lerp(from, to, share) / 180f);
        return new ProfilePoint(centre + radius * outwards, radius * up, new Vector2(outwards, up));
    });

    private static ProfilePoint[] Sampled(int rows, Func<float, ProfilePoint> pointAt) =>
        [.. Enumerable.Range(0, rows + 1).Select(row => pointAt((float)row / rows))];
}
