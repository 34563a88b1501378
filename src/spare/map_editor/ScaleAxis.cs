/*
 * Scales the target by comparing how far the pointer is along the axis now with how far it was
 * when the drag started. StartInteraction stores that first distance and the starting scale, and
 * Interact turns the ratio into delta. EachFrame then draws the line and cube from delta, which
 * ScaleHandle also writes while the middle cube is dragged.
 */
namespace SceneGizmo;

/// <summary>A line with a cube that stretches the target along one axis, and stretches with it.</summary>
public sealed class ScaleAxis : HandleBase
{
    private const float CubeSide = 0.25f;

    private Vector3 _axis;
    private Transform _line = null!;
    private Transform _cube = null!;
    private Vector3 _startScale;
    private float _interactionDistance;
    private Ray _track;

    public ScaleAxis Initialize(TransformGizmo gizmo, Vector3 axis, Color color)
    {
        Attach(gizmo, color);
        (_axis, _line, _cube) = (axis, AddLine(axis).Transform, AddCube(CubeSide, axis, axis * Size).Transform);
        return this;
    }

    public override void StartInteraction(Vector3 hitPoint)
    {
        // The track follows the target's own rotation whatever the gizmo's space, because the
        // scale being changed is local.
        base.StartInteraction(hitPoint);
        (_startScale, _track) = (Target.LocalScale, new Ray(Target.Position, Target.Rotation * _axis));
        _interactionDistance = Vector3.Distance(Target.Position, PointerOn(_track));
    }

    public override void Interact(Vector3 previousPosition)
    {
        // A drag that began looking along the axis has no length to be compared with.
        if (_interactionDistance > Maths.TinyLength)
        {
            // A drag from distance 2 to 3 gives 3 / 2 - 1 = 0.5, which is half as large again
            // before snapping.
            float stretch = Vector3.Distance(Target.Position, PointerOn(_track)) / _interactionDistance - 1f;
            float origin = Gizmo.snappingType == HandleSnappingType.ABSOLUTE ? MathF.Abs(Vector3.Dot(_axis, _startScale)) : 0f;
            delta = HandleMathUtils.Snap(stretch + origin, MathF.Abs(Vector3.Dot(Gizmo.scaleSnap, _axis))) - origin;
            // Axes where _axis is 0 get a factor of 1 and keep their scale.
            Target.LocalScale = _startScale * (Vector3.One + _axis * delta);
        }

        base.Interact(previousPosition);
    }

    protected override void EachFrame()
    {
        _line.LocalScale = new Vector3(1f, 1f + delta, 1f);
        _cube.LocalPosition = _axis * Size * (1f + delta);
    }
}
