/*
 * Slides the target along a line fixed in the world when the drag starts. StartInteraction records
 * that line and the gap between the pointer's place on it and the target. Interact adds the gap
 * back to the pointer's new place, snaps the result if asked, and writes it to the target.
 */
namespace SceneGizmo;

using Tarnwick.Engine.Physics;

/// <summary>An arrow that moves the target along one axis.</summary>
public sealed class PositionAxis : HandleBase
{
    private const float HeadLength = 0.4f;
    private const float HeadRadius = 0.2f;

    private Vector3 _axis;
    private Vector3 _interactionOffset;
    private Ray _track;

    public void Initialize(TransformGizmo gizmo, Vector3 axis, Color color)
    {
        Attach(gizmo, color);
        _axis = axis;
        AddLine(axis).Add(new CapsuleCollider { Center = Vector3.Up * 1.5f, Radius = 0.4f, Height = Size });
        AddPart(MeshUtils.CreateCone(HeadLength, HeadRadius, 0f, Sides), axis, axis * Size);
    }

    public override void StartInteraction(Vector3 hitPoint)
    {
        base.StartInteraction(hitPoint);
        _track = new Ray(Target.Position, Gizmo.ToWorld(_axis));
        // Without this gap the target would jump to the pointer on the first Interact.
        _interactionOffset = _track.Origin - PointerOn(_track);
    }

    public override void Interact(Vector3 previousPosition)
    {
        Vector3 position = PointerOn(_track) + _interactionOffset;
        Vector3 offset = position - _track.Origin;
        // The product keeps only this axis's part of the snap: (0.5, 1, 2) on the X axis gives
        // 0.5. Zero leaves the move free.
        float step = (Gizmo.positionSnap * _axis).Length();
        if (step != 0f)
        {
            position = Gizmo.snappingType == HandleSnappingType.RELATIVE
                ? _track.Origin + offset.Normalized * HandleMathUtils.Snap(offset.Length(), step)
                : HandleMathUtils.Snap(position, Gizmo.positionSnap);
        }

        Target.Position = position;
        base.Interact(previousPosition);
    }
}
