/*
 * Turns pointer movement on the screen into growth that adds up over the drag, and applies it to
 * the scale the target had at the start.
 */
namespace SceneGizmo;

/// <summary>The cube in the middle. Dragging it right or up enlarges the target along all of the gizmo's axes.</summary>
public sealed class ScaleGlobal : HandleBase
{
    private const float CubeSide = 0.35f;
    private const float GrowthPerPixelSecond = 2f;

    private Vector3 _axis;
    private Vector3 _startScale;

    public ScaleGlobal Initialize(TransformGizmo gizmo, Vector3 axis, Color color)
    {
        Attach(gizmo, color);
        _axis = axis;
        AddCube(CubeSide, Vector3.Up, Vector3.Zero);
        return this;
    }

    public override void StartInteraction(Vector3 hitPoint)
    {
        base.StartInteraction(hitPoint);
        _startScale = Target.LocalScale;
    }

    public override void Interact(Vector3 previousPosition)
    {
        Vector3 moved = TransformGizmo.GetMousePosition() - previousPosition;
        // Moving 10 pixels right and 5 up in a frame of 0.02 seconds adds 0.02 * 15 * 2 = 0.6.
        // Equal moves right and down cancel out.
        delta += Clock.DeltaTime * (moved.X + moved.Y) * GrowthPerPixelSecond;
        Target.LocalScale = _startScale * (Vector3.One + _axis * delta);
        base.Interact(previousPosition);
    }
}
