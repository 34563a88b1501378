namespace CodeBase.Gameplay.Crafts;

using Tarnwick.Engine.Physics;

/// <summary>A driving wheel that also steers, by being turned on its mount a little in each step.</summary>
public sealed class TurningWheel : MovingWheel
{
    [Authored] internal float _turnForce;
    [Authored] internal float _turnMaxAngle = 45f;

    // The axle and the steering axis at rest, as seen from the body that the wheel is mounted on.
    [Authored] private Vector3 _localRightDir;
    [Authored] private Vector3 _localUpDir;

    private float _lastInput;

    public float TurnInput { get; set; }

    /// <summary>Takes the present pose for straight ahead. Call it once the wheel is welded on.</summary>
    public void Init()
    {
        if (Mount is not { ConnectedBody: { } carrier } joint)
            return;

        _localRightDir = carrier.Transform.DirectionToLocal(Transform.Right);
        _localUpDir = carrier.Transform.DirectionToLocal(Transform.Up);
        joint.ConnectedAnchor = carrier.Transform.PointToLocal(Transform.PointToWorld(joint.Anchor));
        joint.FindsConnectedAnchor = false;
    }

    protected override void EachPhysicsStep()
    {
        if (Mount is not { } joint || !joint.ConnectedBody.IsAlive() || Rigidbody.IsKinematic)
            return;

        // A wheel that the connect tool welded on has had no call yet.
        if (!_localRightDir.HasDirection)
            Init();

        Steer(joint, joint.ConnectedBody);
        base.EachPhysicsStep();
    }

    private void Steer(AxisJoint joint, Body carrier)
    {
        float angle = Maths.LerpAngle(-_turnMaxAngle, _turnMaxAngle, (_lastInput + 1f) / 2f);
        _lastInput = Maths.Lerp(_lastInput, TurnInput, _turnForce * Clock.DeltaTime);

        Vector3 wantedAxle = carrier.Rotation * (Quaternion.Around(_localUpDir, angle) * _localRightDir);
        Rigidbody.Rotation = (Quaternion.FromTo(Rigidbody.Rotation * Vector3.Right, wantedAxle) * Rigidbody.Rotation).Normalized;

        // Connecting again makes the joint hold the new pose.
        joint.ConnectedBody = carrier;
    }
}
