using Tarnwick.Toolkit.Cameras;

/// <summary>Holds a first-person view in the head while the body tumbles. The head's up axis must point out of the face.</summary>
public sealed class FPVRagdollLookConstraint : CameraExtension
{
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

        state.Position = _headBone.Position + _headBone.VectorToWorld(_framingStage?.TrackedOffset ?? Vector3.Zero);

        Vector3 look = state.Rotation * Vector3.Forward;
        float excess = Maths.Angle(_headBone.Up, look) - MaxAngleDegrees;
        if (excess > 0f)
            state.Rotation = Quaternion.Looking(Maths.RotateTowards(look, _headBone.Up, excess));
    }
}
