namespace HelicopterPhysics.Characteristics;

using HelicopterPhysics.Gameplay;
using HelicopterPhysics.Inputs;
using Tarnwick.Engine.Physics;

/// <summary>How a helicopter flies: it carries its own weight, is pushed the way it tilts, and levels out by itself.</summary>
public class HelicopterCharacteristics : Component
{
    /// <summary>What full collective adds, as a multiple of the weight.</summary>
    public float MaxLiftForce = 100f;
    public float TailForce = 2f;
    public float CyclicForce = 2f;

    /// <summary>Turns the tilt into newtons, so a heavier helicopter needs more.</summary>
    public float CyclicForceMultiplier = 1000f;
    public float AutoLevelForce = 2f;

    /// <summary>The share of lift that full cyclic adds, to make up for the tilt.</summary>
    public float Compensation = 2f;

    private HeliController _heliControl = null!;
    private Vector3 _flatForward;
    private Vector3 _flatRight;
    private float _forwardDot;
    private float _rightDot;

    public virtual void HandleCharacteristics(Body body, InputController input)
    {
        HandleLift(body, input.CurrentInput);
        HandleCyclic(body, input.CurrentInput);
        HandlePedals(body, input.CurrentInput);
        CalculateAngles(body.Rotation);
        body.AddLocalTorque(new Vector3(-_forwardDot, 0f, _rightDot) * AutoLevelForce, ForceKind.Acceleration);
    }

    protected override void WhenCreated() => _heliControl = Require<HeliController>();

    protected virtual void HandleLift(Body body, BaseHeliInput input)
    {
        float power = _heliControl.Engines is [var engine, ..] ? engine.NormalizedRPM : 0f;
        float carried = body.UsesGravity ? 1f : 0f;
        float weights = (input.CollectiveInput * MaxLiftForce + carried) * power * (input.CyclicInput.Length() * Compensation + 1f);
        body.AddLocalForce(Vector3.Up * (PhysicsWorld.Gravity.Length() * body.Mass * weights));
    }

    protected virtual void HandleCyclic(Body body, BaseHeliInput input)
    {
        body.AddLocalTorque(new Vector3(input.CyclicInput.Y, 0f, -input.CyclicInput.X) * CyclicForce, ForceKind.Acceleration);
        Vector3 tilt = _flatForward * _forwardDot + _flatRight * _rightDot;
        body.AddForce(tilt.ClampedTo(1f) * (CyclicForce * CyclicForceMultiplier));
    }

    protected virtual void HandlePedals(Body body, BaseHeliInput input) =>
        body.AddTorque(Vector3.Up * (input.PedalInput * TailForce), ForceKind.Acceleration);

    private void CalculateAngles(Quaternion rotation)
    {
        _flatForward = (rotation * Vector3.Forward).Horizontal.Normalized;
        _flatRight = (rotation * Vector3.Right).Horizontal.Normalized;
        _forwardDot = Vector3.Dot(rotation * Vector3.Up, _flatForward);
        _rightDot = Vector3.Dot(rotation * Vector3.Up, _flatRight);
    }
}
