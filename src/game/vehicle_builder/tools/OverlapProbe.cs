/*
 * Tests whether a template, placed at a given pose, would overlap props or the floor, without
 * moving the template. Search carries each active collider over to the pose, Query runs the
 * overlap test that suits its shape, and Classify sorts the hits into IsInFloor and Entities. A
 * template without colliders is tested by its bounds instead. The results and the hit buffer are
 * shared by successive searches, so one probe serves one search at a time.
 */
namespace CodeBase.Gameplay.Crafts;

using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Physics;

/// <summary>Finds what an entity would be in the way of at a pose, from the colliders of its template.</summary>
public sealed class OverlapProbe(LayerMask propsMask, LayerMask floorMask)
{
    // Faces that only touch must not count.
    private const float Shrink = 0.95f;
    private const int MostColliders = 30;

    /// <summary>
    /// Each query overwrites this buffer from the start, so Classify has to read the hits before
    /// the next query runs.
    /// </summary>
    private readonly Collider[] _overlapColliders = new Collider[MostColliders];

    public HashSet<InteractableObject> Entities { get; } = [];

    public bool IsInFloor { get; private set; }

    private LayerMask CombinedOverlapMask => propsMask | floorMask;

    /// <summary>Says whether anything is in the way, and keeps what until the next search.</summary>
    public bool Search(InteractableObject template, Pose pose, InteractableObject? excluded = null)
    {
        Entities.Clear();
        IsInFloor = false;
        // Disabled colliders count here too: a template that has nothing else is not tested by its
        // bounds, and finds nothing.
        if (template.CollidersContainers.Exists(container => container.CollidersInContainer.Count > 0))
        {
            foreach (Collider collider in template.CollidersContainers.SelectMany(container => container.CollidersInContainer))
            {
                // The collider's place relative to the template's root is applied on top of the
                // wanted pose. With an unscaled, unturned root at X 10 and a part at X 12, a pose
                // at X 100 tests the part at X 102.
                if (collider is { IsEnabled: true, SceneObject.IsActive: true })
                    Classify(Query(collider, pose * PoseWithin(template.Root, collider.Transform)), excluded);
            }
        }
        else if (template.Bounds.Extents.HasDirection)
        {
            Classify(Box(pose, template.Bounds.Center, template.Bounds.Size), excluded);
        }

        return IsInFloor || Entities.Count > 0;
    }

    private static Pose PoseWithin(Transform root, Transform part) =>
        new(root.PointToLocal(part.Position), root.Rotation.Inverted * part.Rotation);

    private static Vector3 Place(Pose pose, Vector3 point) => pose.Position + pose.Rotation * point;

    /// <summary>
    /// Sizes are taken to world scale here, as a pose carries none. A collider of another shape
    /// yields 0 hits, and so blocks nothing.
    /// </summary>
    private int Query(Collider collider, Pose pose) => collider switch
    {
        BoxCollider box => Box(pose, box.Center, box.Size * box.Transform.WorldScale),
        SphereCollider ball => Overlap.Sphere(
            Place(pose, ball.Center),
            ball.Radius * ball.Transform.WorldScale.LargestComponent * Shrink,
            _overlapColliders,
            CombinedOverlapMask,
            Triggers.Ignore),
        CapsuleCollider capsule => Capsule(pose, capsule),
        _ => 0,
    };

    /// <summary>
    /// The test takes half sizes, so a side of 2 reaches 0.95 from the centre.
    /// </summary>
    private int Box(Pose pose, Vector3 center, Vector3 size) =>
        Overlap.Box(Place(pose, center), size / 2f * Shrink, pose.Rotation, _overlapColliders, CombinedOverlapMask, Triggers.Ignore);

    private int Capsule(Pose pose, CapsuleCollider capsule)
    {
        Vector3 scale = capsule.Transform.WorldScale;
        float radius = capsule.Radius * MathF.Max(scale.X, scale.Z) * Shrink;
        Vector3 axis = capsule.Axis switch { Axes.X => Vector3.Right, Axes.Z => Vector3.Forward, _ => Vector3.Up };
        // Runs from the centre to the middle of an end cap, hence the radius is taken off. Height
        // 2 and radius 0.5 at scale 1 give a radius of 0.475 and a reach of (1 - 0.475) * 0.95,
        // about 0.499.
        Vector3 reach = axis * (capsule.Height * scale.Y / 2f - radius) * Shrink;
        (Vector3 top, Vector3 bottom) = (Place(pose, capsule.Center + reach), Place(pose, capsule.Center - reach));
        return Overlap.Capsule(top, bottom, radius, _overlapColliders, CombinedOverlapMask, Triggers.Ignore);
    }

    /// <summary>
    /// The floor layer is checked first, so an entity on it counts as floor and is not listed. Hits
    /// without a body or an entity are passed over, and the set keeps an entity with several
    /// colliders once.
    /// </summary>
    private void Classify(int count, InteractableObject? excluded)
    {
        foreach (Collider collider in _overlapColliders.AsSpan(0, count))
        {
            if (floorMask.Contains(collider.SceneObject.Layer))
                IsInFloor = true;
            else if (collider.Body?.Get<InteractableObject>() is { } entity && entity != excluded)
                Entities.Add(entity);
        }
    }
}
