/*
 * Turns the target by the angle that the pointer has swept around the ring since the drag began.
 * StartInteraction stores the starting rotation, the plane of the ring and two perpendicular
 * directions in it. Interact measures the pointer's angle against those directions, applies it to
 * the starting rotation and draws the swept arc. EachFrame recolors the ring when the camera moves
 * relative to it.
 */
namespace SceneGizmo;

using Tarnwick.Engine.Rendering;

/// <summary>A ring that turns the target about one axis. Only the half that faces the camera can be gripped; the other is faint.</summary>
public sealed class RotationAxis : HandleBase
{
    private const int RingSegments = 32;
    private const int TubeSegments = 6;

    private static readonly Pixel Faint = Pixel.From(Color.White.WithAlpha(0.15f));
    private static readonly Material ArcMaterial = new()
    {
        Color = new Color(1f, 1f, 0f, 0.4f),
        IsLit = false,
        IsTwoSided = true,
        Blending = Blending.Transparent,
        DrawsOnTop = true,
    };

    private Vector3 _axis;
    private Mesh _ringMesh = null!;
    private Transform _ring = null!;
    /// <summary>
    /// The camera position, in the ring's own space, that the present vertex colors were computed
    /// for.
    /// </summary>
    private Vector3 _shadedFor;
    private Vector3 _rotatedAxis;
    private Plane _axisPlane;
    private Vector3 _tangent;
    private Vector3 _biTangent;
    private Quaternion _startRotation;

    private Vector3 Eye => Gizmo.handleCamera.Transform.Position;

    public void Initialize(TransformGizmo gizmo, Vector3 axis, Color color)
    {
        Attach(gizmo, color);
        (_axis, _ringMesh) = (axis, MeshUtils.CreateTorus(Size, LineRadius, RingSegments, TubeSegments));
        Mesh grip = MeshUtils.CreateTorus(Size, GripRadius, RingSegments, TubeSegments);
        _ring = AddPart(_ringMesh, axis, Vector3.Zero, grip, isConvex: false).Transform;
    }

    /// <summary>
    /// With the gizmo's center 10 from the camera and a ring of radius 2, the near point at 8 can
    /// be gripped and the far one at 12 cannot.
    /// </summary>
    public override bool CanInteract(Vector3 hitPoint) =>
        Vector3.Distance(hitPoint, Eye) <= Vector3.Distance(Gizmo.Transform.Position, Eye);

    public override void StartInteraction(Vector3 hitPoint)
    {
        // The gizmo calls StartInteraction without asking CanInteract, so the far half is turned
        // away here.
        if (!CanInteract(hitPoint))
            return;

        base.StartInteraction(hitPoint);
        (_startRotation, _rotatedAxis) = (Target.Rotation, Gizmo.ToWorld(_axis));
        _axisPlane = Plane.Through(Target.Position, _rotatedAxis);
        // This direction is angle zero. If the pointer's ray misses the plane, the hit point is
        // projected onto it instead.
        _tangent = ((PointerOnPlane() ?? _axisPlane.ClosestPoint(hitPoint)) - Target.Position).Normalized;
        _biTangent = Vector3.Cross(_rotatedAxis, _tangent);
    }

    public override void Interact(Vector3 previousPosition)
    {
        if (PointerOnPlane() is { } point)
        {
            Vector3 direction = point - Target.Position;
            // A pointer a quarter turn from the start lies along _biTangent, so the call is
            // Atan2(r, 0), or 90 degrees. Results run from -180 to 180.
            float radians = MathF.Atan2(Vector3.Dot(direction, _biTangent), Vector3.Dot(direction, _tangent));
            float degrees = HandleMathUtils.Snap(radians * Maths.RadiansToDegrees, Gizmo.rotationSnap);
            // Building on the starting rotation keeps the turn from piling up frame after frame.
            // The world axis requires the new turn on the left.
            Target.Rotation = Quaternion.Around(_rotatedAxis, degrees) * _startRotation;
            ShowArc(degrees);
        }

        base.Interact(previousPosition);
    }

    protected override void EachFrame()
    {
        Vector3 eye = _ring.PointToLocal(Eye);
        if (eye == _shadedFor)
            return;

        _shadedFor = eye;
        // The ring's center is the origin of its own space, so eye.Length() is the camera's
        // distance from the center.
        _ringMesh.Colors = Array.ConvertAll(
            _ringMesh.Positions, point => Vector3.Distance(point, eye) <= eye.Length() ? Pixel.White : Faint);
    }

    private Vector3? PointerOnPlane()
    {
        Ray pointer = TransformGizmo.PointerRay;
        return pointer.Meets(_axisPlane, out float distance) ? pointer.PointAt(distance) : null;
    }

    private void ShowArc(float degrees)
    {
        // One is added so that a turn of 0 still has a segment; -30.2 degrees gives 31.
        int segments = Math.Abs(Maths.CeilingToInt(degrees)) + 1;
        // The arc is drawn with an identity matrix, so the gizmo's scale must be in the radius.
        float radius = Size * Transform.WorldScale.X;
        Mesh arc = MeshUtils.CreateArc(Transform.Position, HitPoint, _rotatedAxis, radius, degrees * Maths.DegreesToRadians, segments);
        Drawing.ShowOnce(arc, ArcMaterial, Matrix4x4.Identity);
    }
}
