/*
 * Plays the bound entity from its own eyes, passing blows, shots, grabs and throws to its
 * capabilities and to the arms' animator. Init hides the body, listens for the hand being emptied
 * and shows what is already held. Dispose undoes the binding and has to run before the next Init,
 * or the old grabber would stay subscribed. Blows and throws both find their mark through Ahead,
 * and automatic fire is a routine that StopShooting ends.
 */
using Game.InteractiveSystem;
using Game.WeaponSystem;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Puppets;
using Weapon = Game.WeaponSystem.IShootable;

/// <summary>The oldest player's view through the eyes. The body is hidden, and a pair of arms stands in for it.</summary>
public sealed partial class FPPController : PlayerController
{
    private const float AimDistance = 15f;
    private const float SecondsAMinute = 60f;
    private const float BlowDamage = 15f, BlowUnpin = 300f, BlowImpulse = 60f;

    [Authored] internal FPPAnimator _FPPAnimator = null!;
    [Authored] internal ForceParameters _throwForce = null!;
    [Authored] internal float _hitDistance;
    [Authored] internal LayerMask _hitLayerMask;

    /// <summary>
    /// Filled anew by each Ahead, which reads only as many entries as the cast reports, since the
    /// rest may be left from earlier casts.
    /// </summary>
    private readonly RayHit[] _hits = new RayHit[16];
    private IGrabber? _bindedGrabber;
    private Transform? _ownBody;
    private Routine? _shooting;

    private Transform Eye => _camera.Transform;

    public override void Init(IInteractable initData)
    {
        base.Init(initData);
        Eye.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        Bound<IAppearance>()?.Hide();
        SceneObject.SetActive(true);
        _FPPAnimator.Activate();
        _FPPAnimator.Restore();
        (_bindedGrabber, _ownBody) = (Bound<IGrabber>(), initData.Root);
        _bindedGrabber?.Ungrabbed += ShowFists;
        // A thing already in the hand is shown at once, without the unholstering. An empty hand
        // only idles the arms.
        ApplyViewByGrabbedObject(_bindedGrabber?.CurentGrabbable, playUnholsterAnimation: false);
    }

    public override void Dispose()
    {
        // Uses the grabber remembered at Init, because Bound gives null once the entity is gone.
        _bindedGrabber?.Ungrabbed -= ShowFists;
        _bindedGrabber = null;
        // Without this the held model would stay attached to the arms, which are switched off
        // below.
        ResetView();
        _FPPAnimator.Deactivate();
        base.Dispose();
        SceneObject.SetActive(false);
    }

    public override void Aim(bool aim)
    {
        // The arms have no sights.
    }

    public override void Shot(bool shoting)
    {
        // A press also ends the previous routine, so quick presses can't leave two of them firing
        // at once.
        StopShooting();
        if (shoting && Bound<IShooter>() is { CurentShootable: { } weapon } shooter)
            _shooting = StartRoutine(Fire(shooter, weapon));
    }

    public override void Hit()
    {
        if (Bound<IShooter>()?.CurentShootable is not null || Bound<IHitter>() is not { } hitter)
            return;

        _FPPAnimator.Hit(LandBlow);
        if (hitter.CurentHittable is { } weapon)
            RaiseHitted(hitter, weapon);
    }

    /// <summary>Drops what is held, and picks up what is near.</summary>
    public override void Grab()
    {
        if (Bound<IGrabber>() is not { } grabber)
            return;

        grabber.Ungrab();
        if (NearestGrabbable is not { } nearest)
            return;

        grabber.Grab(nearest);
        // Asks the grabber what it now holds instead of trusting nearest, so a grab that gave
        // nothing just idles the arms.
        ApplyViewByGrabbedObject(grabber.CurentGrabbable, playUnholsterAnimation: true);
    }

    public override void Throw()
    {
        if (Bound<IGrabber>() is not { CurentGrabbable: { } held } grabber || _curentView is not { } view)
            return;

        StopShooting();
        // Emptying the hand leads to ShowFists, which clears _curentView. The local view, taken
        // above, still has the throw position.
        grabber.Ungrab();
        Body body = held.GrabbableRigidbody;
        body.Transform.Pose = view.ThrowPosition.Pose;
        body.Velocity = body.AngularVelocity = Vector3.Zero;
        // The thing starts from the throw position and not from the eye, so it is sent towards the
        // point the eye sees, or one 15 units ahead if nothing is hit. The thing itself may be in
        // the line of sight and is left out.
        Vector3 mark = Ahead(AimDistance, _aimingLayerMask, except: body)?.Point ?? Eye.Position + Eye.Forward * AimDistance;
        body.AddForce((mark - body.Transform.Position).Normalized * _throwForce.Force, _throwForce.ForceMode);
    }

    protected override void StopShooting()
    {
        _shooting?.Stop();
        base.StopShooting();
    }

    /// <summary>The arms' view hears each shot, and fires the weapon from where it shows it.</summary>
    private IEnumerator<Wait> Fire(IShooter shooter, Weapon weapon)
    {
        while (shooter.CurentShootable == weapon)
        {
            RaiseShoted(shooter, weapon);
            if (weapon.FirearmParameters is not { ShotingType: ShotingType.Auto, Firerate: > 0f and var rate })
                yield break;

            // At 600 rounds a minute the wait is 60 / 600 = 0.1 seconds, after which the loop
            // checks that the same weapon is still held.
            yield return Wait.Seconds(SecondsAMinute / rate);
        }
    }

    private void LandBlow()
    {
        if (Ahead(_hitDistance, _hitLayerMask) is not { } hit)
            return;

        hit.Collider.Get<IDamageable>()?.TakeDamage(new Damage(BlowDamage, DamageType.Punch, null));
        // A muscle gets the impulse spread over one physics step: with a step of 0.02 seconds, 60
        // / 0.02 = 3000. Other bodies take the 60 as a plain impulse.
        if (Muscle.Of(hit.Collider) is { } muscle)
            muscle.Hit(BlowUnpin, Eye.Forward * (BlowImpulse / Clock.DefaultStep), hit.Point);
        else
            hit.Collider.Body?.AddForce(Eye.Forward * BlowImpulse, ForceKind.Impulse);
    }

    /// <summary>The first thing in the line of sight. The hidden body is still solid, and is passed over.</summary>
    private RayHit? Ahead(float distance, LayerMask layers, Body? except = null) => _hits
        .Take(Cast.RayAll(Eye.Position, Eye.Forward, _hits, distance, layers, Triggers.Ignore))
        .Where(hit => !hit.Collider.Transform.IsWithin(_ownBody!) && (except is null || hit.Collider.Body != except))
        .Cast<RayHit?>()
        .MinBy(hit => hit!.Value.Distance);
}
