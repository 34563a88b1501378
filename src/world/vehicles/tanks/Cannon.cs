/*
 * Lays a gun on a point or a living target and chooses which targets its shot can reach. Each
 * frame the view of a player who drives sets the aim point anew, and unless the mode is Stay,
 * UpdateAim then turns the holders towards it. ProjectileSpeed is shared by the ballistic sums and
 * by the throwers that launch the shot, so the two must agree. WhenCreated collects those throwers
 * and the muzzle from the range weapons.
 */
namespace CodeBase.Gameplay.Entities._Base;

using Game.DamageSystem;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Cameras;
using Tarnwick.Toolkit.Sensors;

/// <summary>What a cannon is being laid on.</summary>
public enum CannonAimMode { Stay, Position, AttackAimTarget }

/// <summary>A gun that can be manned. For a player it points where they look; for anyone else it lobs its shot on the target.</summary>
public sealed partial class Cannon : Vehicle
{
    public const float AimDefaultDistance = 30f;

    private const float TargetPrediction = 0.2f;
    private const int RememberedThrows = 8;

    public CannonAimMode AimMode { get; set; }

    public float ProjectileSpeed { get; set; } = 30f;

    public Sensor TargetSensor { get; set; } = null!;

    public AimTargetFilter TargetFilter { get; set; } = new();

    public IAimTarget? AttackAimTarget { get; private set; }

    public VirtualCamera TPPViewCamera { get; set; } = null!;

    public VirtualCamera FPPViewCamera { get; set; } = null!;

    public HealthContainer? HealthContainer { get; set; }

    public bool DriverIsPlayer { get; set; }

    public Vector3 AimTargetPosition { get; private set; }

    /// <summary>A point on the line of the barrel, for the crosshair.</summary>
    public Vector3 AimHitPosition { get; private set; }

    public Vector3 TargetDirection { get; private set; }

    /// <summary>What it has thrown lately, and must not take for an enemy.</summary>
    public CircularBuffer<IAimTarget> TempIgnoredAimTargets { get; } = new(RememberedThrows);

    public List<CreateEntityProjectileAfterShot> CreateEntityProjectileAfterShots { get; private set; } = [];

    public Transform? MuzzleTransform { get; private set; }

    public void AimStay() => AimMode = CannonAimMode.Stay;

    public void AimAt(Vector3 point) => (AimTargetPosition, AimMode) = (point, CannonAimMode.Position);

    public void AimAt(IAimTarget? target)
    {
        (AttackAimTarget, AimMode) = (target, CannonAimMode.AttackAimTarget);
        // A null or dead target leaves the old point in place. The next UpdateAim then finds no
        // living target and falls back to Position, so the gun goes on towards that old point.
        if (target.IsAlive())
            SetAimTargetPositionToAttackAimTarget();
    }

    public void AimAtHorizon() => AimAt(HolderVerticalTransform.Position + Transform.Forward * AimDefaultDistance);

    /// <summary>
    /// AttackAimTarget must not be null here, so callers check IsAlive first. The prediction leads
    /// a moving target by 0.2.
    /// </summary>
    public void SetAimTargetPositionToAttackAimTarget() =>
        AimTargetPosition =
            AttackAimTarget!.MakePosition(AimTargetMakePositionArgs.MakeDefault().WithPrediction(TargetPrediction)).Position;

    /// <summary>
    /// The arc test comes last, so ballistics are worked out only for targets that are not on the
    /// ignored list.
    /// </summary>
    public List<AimTargetFrame> MakeVisibleAndAliveTargetSet() => AimTargetSet.From(TargetSensor, TargetFilter)
        .FindAll(frame => !TempIgnoredAimTargets.Contains(frame.Target) && CanReach(frame.Target!));

    public float MakeAimToTargetAngle() => Maths.Angle(HolderVerticalTransform.Forward, TargetDirection);

    public override void Explode()
    {
        base.Explode();
        // Stay stops UpdateAim. EachFrame tests IsExploded as well, or a player's view would set
        // the mode back to Position on the next frame.
        AimStay();
        ControlShotAll(false);
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        // Without a range weapon this stays null, and SightOrigin then measures from the vertical
        // holder.
        MuzzleTransform = GetRangeWeapons().FirstOrDefault()?.ShotPosition;
        CreateEntityProjectileAfterShots = [.. GetRangeWeapons().SelectMany(gun => gun.Reactors).OfType<CreateEntityProjectileAfterShot>()];
        // A thrown object can itself be an aim target, and without this the gun could pick its own
        // shot as the next enemy.
        CreateEntityProjectileAfterShots.ForEach(thrower => thrower.EntityCreated += TempIgnoredAimTargets.Add);
        HealthContainer?.OnHealthEnded += (_, _) => Explode();
    }

    protected override void EachPhysicsStep()
    {
        // Written on each step so that a change of ProjectileSpeed reaches the throwers.
        // BallisticsTo reckons with the same number, and a shot at another speed would leave the
        // aimed arc.
        foreach (CreateEntityProjectileAfterShot thrower in CreateEntityProjectileAfterShots)
            thrower._speed = ProjectileSpeed;
    }

    protected override void EachFrame()
    {
        // Viewport 0.5, 0.5 is the middle of the screen, taken 30 units deep. This comes before
        // UpdateAim, so the holders turn towards this frame's point.
        if (DriverIsPlayer && HasDriver && !IsExploded && Camera.Main is { } view)
            AimAt(view.ViewportToWorld(new Vector3(0.5f, 0.5f, AimDefaultDistance)));
        if (AimMode != CannonAimMode.Stay)
            UpdateAim();
    }

    /// <summary>
    /// Only the low arc counts. With the default limits of -45 to 60, a target that needs a low
    /// pitch of -50 is refused although it is reachable.
    /// </summary>
    private bool CanReach(IAimTarget target) =>
        BallisticsTo(target.MakePosition().Position) is { IsReachable: true } arc && IsPitchInRange(arc.LowPitch);

    private Ballistics BallisticsTo(Vector3 point) =>
        VectorUtility.MakeBallistics(HolderVerticalTransform.Position, point, ProjectileSpeed);
}
