/*
 * Shoves a body with a random force and a random torque, then raises Pushed so that listeners can
 * react. Push is called from outside or by the routine in _autoPush, which StartAutoPush starts
 * and StopAutoPush ends. Pulse applies fixed values instead and raises nothing.
 */
using Tarnwick.Engine.Physics;

/// <summary>Shoves a body about, such as a gun's model at each shot. It is on no template.</summary>
public sealed class PhysicalAnimator : Component
{
    public readonly Callback Pushed = new();

    [Authored] internal Body _rigidbody = null!;

    /// <summary>Pushes go along its forward axis.</summary>
    [Authored] internal Transform _direction = null!;
    [Authored] internal ForceKind _forceMode;
    [Authored] internal float _linearForceMin;
    [Authored] internal float _linearForceMax;
    [Authored] internal Vector3 _angularForceMin;
    [Authored] internal Vector3 _angularForceMax;

    /// <summary>The shortest and the longest time between automatic pushes.</summary>
    [Authored] internal Vector2 _pushPeriod;
    [Authored] internal Vector3 _customPulsePosition;
    [Authored] internal Vector3 _customPulseRotation;

    private Routine? _autoPush;

    public void Push()
    {
        _rigidbody.AddForce(_direction.Forward * Chance.Range(_linearForceMin, _linearForceMax), _forceMode);
        // Each axis is rolled on its own: between 1 and 3, a roll of 0.5 gives 2.
        _rigidbody.AddLocalTorque(
            _angularForceMin + (_angularForceMax - _angularForceMin) * new Vector3(Chance.Value, Chance.Value, Chance.Value), _forceMode);
        Pushed.Invoke();
    }

    public void Pulse()
    {
        _rigidbody.AddLocalForce(_customPulsePosition);
        _rigidbody.AddLocalTorque(_customPulseRotation);
    }

    public void StartAutoPush()
    {
        // Ends a routine that is still running, so that starting twice does not double the pushes.
        StopAutoPush();
        _autoPush = StartRoutine(AutoPushing());
    }

    public void StopAutoPush()
    {
        _autoPush?.Stop();
        _autoPush = null;
    }

    private IEnumerator<Wait> AutoPushing()
    {
        while (true)
        {
            // The wait comes first, so starting does not push at once, and it is rolled anew for
            // each push.
            yield return Wait.Seconds(Chance.Range(_pushPeriod.X, _pushPeriod.Y));
            Push();
        }
    }
}
