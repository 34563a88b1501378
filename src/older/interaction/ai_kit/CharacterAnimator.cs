/*
 * Turns a character's decisions into parameter writes, triggers and state fades on one animator.
 * Parameter names come from the template, whereas kick, hit and recoil states are found by the
 * names of enum members, so those enums and the animator's states must change together. Two things
 * are kept here: the chosen speed, which scales later move input, and the list of reactors, whose
 * events are passed on from enabling until disabling.
 */
namespace Game.AI;

using Tarnwick.Engine.Animation;

/// <summary>Works a computer character's animator through parameters that its template names, and relays its tagged states.</summary>
public sealed class CharacterAnimator : Component
{
    /// <summary>
    /// Kicks and recoils play on fixed layers, so these numbers must match the animator's layer
    /// order. The layer for hits is set in the template instead.
    /// </summary>
    private const int KickLayer = 2, RecoilLayer = 4;
    private const float StateFade = 0.2f, BlowFade = 0.25f;
    private const float RecoilStart = 0.1f;

    [Authored] internal RigAnimator _animator = null!;
    [Authored] internal int _fullBodyActionsLayer;
    [Authored] internal string _forwardMoveInput = "", _sideMoveInput = "", _turnAngle = "", _movingBool = "", _straifing = "";
    [Authored] internal string _climbID = "", _climbTrigger = "", _jumpTrigger = "", _airState = "";
    [Authored] internal string _aimingBool = "", _horizontalAimAngle = "", _verticalAimAngle = "";
    [Authored] internal string _punchID = "", _punchTrigger = "", _throwTrigger = "";
    [Authored] internal string _handlingID = "", _shotBool = "", _reloadTrigger = "", _getFromBackTrigger = "", _setToBackTrigger = "";
    [Authored] internal MovingSpeed _curentMovingSpeed = MovingSpeed.Walk;

    private List<AnimatorEventReactor> _reactors = [];

    /// <summary>Carries the tag of the state's event.</summary>
    public event Action<string>? AnimatorEventHappened;

    public RigAnimator Animator => _animator;

    public void SetMoveInput(Vector2 input)
    {
        // X drives the forward parameter and Y the sideways one. The speed's number is the factor:
        // at Run, an input of (0.5, -1) writes 1 and -2.
        _animator.Set(_forwardMoveInput, input.X * (int)_curentMovingSpeed);
        _animator.Set(_sideMoveInput, input.Y * (int)_curentMovingSpeed);
    }

    /// <summary>
    /// Stores the speed without touching the animator, which feels it at the next SetMoveInput.
    /// </summary>
    public void SetMovingSpeedState(MovingSpeed speed) => _curentMovingSpeed = speed;

    public void SetMovingState(bool isMoving) => _animator.Set(_movingBool, isMoving);

    public void SetTurnInput(float angle) => _animator.Set(_turnAngle, angle);

    public void SetStraifing(bool isStrafing) => _animator.Set(_straifing, isStrafing);

    public void Jump() => _animator.Trigger(_jumpTrigger);

    public void SetAirState(int state) => _animator.Set(_airState, state);

    public void SetClimb(int climbType)
    {
        // The kind is written before the trigger, so that the transition does not start with the
        // last climb's value.
        _animator.Set(_climbID, climbType);
        _animator.Trigger(_climbTrigger);
    }

    public void PlayState(string state, int layer) => _animator.FadeTo(state, StateFade, layer);

    /// <summary>
    /// MidBack fades to the state "MidBackKick", so renaming a member without its state breaks that
    /// kick.
    /// </summary>
    public void Kick(KickType kick) => _animator.FadeTo($"{kick}Kick", BlowFade, KickLayer);

    public void RandomKick() => Kick(Chance.Pick(Enum.GetValues<KickType>()));

    public void Punch(PunchType punch)
    {
        // Sends the member's position, Jab as 0 to Uppercut as 3, so reordering PunchType changes
        // what the animator receives.
        _animator.Set(_punchID, (int)punch);
        _animator.Trigger(_punchTrigger);
    }

    public void RandomPunch() => Punch(Chance.Pick(Enum.GetValues<PunchType>()));

    public void Hit(HitType hit) => _animator.FadeTo(hit.ToString(), BlowFade, _fullBodyActionsLayer);

    public void Throw() => _animator.Trigger(_throwTrigger);

    public void SetHandlingType(HandlingType handling) => _animator.Set(_handlingID, (int)handling);

    public void GetWeaponFromBack() => _animator.Trigger(_getFromBackTrigger);

    public void SetWeaponToBack() => _animator.Trigger(_setToBackTrigger);

    public void SetAimAngles(Vector2 angles)
    {
        _animator.Set(_horizontalAimAngle, angles.X);
        _animator.Set(_verticalAimAngle, angles.Y);
    }

    public void SetAiming(bool isAiming) => _animator.Set(_aimingBool, isAiming);

    /// <summary>
    /// Reads the flag back from the animator, since no copy of it is kept here.
    /// </summary>
    public void SwitchAiming() => SetAiming(!_animator.Flag(_aimingBool));

    public void Shot(RecoilType recoil) => _animator.Play(recoil.ToString(), RecoilLayer, RecoilStart);

    public void StartShooting() => _animator.Set(_shotBool, true);

    public void StopShooting() => _animator.Set(_shotBool, false);

    public void Reload() => _animator.Trigger(_reloadTrigger);

    protected override void WhenEnabled()
    {
        // The list is kept so that WhenDisabled unsubscribes from the same reactors that are
        // subscribed here.
        _reactors = _animator.Behaviours<AnimatorEventReactor>();
        _reactors.ForEach(reactor => reactor.EventHappened += Relay);
    }

    protected override void WhenDisabled() => _reactors.ForEach(reactor => reactor.EventHappened -= Relay);

    private void Relay(AnimatorEventReactor reactor) => AnimatorEventHappened?.Invoke(reactor.Tag);
}
