/*
 * Points the tank's gun, lists the targets its sensor sees and fires. Aim points go to the kit's
 * aiming control through _input. AttackTargetFrame links locker and shells: UpdateLocker copies
 * the locked target into it on physics steps, and SendAfterTarget hands that target to a homing
 * shell when a muzzle fires.
 */
namespace CodeBase.Gameplay.Entities._Base;

using Game.InteractiveSystem;
using Pelloran.Ironrut;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Sensors;

// Finding targets, laying the gun on them and firing it.
public sealed partial class Tank
{
    private const float LockerDepth = 128f;

    [Authored] internal TankAim _aim = new();
    [Authored] internal AimTargetTag _aimTargetAllowedTags = AimTargetTag.All;
    [Authored] internal AimTargetTag _aimTargetBannedTags;
    [Authored] internal Sensor _targetSensor = null!;
    [Authored] internal CastAimTargetLocker? _attackTargetLocker;

    private Cannon_Fire_Unit? _cannonFire;
    private Bullet_Generator_Unit _bulletGenerator = null!;

    public TankAim Aim => _aim;

    /// <summary>What a guided shell is sent after.</summary>
    public AimTargetFrame? AttackTargetFrame { get; set; }

    public bool HasAttackTargetLocker => _attackTargetLocker.IsAlive();

    public bool AttackTargetLockerIsEnabled
    {
        get => _attackTargetLocker.IfAlive() is { AutoCheckIsEnabled: true };
        set => _attackTargetLocker?.AutoCheckIsEnabled = value;
    }

    public bool AttackTargetLockerAimAtScreenCenterIsEnabled { get; set; }

    /// <summary>The turret follows only while <see cref="WishAimTrackingIsEnabled"/> is passed on.</summary>
    public void AimAt(Vector3 point)
    {
        // Both are set together, so that no earlier target transform stays beside the new point.
        if (_input.AimingControl is { } aiming)
            (aiming.Target_Transform, aiming.Target_Position) = (null, point);
    }

    /// <summary>
    /// Measures from the barrel's direction to the line between the shell's starting point and the
    /// target. The answer is also 0 when there is no aiming control or no living generator.
    /// </summary>
    public float MakeAimToTargetAngle() => _input.AimingControl is { } aiming && _bulletGenerator.IsAlive()
        ? Maths.Angle(_bulletGenerator.Transform.Forward, aiming.Target_Position - _bulletGenerator.MakeGenerationPosition())
        : 0f;

    public void TryAttack()
    {
        if (IsFunctional && _cannonFire.IfAlive() is { Is_Loaded: true } gun)
            gun.Fire();
    }

    public List<AimTargetFrame> MakeVisibleAndAliveTargetSet() => AimTargetSet.From(_targetSensor, new AimTargetFilter
    {
        AllowedTags = _aimTargetAllowedTags,
        BannedTags = _aimTargetBannedTags,
        PropTagIsAllowed = true,
    });

    private void SendAfterTarget(SceneObject shell)
    {
        // The frame is checked at the moment of firing, as its target may have gone since it was
        // locked. A shell without a HomingProjectile is left as it is.
        if (AttackTargetFrame is { IsValid: true } frame)
            shell.Get<InteractableObject>()?.GetInteractive<HomingProjectile>()?.SetAimTarget(frame.Target);
    }

    private void UpdateLocker()
    {
        if (!_attackTargetLocker.IsAlive())
            return;

        if (AttackTargetLockerAimAtScreenCenterIsEnabled && Camera.Main is { } view)
            _attackTargetLocker.Transform.LookAt(view.ViewportToWorld(new Vector3(0.5f, 0.5f, LockerDepth)));
        // While the automatic check is off, the frame is not overwritten, so one set from outside
        // stands.
        if (_attackTargetLocker.AutoCheckIsEnabled)
            AttackTargetFrame = _attackTargetLocker.TargetFrame;
    }
}
