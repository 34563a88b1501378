namespace CodeBase.Gameplay.Crafts;

using Tarnwick.Engine.Physics;

/// <summary>A rotor that pulls along its shaft, leans with the forward input and turns the craft with the other.</summary>
public sealed class SimplePropeller : BladedModule, IFixedUpdateable
{
    private const float LargestTilt = 30f;

    [Authored] internal Body? _otherRb;
    [Authored] internal Transform _mainRotor = null!;
    [Authored] internal float _inputDrag;
    [Authored] internal float _rotateForce;
    [Authored] internal float _force;

    /// <summary>The share of its speed that it loses to the air in a second.</summary>
    [Authored] internal float _drag;

    private Quaternion? _initialRotation;
    private float _turn;
    private float _move;
    private float _lastInput;

    public override string Name => "PROPELLER";

    public void Move(float input) => _move = input;

    public void Turn(float input) => _turn = input;

    public void UpdatePhysics()
    {
        _initialRotation ??= _mainRotor.LocalRotation;
        _mainRotor.LocalRotation =
            _initialRotation.Value * Quaternion.Around(Vector3.Right, Maths.Clamp(_lastInput, -1f, 1f) * LargestTilt);
        _lastInput = Maths.Lerp(_lastInput, _move, _inputDrag * Clock.DeltaTime);

        // The blades fill a disc only while they turn, but whoever builds a craft has to leave room for it.
        _hitColliders.SceneObject.SetActive(IsActive || Rigidbody.IsKinematic);

        // At rest its blades only catch the air that comes along the shaft.
        Rigidbody.LinearDamping = IsActive ? _drag : _drag * MathF.Abs(Vector3.Dot(Rigidbody.Velocity.Normalized, Transform.Up));
        if (!IsActive)
            return;

        Rigidbody.AddForce(_mainRotor.Forward * _force, ForceKind.Acceleration);
        if (_otherRb.IsAlive())
            _otherRb.AddLocalTorque(Vector3.Forward * -_turn * _rotateForce, ForceKind.Acceleration);
        else
            Rigidbody.AddLocalTorque(Vector3.Up * -_turn * (_rotateForce / Clock.DefaultStep), ForceKind.Acceleration);
    }

    protected override void EachPhysicsStep()
    {
        // Listed as a capability, it is stepped by the list's owner, and must not pull twice.
        if (Interactable is null)
            UpdatePhysics();
    }
}
