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

        Matrix4x4 toProbe = ProbeSpace(point, direction);
        Matrix4x4[] matrices = ArrayPool<Matrix4x4>.Shared.Rent(Math.Max(mesh.BindPoses.Length, 1));
        for (int bone = 0; bone < Math.Max(mesh.BindPoses.Length, 1); bone++)
            matrices[bone] = RestToWorld(visual, bone) * toProbe;

        float reach = MathF.Max(radius, ShortestReach * visual.Transform.WorldScale.LargestComponent);
        (Vector3 RestPoint, int Vertex)? nearest = Nearest(mesh, matrices, reach);
        ArrayPool<Matrix4x4>.Shared.Return(matrices);
        return nearest is var (restPoint, vertex) ? Describe(restPoint, Blend(visual, WeightsOf(mesh, vertex))) : null;
    }

    /// <summary>From the world to a space around the point, flattened along the direction.</summary>
    private static Matrix4x4 ProbeSpace(Vector3 point, Vector3 direction)
    {
        return Matrix4x4.CreateTranslation(-point)
            * Matrix4x4.Create(Flattened(Vector3.UnitX), Flattened(Vector3.UnitY), Flattened(Vector3.UnitZ), Vector4.UnitW);

        Vector4 Flattened(Vector3 axis) => new(axis - direction * (Vector3.Dot(axis, direction) * (1f - DepthShare)), 0f);
    }

    private static Matrix4x4 RestToWorld(SurfaceVisual visual, int bone) =>
        visual is SkinnedVisual { Mesh.IsSkinned: true } skinned ? skinned.RestToWorld(bone) : visual.Transform.WorldMatrix;

    private static SkinWeights WeightsOf(Mesh mesh, int vertex) => mesh.IsSkinned ? mesh.Weights[vertex] : SkinWeights.Rigid(0);

    private static Vector3 Skin(Mesh mesh, int vertex, Matrix4x4[] matrices)
    {
        (Vector3 rest, SkinWeights weights, Vector3 sum) = (mesh.Positions[vertex], WeightsOf(mesh, vertex), Vector3.Zero);
        for (int slot = 0; slot < SkinWeights.Slots; slot++)
        {
            if (weights[slot] is (var bone, > 0f and var share))
                sum += Vector3.Transform(rest, matrices[bone]) * share;
        }

        return sum;
    }

    private static Matrix4x4 Blend(SurfaceVisual visual, SkinWeights weights)
    {
        Matrix4x4 sum = default;
        for (int slot = 0; slot < SkinWeights.Slots; slot++)
        {
            if (weights[slot] is (var bone, > 0f and var share))
                sum += RestToWorld(visual, bone) * share;
        }

        return sum;
    }

    private static SurfaceSpot? Describe(Vector3 restPoint, Matrix4x4 restToWorld) =>
        Matrix4x4.Invert(restToWorld, out Matrix4x4 worldToRest)
        ? new SurfaceSpot(restPoint, worldToRest, MathF.Cbrt(MathF.Abs(restToWorld.GetDeterminant())))
        : null;

    /// <summary>The resting place of the point of the posed triangles nearest the origin, and a vertex beside it.</summary>
    private static (Vector3 RestPoint, int Vertex)? Nearest(Mesh mesh, Matrix4x4[] matrices, float reach)
    {
        (Vector3, int)? found = null;
        (float best, Vector3[] rest) = (reach * reach, mesh.Positions);
        foreach (MeshPatch patch in MeshPatch.Of(mesh))
        {
            if (patch.Posed(matrices).ClosestPoint(Vector3.Zero).LengthSquared() >= best)
                continue;

            Span<int> corners = patch.Corners;
            for (int i = 0; i + 2 < corners.Length; i += 3)
            {
                (int first, int second, int third) = (corners[i], corners[i + 1], corners[i + 2]);
                (Vector3 a, Vector3 b, Vector3 c) =
                    (Skin(mesh, first, matrices), Skin(mesh, second, matrices), Skin(mesh, third, matrices));
                (Vector3 min, Vector3 max) = (Vector3.MinNative(a, Vector3.MinNative(b, c)), Vector3.MaxNative(a, Vector3.MaxNative(b, c)));
                var nearestOfBox = Vector3.ClampNative(Vector3.Zero, min, max);

                // A lost limb's triangles have shrunk to a point, and must not take the paint meant for the stump.
                if (nearestOfBox.LengthSquared() >= best || Vector3.Cross(b - a, c - a).LengthSquared() < NoArea)
                    continue;

                Vector3 shares = NearestShares(a, b, c);
                float distance = Mix(a, b, c, shares).LengthSquared();
                if (distance < best)
                    (best, found) = (distance, (Mix(rest[first], rest[second], rest[third], shares), first));
            }
        }

        return found;
    }

    private static Vector3 Mix(Vector3 a, Vector3 b, Vector3 c, Vector3 shares) => a * shares.X + b * shares.Y + c * shares.Z;

    /// <summary>The share of each corner in a triangle's point nearest the origin.</summary>
    private static Vector3 NearestShares(Vector3 a, Vector3 b, Vector3 c)
    {
        var normal = Vector3.Cross(b - a, c - a);
        Vector3 inside = new Vector3(Area(b, c), Area(c, a), Area(a, b)) / normal.LengthSquared();
        if (inside is { X: >= 0f, Y: >= 0f, Z: >= 0f })
            return inside;

        (float alongAb, float alongBc, float alongCa) = (Along(a, b), Along(b, c), Along(c, a));
        return Nearer(new Vector3(1f - alongAb, alongAb, 0f), Nearer(new(0f, 1f - alongBc, alongBc), new(alongCa, 0f, 1f - alongCa)));

        float Area(Vector3 from, Vector3 to) => Vector3.Dot(Vector3.Cross(from, to), normal);

        static float Along(Vector3 from, Vector3 to) => Maths.Clamp01(Vector3.Dot(from, from - to) / Vector3.DistanceSquared(from, to));

        Vector3 Nearer(Vector3 one, Vector3 other) =>
            Mix(a, b, c, one).LengthSquared() <= Mix(a, b, c, other).LengthSquared() ? one : other;
    }
}
