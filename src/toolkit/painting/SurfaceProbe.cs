namespace Tarnwick.Toolkit.Painting;

using System.Buffers;
using Tarnwick.Engine.Rendering;

/// <summary>A place on a mesh at rest, with the way from the world to there as the mesh is posed now.</summary>
internal readonly record struct SurfaceSpot(Vector3 RestPoint, Matrix4x4 WorldToRest, float Scale);

/// <summary>Finds the place on a posed mesh that a hit on its collider stands for.</summary>
internal static class SurfaceProbe
{
    // Colliders only roughly follow a mesh, so a distance along the hit's direction counts for this little.
    private const float DepthShare = 0.3f;
    private const float ShortestReach = 0.04f;
    private const float NoArea = 1e-14f;

    public static SurfaceSpot? Find(SurfaceVisual visual, Vector3 point, Vector3 direction, float radius)
    {
        if (visual.Mesh is not { } mesh)
            return null;

        var matrices = ArrayPool<Matrix4x4>.Shared.Rent(Math.Max(mesh.BindPoses.Length, 1));
        var corners = ArrayPool<Vector3>.Shared.Rent(mesh.VertexCount);
        var isSkinned = ReadMatrices(visual, matrices);
        for (var i = 0; i < mesh.VertexCount; i++)
        {
            var rest = mesh.Positions[i];
            var offset = (isSkinned ? Skin(rest, matrices, mesh.Weights[i]) : Vector3.Transform(rest, matrices[0])) - point;
            corners[i] = offset - direction * (Vector3.Dot(offset, direction) * (1f - DepthShare));
        }

        var reach = MathF.Max(radius, ShortestReach * visual.Transform.WorldScale.LargestComponent);
        var spot = Nearest(mesh, corners, reach) is var (restPoint, vertex) ? Describe(restPoint, MatrixAt(vertex)) : null;
        ArrayPool<Vector3>.Shared.Return(corners);
        ArrayPool<Matrix4x4>.Shared.Return(matrices);
        return spot;

        Matrix4x4 MatrixAt(int vertex) => isSkinned ? Blend(matrices, mesh.Weights[vertex]) : matrices[0];
    }

    private static bool ReadMatrices(SurfaceVisual visual, Matrix4x4[] matrices)
    {
        matrices[0] = visual.Transform.WorldMatrix;
        if (visual is not SkinnedVisual { Mesh: { IsSkinned: true } mesh } skinned)
            return false;

        for (var bone = 0; bone < mesh.BindPoses.Length; bone++)
            matrices[bone] = skinned.RestToWorld(bone);

        return true;
    }

    private static Vector3 Skin(Vector3 rest, Matrix4x4[] matrices, in SkinWeights weights)
    {
        var sum = Vector3.Zero;
        for (var slot = 0; slot < SkinWeights.Slots; slot++)
        {
            if (weights[slot] is (var bone, > 0f and var share))
                sum += Vector3.Transform(rest, matrices[bone]) * share;
        }

        return sum;
    }

    private static Matrix4x4 Blend(Matrix4x4[] matrices, SkinWeights weights)
    {
        Matrix4x4 sum = default;
        for (var slot = 0; slot < SkinWeights.Slots; slot++)
        {
            if (weights[slot] is (var bone, > 0f and var share))
                sum += matrices[bone] * share;
        }

        return sum;
    }

    private static SurfaceSpot? Describe(Vector3 restPoint, Matrix4x4 restToWorld) => Matrix4x4.Invert(restToWorld, out var worldToRest)
        ? new SurfaceSpot(restPoint, worldToRest, MathF.Cbrt(MathF.Abs(restToWorld.GetDeterminant())))
        : null;

    /// <summary>The resting place of the point of the posed triangles nearest the origin, and a vertex beside it.</summary>
    private static (Vector3 RestPoint, int Vertex)? Nearest(Mesh mesh, Vector3[] posed, float reach)
    {
        (Vector3, int)? found = null;
        var best = reach * reach;
        var (triangles, rest) = (mesh.Triangles, mesh.Positions);
        for (var i = 0; i + 2 < triangles.Length; i += 3)
        {
            var (first, second, third) = (triangles[i], triangles[i + 1], triangles[i + 2]);
            var (a, b, c) = (posed[first], posed[second], posed[third]);
            var (min, max) = (Vector3.MinNative(a, Vector3.MinNative(b, c)), Vector3.MaxNative(a, Vector3.MaxNative(b, c)));
            var nearestOfBox = Vector3.ClampNative(Vector3.Zero, min, max);

            // A lost limb's triangles have shrunk to a point, and must not take the paint meant for the stump.
            if (nearestOfBox.LengthSquared() >= best || Vector3.Cross(b - a, c - a).LengthSquared() < NoArea)
                continue;

            var shares = NearestShares(a, b, c);
            var distance = Mix(a, b, c, shares).LengthSquared();
            if (distance < best)
                (best, found) = (distance, (Mix(rest[first], rest[second], rest[third], shares), first));
        }

        return found;
    }

    private static Vector3 Mix(Vector3 a, Vector3 b, Vector3 c, Vector3 shares) => a * shares.X + b * shares.Y + c * shares.Z;

    /// <summary>The share of each corner in a triangle's point nearest the origin.</summary>
    private static Vector3 NearestShares(Vector3 a, Vector3 b, Vector3 c)
    {
        var normal = Vector3.Cross(b - a, c - a);
        var inside = new Vector3(Area(b, c), Area(c, a), Area(a, b)) / normal.LengthSquared();
        if (inside is { X: >= 0f, Y: >= 0f, Z: >= 0f })
            return inside;

        var (alongAb, alongBc, alongCa) = (Along(a, b), Along(b, c), Along(c, a));
        return Nearer(new Vector3(1f - alongAb, alongAb, 0f), Nearer(new(0f, 1f - alongBc, alongBc), new(alongCa, 0f, 1f - alongCa)));

        float Area(Vector3 from, Vector3 to) => Vector3.Dot(Vector3.Cross(from, to), normal);

        static float Along(Vector3 from, Vector3 to) => Maths.Clamp01(Vector3.Dot(from, from - to) / Vector3.DistanceSquared(from, to));

        Vector3 Nearer(Vector3 one, Vector3 other) =>
            Mix(a, b, c, one).LengthSquared() <= Mix(a, b, c, other).LengthSquared() ? one : other;
    }
}
