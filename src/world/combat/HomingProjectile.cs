/*
 * Steers a body by setting, in each physics step, its velocity along its own forward axis and a
 * spin towards a wanted direction. Init has to run first, since UpdatePhysics does nothing until
 * IsFunctional is set. A step checks fuse and lifetime, lets a decoy replace the target, picks the
 * direction and then moves, so each stage uses what the one before it settled. Other code guides
 * it through the target, the direction override and the reported distance.
 */
using Game.ExplosionSystem;
using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;

/// <summary>Flies at a steady speed and turns, at a limited rate, towards its target. Without one it flies straight on.</summary>
public class HomingProjectile : Capability, IFixedUpdateable
{
    private const float FarAway = 8.888889e11f;
    private const float LongestLead = 0.5f;

    public override string Name => "HOMING PROJECTILE";

    public Body Rigidbody { get; set; } = null!;

    public float MovementSpeed { get; set; }

    /// <summary>Degrees a second.</summary>
    public float RotationSpeed { get; set; }

    public bool LifeDurationIsEnabled { get; set; }

    public float LifeDuration { get; set; }

    public bool DetonationIsEnabled { get; set; } = true;

    public float DetonationRange { get; set; }

    public float DetonationDelay { get; set; }

    /// <summary>Whether the target's flares can pull it away.</summary>
    public bool AimTargetRedirectionIsEnabled { get; set; }

    /// <summary>None, once the target has been destroyed.</summary>
    public IAimTarget? AimTarget { get => field.IsValid() ? field : null; private set; }

    /// <summary>Where a graph that steers it should go when there is no target.</summary>
    public Vector3 BackupTargetPosition { get; set; }

    public float InitedTime { get; private set; }

    public bool IsFunctional { get; private set; }

    public bool VelocityUpdatingIsEnabled { get; set; }

    public Vector3 TargetVelocityDirection { get; protected set; }

    public bool TargetVelocityDirectionOverrideIsEnabled { get; private set; }

    public Vector3 TargetVelocityDirectionOverrideValue { get; private set; }

    /// <summary>What it was last told: it does not measure this itself.</summary>
    public float TargetDistance { get; private set; }

    public bool IsDetonating { get; private set; }

    public float DetonationBeganTime { get; private set; }

    public Vector3 Position => Rigidbody.Position;

    public Vector3 ForwardDirection => Rigidbody.Rotation * Vector3.Forward;

    public override void Init(IInteractable initData)
    {
        base.Init(initData);
        IsFunctional = VelocityUpdatingIsEnabled = true;
        InitedTime = Clock.Time;
        // Keeps the fuse from starting by distance until SetTargetDistance reports one, as long as
        // DetonationRange is below this value.
        TargetDistance = FarAway;
        UpdateTargetVelocityDirection();
    }

    public virtual void UpdatePhysics()
    {
        if (!IsFunctional)
            return;

        // FuseHasFired comes first because it also starts the countdown, not just reads it.
        if (FuseHasFired() || (LifeDurationIsEnabled && Clock.Time - InitedTime > LifeDuration))
        {
            Explode();
            return;
        }

        FollowDecoys();
        UpdateTargetVelocityDirection();
        if (VelocityUpdatingIsEnabled)
            TurnAndMove();
    }

    public void SetAimTarget(IAimTarget? target) => AimTarget = target;

    public void SetTargetDirectionOverride(Vector3 direction) =>
        (TargetVelocityDirectionOverrideIsEnabled, TargetVelocityDirectionOverrideValue) = (true, direction);

    public void ClearTargetDirectionOverride() => TargetVelocityDirectionOverrideIsEnabled = false;

    public void SetTargetDistance(float distance) => TargetDistance = distance;

    /// <summary>
    /// Calling this again restarts the delay from the current time.
    /// </summary>
    public void BeginDetonation() => (IsDetonating, DetonationBeganTime) = (true, Clock.Time);

    public void Explode()
    {
        if (Interactable.GetInteractive<IExplodeable>() is { } charge)
            charge.Explode();
        else
            Log.Error("No explodeable found in InteractableObject to explode.");

        // The charge goes off before the object is removed, and the object is removed even when no
        // charge was found.
        Interactable.Destroy();
        IsFunctional = false;
    }

    protected virtual void UpdateTargetVelocityDirection()
    {
        // An override wins over the target, and with neither the present heading is kept. The
        // heading also stays when the aim point coincides with the projectile, as a zero-length
        // way has no direction.
        TargetVelocityDirection = TargetVelocityDirectionOverrideIsEnabled ? TargetVelocityDirectionOverrideValue : ForwardDirection;
        if (TargetVelocityDirectionOverrideIsEnabled || AimTarget is not { } target)
            return;

        Vector3 way = target.MakePositionWithProportionalPrediction(Position, MovementSpeed, LongestLead).Position - Position;
        if (way.LengthSquared() > float.Epsilon)
            TargetVelocityDirection = way.Normalized;
    }

    private bool FuseHasFired()
    {
        if (!DetonationIsEnabled)
            return false;

        // Once begun, the countdown goes on even if the target leaves the range. With a delay of
        // 0.5 begun at time 10, it fires in the first step at 10.5 or later; with a delay of 0, in
        // this same step.
        if (!IsDetonating && TargetDistance <= DetonationRange)
            BeginDetonation();
        return IsDetonating && Clock.Time - DetonationBeganTime >= DetonationDelay;
    }

    private void FollowDecoys()
    {
        if (AimTargetRedirectionIsEnabled
            && AimTarget?.MakeStatus(AimTargetMakeStatusArgs.MakeDefault()) is { HasRedirectionTargets: true } status)
            AimTarget = status.GetRandomRedirectionTarget();
    }

    private void TurnAndMove()
    {
        var current = Quaternion.Looking(ForwardDirection);
        Rigidbody.Velocity = ForwardDirection * MovementSpeed;

        // Turned by its spin, as setting the rotation would make it jump from step to step on screen.
        Quaternion next = Maths.RotateTowards(current, Quaternion.Looking(TargetVelocityDirection), RotationSpeed * Clock.Step);
        // Measured from the body's full rotation, whereas the limited turn starts from its forward
        // direction alone.
        Quaternion turn = next * Quaternion.Inverse(Rigidbody.Rotation);
        // For a small angle, twice the vector part of a quaternion is about the angle in radians,
        // and dividing by the step gives radians a second. At 90 degrees a second and a step of
        // 0.02 the turn is 1.8 degrees, or 0.0314 radians, which gives about 1.57. Taking the sign
        // of W picks the shorter way round, since a quaternion and its negative are the same
        // rotation.
        Rigidbody.AngularVelocity = new Vector3(turn.X, turn.Y, turn.Z) * (MathF.CopySign(2f, turn.W) / Clock.Step);
    }
}
