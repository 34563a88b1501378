/*
 * Judges on each physics step whether the vehicle has tipped over, and runs a countdown while it
 * has. OnUpsideDown comes when the countdown ends, after which it starts afresh. TurnOver relies
 * on IsUpsideDown from the latest step, so a subclass that overrides EachPhysicsStep must call the
 * base.
 */
namespace CodeBase.Gameplay.Entities._Base;

using Tarnwick.Engine.Physics;

/// <summary>A vehicle that notices when it lies on its side or roof, and can throw itself back over.</summary>
public abstract class RightableVehicle : Vehicle
{
    [Authored] internal float _flipTorque = 3f;
    [Authored] internal float _flipForce = 5f;
    [Authored] internal float _upsideThreshold = 0.05f;
    [Authored] internal float _upsideDownTime = 2f;
    [Authored] internal float _turningOverCooldown = 1f;

    private float _upsideDownTimer;
    private float _nextTurnOverTime;

    /// <summary>Raised again and again while it stays that way.</summary>
    public event Action? OnUpsideDown;

    public event Action? OnUpsideDownExit;

    public bool IsUpsideDown { get; private set; }

    public void TurnOver()
    {
        if (!IsUpsideDown || Clock.Time < _nextTurnOverTime)
            return;

        // The higher side shows which way is shorter: with the right side up, it rolls about minus
        // forward.
        Vector3 shorterWay = Root.Right.Y > 0f ? -Root.Forward : Root.Forward;
        Rigidbody?.AddTorque(shorterWay * _flipTorque, ForceKind.VelocityChange);
        Rigidbody?.AddForce(Vector3.Up * _flipForce, ForceKind.VelocityChange);
        _nextTurnOverTime = Clock.Time + _turningOverCooldown;
    }

    public void ResetUpsideDownState()
    {
        // A running countdown means that it lay tipped, so the exit is raised even if OnUpsideDown
        // had not come yet.
        if (_upsideDownTimer != 0f)
            OnUpsideDownExit?.Invoke();

        _upsideDownTimer = 0f;
    }

    protected override void EachPhysicsStep()
    {
        // Up.Y is the cosine of the tilt, so 0.05 means beyond about 87 degrees.
        IsUpsideDown = Transform.Up.Y < _upsideThreshold;
        if (!IsUpsideDown)
        {
            ResetUpsideDownState();
        }
        else if (_upsideDownTimer == 0f)
        {
            _upsideDownTimer = _upsideDownTime;
        }
        else
        {
            _upsideDownTimer = MathF.Max(_upsideDownTimer - Clock.DeltaTime, 0f);
            if (_upsideDownTimer == 0f)
                OnUpsideDown?.Invoke();
        }
    }
}
