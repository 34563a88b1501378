/*
 * Moves the target within a plane that is laid through its position when the drag starts. Interact
 * finds where the pointer's ray meets that plane, adds the gap recorded by StartInteraction, and
 * writes the snapped result to the target. Between drags and during them, EachFrame keeps shifting
 * the square to the camera's side of the gizmo.
 */
namespace SceneGizmo;

using Tarnwick.Engine.Physics;

/// <summary>A square that moves the target in the plane of two axes. It keeps to the quadrant that faces the camera.</summary>
public sealed class PositionPlane : HandleBase
{
    private const float Side = 0.5f;

    private Vector3 _axis1;
    private Vector3 _axis2;
    private Vector3 _perp;
    private SceneObject _handle = null!;
    private Plane _plane;
    private Vector3 _startPosition;
    private Vector3 _interactionOffset;

    public void Initialize(TransformGizmo gizmo, Vector3 axis1, Vector3 axis2, Vector3 perp, Color color)
    {
        Attach(gizmo, color);
        (_axis1, _axis2, _perp) = (axis1, axis2, perp);
        _handle = AddPart(MeshUtils.CreateBox(LineRadius, Side, Side), perp, axis1 + axis2);
        _handle.Add(new BoxCollider { Size = new Vector3(1f, 0.05f, 1f) });
    }

    public override void StartInteraction(Vector3 hitPoint)
    {
        _startPosition = Target.Position;
        // This has to come before PointerOnPlane, which reads the plane.
        _plane = Plane.Through(_startPosition, Gizmo.ToWorld(_perp));
        _interactionOffset = _startPosition - PointerOnPlane();
        base.StartInteraction(hitPoint);
    }

    public override void Interact(Vector3 previousPosition)
    {
        Vector3 position = PointerOnPlane() + _interactionOffset;
        if ((_axis1 + _axis2) * Gizmo.positionSnap != Vector3.Zero)
        {
            // Relative steps count from where the drag began: with a step of 1, a target at 0.3
            // stops at 1.3 or 2.3. Otherwise they count from the world's origin, and it stops at 1
            // or 2.
            Vector3 origin = Gizmo.snappingType == HandleSnappingType.RELATIVE ? _startPosition : Vector3.Zero;
            position = origin + HandleMathUtils.Snap(position - origin, Gizmo.positionSnap);
        }

        Target.Position = position;
        base.Interact(previousPosition);
    }

    protected override void EachFrame()
    {
        // ToWorld may read the target's rotation, so a destroyed target is passed over.
        if (Target.IsAlive())
            _handle.Transform.LocalPosition = TowardsCamera(_axis1) + TowardsCamera(_axis2);
    }

    /// <summary>
    /// A positive dot product means that the axis points away from the camera, so it is reversed.
    /// </summary>
    private Vector3 TowardsCamera(Vector3 axis) =>
        Vector3.Dot(Gizmo.ToWorld(axis), Gizmo.handleCamera.Transform.Forward) > 0f ? -axis : axis;

    private Vector3 PointerOnPlane()
    {
        Ray pointer = TransformGizmo.PointerRay;
        return pointer.Meets(_plane, out float distance) ? pointer.PointAt(distance) : pointer.Origin;
    }
}
