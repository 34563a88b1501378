/*
 * Times a turret's bursts, takes its damage and blows it up, while the pivots are turned by
 * AimFixedUpdate. TryAttack spends the readiness and sets the time at which the burst is to end;
 * TimeBursts, run on each physics step, ends it then and gives the readiness back after the
 * cooldown. Damage to child parts lowers the health container, and its end leads to Explode. The
 * weapon and the health container must be assigned before WhenCreated runs.
 */
using CodeBase.Gameplay.Entities._Base;
using Core.Systems.InteractableSystem;
using Game.DamageSystem;
using Game.ExplosionSystem;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Sensors;

/// <summary>A gun on a stand that fires in bursts, and blows up when its health runs out. Its graph chooses what it shoots at.</summary>
public partial class Turret : InteractableObject, IExplodeable
{
    private const float MaxExplosionSpin = 1f;
    private const float MinExplosionSpin = 0.1f;

    public event Action<ExplosionData>? Exploded;

    public HealthContainer HealthContainer { get; set; } = null!;

    public Sensor TargetSensor { get; set; } = null!;

    public AimTargetFilter AimTargetFilter { get; set; } = new();

    /// <summary>Must have infinite ammunition: nobody reloads it.</summary>
    public RangeWeapon AttackWeapon { get; set; } = null!;

    /// <summary>The seconds that a burst lasts.</summary>
    public float AttackDuration { get; set; }

    public float AttackCooldown { get; set; }

    public bool IsAttackReady { get; private set; }

    public bool IsAttacking { get; private set; }

    public float AttackBeganTime { get; private set; }

    /// <summary>When the last burst ended, or when the present one will.</summary>
    public float AttackEndedTime { get; private set; }

    /// <summary>What homing projectiles are sent after.</summary>
    public IAimTarget? AttackAimTarget { get; private set; }

    public bool IsExploded { get; private set; }

    public Callback ActionAfterExplosion { get; set; } = new();

    public Material? DamageMaterial { get; set; }

    public float ExplosionVelocity { get; set; } = 4f;

    public Transform MuzzleTransform => AttackWeapon.ShotPosition;

    public List<AimTargetFrame> MakeVisibleAndAliveTargetSet() => AimTargetSet.From(TargetSensor, AimTargetFilter);

    public void SetAttackAimTarget(IAimTarget? target) => AttackAimTarget = target;

    /// <summary>Starts a burst, if one is ready.</summary>
    public void TryAttack()
    {
        if (!IsAttackReady)
            return;

        (IsAttackReady, IsAttacking) = (false, true);
        (AttackBeganTime, AttackEndedTime) = (Clock.Time, Clock.Time + AttackDuration);
        AttackWeapon.Shot();
    }

    /// <summary>Cuts a burst short. The cooldown counts from now.</summary>
    public void StopAttack()
    {
        // Only a running burst moves the end time. Without this check, a stop between bursts would
        // start the cooldown over again.
        if (IsAttacking)
            AttackEndedTime = Clock.Time;

        IsAttacking = false;
        AttackWeapon.StopShooting();
    }

    public virtual void Explode()
    {
        // A charge that is wired to the explosion reaches the turret itself.
        if (IsExploded)
            return;

        // Raised before the callback and the event, so that a call to Explode from within either
        // returns at once.
        IsExploded = true;
        ActionAfterExplosion.Invoke();
        GetAllInChildren<SurfaceVisual>().ForEach(visual => OnlyFirstMaterial.Repaint(visual, DamageMaterial));

        Body body = Require<Body>();
        body.AddForce(Vector3.Up * ExplosionVelocity, ForceKind.VelocityChange);
        body.AddTorque(new Vector3(RandomSpin(), RandomSpin(), RandomSpin()), ForceKind.VelocityChange);
        Exploded?.Invoke(new ExplosionData(Vector3.Zero, 0f, [], ExplodePositionType.Land));

        static float RandomSpin() => Vehicle.GetRandomWithMin(-MaxExplosionSpin, MaxExplosionSpin, MinExplosionSpin);
    }

    /// <summary>
    /// The prefix is needed because the turret's own AimTargetPosition property hides the type of
    /// that name here.
    /// </summary>
    public override AimTargetPosition MakePosition(AimTargetMakePositionArgs args) =>
        global::AimTargetPosition.From(AimHorizontalTransform.Position);

    public override AimTargetStatus MakeStatus(AimTargetMakeStatusArgs args) =>
        AimTargetStatus.Make(AimTargetTag.Turret).WithIsFunctional(!IsExploded);

    protected override void WhenCreated()
    {
        base.WhenCreated();
        IsAttackReady = true;
        // Health is restored before the handler is attached, so nothing that happens during the
        // restoring can set off the explosion.
        HealthContainer.Restore();
        HealthContainer.OnHealthEnded += (_, _) => Explode();
        // The cast drops the fraction: a hit of 7.9 is passed on as 7, and one of 0.9 as 0.
        foreach (DamageSender part in GetAllInChildren<DamageSender>())
            part.DamageTaken += (damage, _) => HealthContainer.DecreaseHealthCount((int)damage.DamageCount);

        if (!AttackWeapon.InfiniteAmmo)
            Log.Error("Turret weapon doesn't have infinite ammo!");
    }

    protected override void EachPhysicsStep()
    {
        // In the other modes the pivots stay as they are, but bursts and cooldowns run on in every
        // mode.
        if (AimMode == TurretAimMode.Position)
            AimFixedUpdate();

        TimeBursts();
    }

    private void TimeBursts()
    {
        if (IsAttacking && Clock.Time >= AttackEndedTime)
        {
            IsAttacking = false;
            AttackWeapon.StopShooting();
        }

        // With a burst of 2 seconds and a cooldown of 3, an attack begun at 10 ends at 12 and the
        // next is ready at 15. If StopAttack cuts it short at 11, the next is ready at 14.
        if (!IsAttacking && Clock.Time >= AttackEndedTime + AttackCooldown)
            IsAttackReady = true;
    }
}
