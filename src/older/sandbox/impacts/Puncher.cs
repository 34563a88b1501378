/*
 * Finds, for each decal, the paintable surfaces within its radius, and stamps it on them.
 */
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Painting;

/// <summary>Stamps its decals onto whatever can be painted where it stands.</summary>
public sealed class Puncher : Component
{
    [Authored] internal List<PaintBrush> _decals = [];

    public void Paint()
    {
        foreach (PaintBrush decal in _decals)
        {
            IEnumerable<PaintSurface> surfaces = Overlap.Sphere(Transform.Position, decal.Radius)
                .SelectMany(touched => (touched.Body?.SceneObject ?? touched.SceneObject).GetAllInChildren<PaintSurface>());
            // Several colliders of one body lead to the same surfaces, so without Distinct a
            // surface would be stamped once for each collider.
            foreach (PaintSurface surface in surfaces.Distinct())
                decal.Paint(surface, Transform.Position, Transform.Rotation);
        }
    }
}
