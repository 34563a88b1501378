using Tarnwick.Toolkit.Cameras;

/// <summary>Holds a first-person view in the head while the body tumbles. The head's up axis must point out of the face.</summary>
public sealed class FPVRagdollLookConstraint : CameraExtension
{
    private const float DepthInSkull = 0.04f;

    public float MaxAngleDegrees = 3f;

    private Transform? _headBone;
    private FramingStage? _framingStage;

    public void Activate(Transform? headBone)
    {
        _headBone = headBone;
        _framingStage ??= Get<FramingStage>();
    }

    public void Deactivate() => _headBone = null;

    public override void Apply(VirtualCamera camera, ref CameraState state, float deltaTime)
    {
        if (!_headBone.IsAlive())
            return;

        state.Position = PlaceOf(_headBone) + _headBone.VectorToWorld(_framingStage?.TrackedOffset ?? Vector3.Zero);

        Vector3 look = state.Rotation * Vector3.Forward;
        float excess = Maths.Angle(_headBone.Up, look) - MaxAngleDegrees;
        if (excess > 0f)
            state.Rotation = Quaternion.Looking(Maths.RotateTowards(look, _headBone.Up, excess));
    }

    /// <summary>
    /// A head is hidden by shrinking it to nothing, and the neck with it once it is cut off, which would draw a marker on its face down
    /// into the stump. The view stays at the marker's height, but inside the skull: from the face itself, someone lying on it would see
    /// through the ground.
    /// </summary>
    private static Vector3 PlaceOf(Transform marker) => marker.Parent is { Parent.Parent: { } chest } head && head.LocalScale == Vector3.Zero
        ? head.Position + head.Rotation * (marker.LocalPosition with { Z = -DepthInSkull } * chest.WorldScale)
        : marker.Position;
}
