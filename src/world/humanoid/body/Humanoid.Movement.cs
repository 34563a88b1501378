namespace Core.Systems.InteractableSystem;

using CodeBase.Gameplay.Entities.Building;
using CodeBase.Gameplay.Entities.Creatures;
using CodeBase.Gameplay.Entities.Props;
using Game.ExplosionSystem;
using Tarnwick.Engine.Physics;

public enum MovementType { Walking, Flying, Swimming }

// Switching between walking and flying, and between turning and strafing. The two movement components do the moving.
public partial class Humanoid
{
    private const float LandingWreckRadius = 2f;
    private const float LandingCrushRadius = 0.5f;
    private const float SettlingDamping = 100f;

    /// <summary>The sine of the flattest flight that comes down on something, and not just into it.</summary>
    private const float FlattestDive = 0.3f;

    [Authored] internal RootMotionMovement _rootMotionMovement = null!;
    [Authored] internal FlyingMovement _flyingMovement = null!;
    [Authored] internal CharacterAction _takeOffAction = new();
    [Authored] internal CharacterAction _landAction = new();
    [Authored] internal CharacterAction _boostAction = new();
    [Authored] internal LayerMask _landLayerMaskBuildings;
    [Authored] internal LayerMask _landLayerMaskObjects;
    [Authored] internal Callback _tookOff = new();
    [Authored] internal Callback _landed = new();

    private Routine? _settling;

    /// <summary>True after a take-off, false after a landing. A flight that is broken off raises nothing.</summary>
    public event Action<bool>? MovementTypeChanged;

    public event Action<MovementMode>? MovementModeChanged;

    public RootMotionMovement RootMotionMovement => _rootMotionMovement;

    public FlyingMovement FlyingMovement => _flyingMovement;

    public MovementType MovementType { get; private set; }

    public MovementMode MovementMode { get; private set; }

    public IMovement Movement => MovementType == MovementType.Flying ? _flyingMovement : _rootMotionMovement;

    public Vector2 MoveInput { get; set; }

    /// <summary>Whether a player's input walks the body instead of running it.</summary>
    public bool Walking
    {
        get => _rootMotionMovement.IsWalking;
        set => _rootMotionMovement.IsWalking = value;
    }

    public void SetMovementMode(MovementMode mode)
    {
        if (mode == MovementMode)
            return;

        _animator.Set(MotionParameters.IsStrafing, mode == MovementMode.Strafing);
        MovementMode = _rootMotionMovement._movementMode = _flyingMovement._movementMode = mode;
        MovementModeChanged?.Invoke(mode);
    }

    public void SetMovementSpeed(MovementSpeed speed) => _rootMotionMovement.MovementSpeed = speed;

    public void StopMoving()
    {
        _animator.Set(MotionParameters.Forward, 0f);
        _animator.Set(MotionParameters.Right, 0f);
        _animator.Set(MotionParameters.Turn, 0f);
        MoveInput = Vector2.Zero;
    }

    /// <param name="room">Where the feet go. Nothing happens if they are there.</param>
    public void StepAside(Vector3 room)
    {
        if (room != _animator.Transform.Position)
            RagdollAnimator.Teleport(room, _animator.Transform.Rotation);
    }

    public void TakeOff()
    {
        if (IsRagdollFalling || IsLifeless || IsDriving || _flyingMovement.IsEnabled)
            return;

        SetFlying(true);
        _flyingMovement.Activate();
        RagdollAnimator.SetKinematic(true);
        _takeOffAction.Play();
        _tookOff.Invoke();
        MovementTypeChanged?.Invoke(true);
    }

    public void Land()
    {
        if (IsRagdollFalling)
            return;

        SetFlying(false);
        _landAction.Play();
        _flyingMovement.Deactivate(saveVelocity: false);
        _rootMotionMovement.Activate();
        _settling = StartRoutine(Settle());
        WreckLandingSite();
        _supermanAreaKnockout.Knockout();
        _landed.Invoke();
        MovementTypeChanged?.Invoke(false);
    }

    /// <summary>Ends a flight in mid-air, with the speed that it had.</summary>
    public void BreakFlying()
    {
        StopMoving();
        SetFlying(false);
        _flyingMovement.Deactivate(saveVelocity: true);
        _rootMotionMovement.Activate();
    }

    public void Boost(bool on)
    {
        if (!_flyingMovement.IsEnabled || MovementMode == MovementMode.Strafing)
            return;

        if (on)
            _boostAction.Play();

        _flyingMovement.Boost(on);
    }

    /// <summary>Coming down on a body is no landing, but a barrel goes up all the same. The movements hear of it after this.</summary>
    protected override void WhenContactBegins(Contact contact)
    {
        if (MovementType == MovementType.Flying && contact.RelativeVelocity.Normalized.Y > FlattestDive)
            contact.Body?.Get<ExplosiveBarrel>()?.Explode();
    }

    private void OnEnableMovement()
    {
        Prepare(_landAction);
        Prepare(_takeOffAction);
        Prepare(_boostAction);

        // A flyer reports only while it flies.
        _flyingMovement.Landed += Land;
        _flyingMovement.Falled += BreakFlying;
    }

    private void OnDisableMovement()
    {
        _landAction.Dispose();
        _takeOffAction.Dispose();
        _boostAction.Dispose();
        _flyingMovement.Landed -= Land;
        _flyingMovement.Falled -= BreakFlying;
    }

    private void SetFlying(bool isFlying)
    {
        MovementType = isFlying ? MovementType.Flying : MovementType.Walking;
        _animator.Set(MotionParameters.Fly, isFlying);
        (_rootMotionMovement.IsEnabled, _flyingMovement.IsEnabled) = (!isFlying, isFlying);
    }

    private void WreckLandingSite()
    {
        Vector3 feet = _animator.Transform.Position;
        foreach (Collider near in Overlap.Sphere(feet, LandingWreckRadius, _landLayerMaskBuildings, Triggers.Ignore))
        {
            if (near.IfAlive()?.GetInParents<IDemolishionable>() is { } part)
                _rigidbody.Smash(part);
        }

        foreach (Collider near in Overlap.Sphere(feet, LandingCrushRadius, _landLayerMaskObjects, Triggers.Ignore))
            near.IfAlive()?.GetInParents<IExplodeable>()?.Explode();
    }

    /// <summary>Holds the body for a moment, so that nothing of the flight or of the impact carries over.</summary>
    private IEnumerator<Wait> Settle()
    {
        (_rigidbody.IsKinematic, _rigidbody.LinearDamping) = (true, SettlingDamping);
        yield return Wait.PhysicsStep;
        _rigidbody.IsKinematic = false;
        _rigidbody.Velocity = Vector3.Zero;
        yield return Wait.PhysicsStep;
        _rigidbody.LinearDamping = 0f;
    }

    private void StopSettling()
    {
        if (_settling is not { IsRunning: true })
            return;

        _settling.Stop();
        (_rigidbody.IsKinematic, _rigidbody.LinearDamping) = (false, 0f);
    }
}
