/*
 * Collects the dentable meshes once, then turns each blow into dents, damage, shifts and
 * loosening. TryStrike reduces a blow to a reach, the ball where it is felt, and a push, the way
 * things are moved; the helpers weigh their targets by that one reach. Dents go into the mesh
 * copies and damage is only noted as a maximum, so FinalizeDamage must follow a batch of blows
 * before either takes effect. Shifts and loosening are passed on at once.
 */
namespace Kestrow;

using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <content>Finding what can be dented, and what one blow does to it.</content>
public abstract partial class ImpactModel
{
    private const float SquarenessScale = 0.3f;
    private const float MinSquareness = 0.02f;
    private const float DepthScale = 0.01f;

    private readonly List<DamageMeshData> _meshes = [];

    /// <summary>The vertex colour that marks a dent in a mesh that has no colours of its own.</summary>
    protected abstract Color DentMark { get; }

    protected abstract IEnumerable<SurfaceVisual> FindVisuals();

    private void FindMeshes()
    {
        foreach (SurfaceVisual visual in FindVisuals())
        {
            if (visual.Mesh is null || IgnoreDeformMeshes.Contains(visual) || IsInIgnoredTree(visual))
                continue;

            MeshCollider? collider = visual.Get<MeshCollider>() is { } own && !IgnoreDeformColliders.Contains(own) ? own : null;
            // One dented copy is later given to both, so they must start from the same mesh.
            collider?.Mesh = visual.Mesh;
            _meshes.Add(new DamageMeshData(visual.Transform, visual.Mesh, visual, collider));
        }

        // Visuals go first so that a collider beside one is paired with it; this pass takes those
        // left over.
        foreach (MeshCollider collider in GetAllInChildren<MeshCollider>())
        {
            bool isTaken = IgnoreDeformColliders.Contains(collider) || _meshes.Exists(mesh => mesh.MeshCollider == collider);
            if (collider.Mesh is not null && !isTaken && !IsInIgnoredTree(collider))
                _meshes.Add(new DamageMeshData(collider.Transform, collider.Mesh, visual: null, collider));
        }

        (Vector3 sum, int count) = (Vector3.Zero, 0);
        foreach (DamageMeshData mesh in _meshes)
        {
            Vector3 offset = mesh.Transform == Transform ? Vector3.Zero : mesh.Transform.LocalPosition;
            foreach (Vector3 vertex in mesh.Verts)
                (sum, count) = (sum + vertex + offset, count + 1);
        }

        // This is an average of vertices, so finely modelled parts pull it towards them. With no
        // vertices at all it is zero, not a division by 0.
        LocalCenterPoint = sum / Math.Max(count, 1);
    }

    private bool IsInIgnoredTree(Component component) => IgnoreFindInChildsMeshesAndColliders.Exists(component.Transform.CheckParent);

    /// <summary>A blow counts for more the more squarely it meets the surface and the nearer it aims at the centre.</summary>
    private bool TryStrike(DamageData blow)
    {
        Vector3 force = blow.DamageForce.ClampedTo(MaxCollisionMagnitude);
        Vector3 direction = force.Normalized;
        // Runs from 0, aimed straight away from the centre, to 2, aimed straight at it.
        float aim = Vector3.Dot(direction, (CenterPoint - blow.DamagePoint).Normalized) + 1f;
        float squareness = Maths.Clamp01(Vector3.Dot(blow.SurfaceNormal, direction)) * aim * SquarenessScale;
        if (squareness <= MinSquareness)
        {
            Trace("[Deformation] Surface dot is too small");
            return false;
        }

        // With the default tuning and a mass factor of 1, a square blow of 20 aimed at the centre
        // has a squareness of 1 * 2 * 0.3 = 0.6, a radius of 3 * 20 / 50 = 1.2 and a push of 20 *
        // 0.6 * 0.01 * 0.3 = 0.036.
        float power = force.Length() * DamageFactor * blow.MassFactor;
        var reach = new Reach(blow.DamagePoint, MaxDeformRadiusInMaxMag * power / MaxCollisionMagnitude, DamageDistanceCurve);
        Vector3 push = force * (DamageFactor * squareness * DepthScale * DeformMultiplier);
        foreach (DamageMeshData mesh in _meshes)
            Dent(mesh, reach, push);

        // Pieces are hurt before they are shifted, so the damage is weighed from where they stood.
        HurtPieces(reach, power * squareness * blow.DamageMultiplier);
        ShiftPieces(reach, push);
        LoosenPieces(reach, power * squareness);
        return true;
    }

    private void Dent(DamageMeshData mesh, Reach reach, Vector3 push)
    {
        if (!mesh.Transform.IsAlive())
            return;

        reach = reach.Within(mesh.Transform);
        bool isNear = mesh.Mesh.Bounds.Overlaps(new Bounds(reach.Center, new Vector3(reach.Radius)));
        Trace(isNear ? "[Deformation] Intersect damage" : "[Deformation] No Intersect damage");
        if (!isNear)
            return;

        push = mesh.Transform.DirectionToLocal(push);
        ReadOnlySpan<Vector3> vertices = mesh.Verts;
        for (int index = 0; index < vertices.Length; index++)
        {
            Vector3 vertex = vertices[index];
            if (!reach.Covers(vertex, out float weight))
                continue;

            // The noise depends on position alone, so vertices that share a place at a seam move
            // together.
            float crumple = UseNoise ? Noise.Perlin(NoiseSize * vertex.X, NoiseSize * vertex.Y) + 0.5f : 1f;
            mesh.Dent(index, vertex + push * (weight * crumple), DentMark);
        }
    }

    private void HurtPieces(Reach reach, float damage)
    {
        foreach (DamageableObjectData piece in DamageableObjects)
        {
            if (reach.Covers(piece.DamageableObject, out float weight))
                piece.TrySetMaxDamage(damage * weight);
        }
    }

    private void ShiftPieces(Reach reach, Vector3 push)
    {
        foreach (MoveableDO piece in MoveObjects)
        {
            if (reach.Covers(piece, out float weight))
                piece.MoveObject(piece.Transform.DirectionToLocal(push) * weight);
        }
    }

    private void LoosenPieces(Reach reach, float force)
    {
        foreach (DetachableObject piece in DetachableObjects)
        {
            if (!piece.IsAlive())
                continue;

            Reach local = reach.Within(piece.Transform);
            foreach (Vector3 point in piece.DamageCheckPoints)
            {
                // Each point within reach counts, so one blow can load a piece several times.
                if (local.Covers(point, out float weight))
                    piece.SetDamageForce(force * weight);
            }
        }
    }

    /// <summary>The ball within which a blow is felt.</summary>
    private readonly record struct Reach(Vector3 Center, float Radius, Curve Falloff)
    {
        public Reach Within(Transform space) => this with { Center = space.PointToLocal(Center) };

        public bool Covers(Vector3 point, out float weight)
        {
            // At half the radius the share is 0.25, which the default curve turns into a weight of
            // 0.75. A radius of 0 gives infinity or NaN, and then nothing is covered.
            float share = Vector3.DistanceSquared(point, Center) / (Radius * Radius);
            weight = share < 1f ? Falloff.Evaluate(share) : 0f;
            return share < 1f;
        }

        public bool Covers(DamageableObject piece, out float weight)
        {
            // Needed because a dead piece ends the condition before the inner call can set the
            // weight.
            weight = 0f;
            return piece.IsAlive() && !piece.IsDead && Covers(piece.Transform.PointToWorld(piece.LocalCenterPoint), out weight);
        }
    }
}
