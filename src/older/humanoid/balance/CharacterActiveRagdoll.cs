/*
 * Each physics step caps the pelvis speed and the pin weight, looks for ground, decides whether
 * the body falls, and writes the pin weights to the muscles. A fall weakens the puppet and, with
 * _autoStandup, starts the routine that leads through Standing back to Balanced. While the state
 * is Dead, the step does nothing. Relaxing lowers two current weights that the step restores while
 * the body is balanced. Listeners of StateChanged run inside SetState and may change the state
 * again.
 */
using Game.InteractiveSystem;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Puppets;

/// <summary>
/// Keeps the balance of a puppet that has no behaviours of its own: lets it fall when it is knocked too far from its animation, is in
/// the air or has no strength in its legs, brings it back up, and lets it die.
/// </summary>
public sealed partial class CharacterActiveRagdoll : Component
{
    /// <summary>
    /// Positions in the puppet's muscle list. A puppet with its muscles in another order would have
    /// the wrong ones checked for balance.
    /// </summary>
    private const int PelvisIndex = 0, LeftFootIndex = 3, RightFootIndex = 6;
    /// <summary>
    /// Scales the authored thresholds to the length of a pin offset: 0.2 allows an offset of 20.
    /// </summary>
    private const float OffsetPerUnpinValue = 100f;
    private const float GroundReach = 0.35f;
    private const float PelvisPinBonus = 0.3f;
    private const float FallOverSeconds = 0.55f;
    private const float DeadMuscleDamper = 2f;

    [Authored] internal RigAnimator _animator = null!;
    [Authored] internal Puppet _puppet = null!;
    [Authored] internal CollidersContainer _ragdollColliders = null!;
    [Authored] internal float _fadeOutMuscleWeightSpeed;
    [Authored] internal float _fadeInPinWeightSpeed;
    [Authored] internal float _fadeInMuscleWeightSpeed;
    [Authored] internal bool _processFallUnbalance = true;
    [Authored] internal float _loseBalanceMuscleWeight = 0.5f;
    [Authored] internal int[] _upperBodyMuscles = [];
    [Authored] internal int[] _lowerBodyMuscles = [];
    [Authored] internal bool _autoStandup;
    [Authored] internal float _standupCooldown = 2f;
    [Authored] internal LayerMask _groundLayerMask;
    /// <summary>
    /// Upper limit for the puppet's pin weight, held between 0 and 1. Standing up counts as
    /// finished when the pin weight reaches it.
    /// </summary>
    [Authored] internal float _maxGeneralPinValue = 1f;
    [Authored] internal float _upperBodyPinWeight;
    /// <summary>
    /// Must be above 0, or the body loses its balance at each physics step.
    /// </summary>
    [Authored] internal float _lowerBodyPinWeight;
    [Authored] internal float _pinRestoreSpeed;
    [Authored] internal float _maxPelvisVelocity;
    [Authored] internal float _footsUnpinValue = 0.2f;
    [Authored] internal float _pelvisUnpinValue = 0.1f;
    [Authored] internal float _standingUpMultiplier = 2f;
    [Authored] internal Vector2 _deathRandomBlendValue;
    [Authored] internal Vector3 _checkGroundOffset = Vector3.Up;

    private RagdollState _currentState;
    private bool _onGround = true;
    /// <summary>
    /// The current weights lie between 0 and their authored full values as long as they are relaxed
    /// by amounts that are not negative.
    /// </summary>
    private float _currentUpperBodyPinWeight;
    private float _currentLowerBodyPinWeight;

    public event Action<RagdollState>? StateChanged;

    /// <summary>Getting up waits while this is off.</summary>
    public bool CanStandup { get; set; } = true;

    public Puppet ActiveRagdollBody => _puppet;

    public RagdollState CurrentState => _currentState;

    public bool OnGround => _onGround;

    public Muscle PelvisMuscle => _puppet.Muscles[PelvisIndex];

    public Muscle LeftFootMuscle => _puppet.Muscles[LeftFootIndex];

    public Muscle RightFootMuscle => _puppet.Muscles[RightFootIndex];

    /// <summary>
    /// Does nothing to a body that is already falling or dead, so the physics step can call it
    /// again and again while the cause lasts.
    /// </summary>
    public void LoseBalanceImmediately()
    {
        if (_currentState is RagdollState.Unbalanced or RagdollState.Dead)
            return;

        SetState(RagdollState.Unbalanced);

        // A listener may have killed the body, which must then not be stood up again.
        if (_currentState == RagdollState.Dead)
            return;

        // The body may fall while it is standing up, and the old routine would otherwise go on to
        // declare it balanced.
        StopPinningRoutines();
        // Undoes the IgnoreSelf of enabling and standing up for as long as the body is limp.
        _ragdollColliders.UnignoreSelf();
        _animator.FadeTo("FallOver", FallOverSeconds, layer: 0);
        (_puppet.PinWeight, _puppet.MuscleWeight) = (0f, _loseBalanceMuscleWeight);
        if (_autoStandup)
            _standingUp = StartRoutine(StandUpWhenStill());
    }

    /// <summary>The muscles ebb in the same way whether or not the death is asked to be immediate.</summary>
    public void Dead(bool immediately)
    {
        if (_currentState == RagdollState.Dead)
            return;

        StopPinningRoutines();
        _animator.FadeTo("Death", Chance.Range(_deathRandomBlendValue.X, _deathRandomBlendValue.Y), layer: 0);
        _puppet.PinWeight = 0f;
        _muscleFading = StartRoutine(FadeMusclesOut());
        _puppet.MuscleDamper = DeadMuscleDamper;
        _ragdollColliders.UnignoreSelf();
        // Comes last, so listeners find the pins released and the muscle fade started. In a fall
        // the order is the reverse: listeners run before the puppet is weakened.
        SetState(RagdollState.Dead);
    }

    /// <summary>
    /// Takes effect at the next physics step, which writes the weight to the muscles. The weight
    /// stops at 0.
    /// </summary>
    public void RelaxUpperBodyMuscle(float relaxValue) =>
        _currentUpperBodyPinWeight = MathF.Max(_currentUpperBodyPinWeight - relaxValue, 0f);

    /// <summary>
    /// Relaxing the legs down to 0 makes the body fall at the next physics step, whereas the upper
    /// body may reach 0 without a fall.
    /// </summary>
    public void RelaxLowerBodyMuscle(float relaxValue) =>
        _currentLowerBodyPinWeight = MathF.Max(_currentLowerBodyPinWeight - relaxValue, 0f);

    /// <summary>
    /// Changes the state and tells listeners, even if the state is the same as before. Pins,
    /// muscles and animation are left to the caller.
    /// </summary>
    public void SetState(RagdollState state)
    {
        _currentState = state;
        StateChanged?.Invoke(state);
    }

    public bool IsPelvisKnockedOut(float knockOutValue) => IsKnockedOut(PelvisMuscle, knockOutValue);

    public bool IsLegKnockedOut(float knockOutValue, bool isLeftLeg) =>
        IsKnockedOut(isLeftLeg ? LeftFootMuscle : RightFootMuscle, knockOutValue);

    protected override void WhenEnabled()
    {
        _layOnGroundHit = default;
        _ragdollColliders.IgnoreSelf();
        // The current weights start at 0, and a lower weight of 0 counts as a fall, so they must
        // be filled before the first physics step.
        ResetPinWeights();
    }

    protected override void EachPhysicsStep()
    {
        if (_currentState == RagdollState.Dead)
            return;

        CapPelvisAndPin();
        // The ray starts at the offset and reaches 0.35 below the animator's position: with the
        // default offset its length is 1.35.
        _onGround = Cast.Ray(
            _animator.Transform.Position + _checkGroundOffset, Vector3.Down, out _, _checkGroundOffset.Y + GroundReach,
            _groundLayerMask, Triggers.Ignore);
        // The ground check above must come first, as both this test and the listeners of a fall
        // read _onGround.
        if (IsKnockedOffBalance() || _currentLowerBodyPinWeight <= 0f || (_processFallUnbalance && !_onGround))
            LoseBalanceImmediately();

        // Tested after the possible fall, so a body that has just lost its balance regains no
        // strength in this step.
        if (_currentState == RagdollState.Balanced)
        {
            _currentUpperBodyPinWeight = Restored(_currentUpperBodyPinWeight, _upperBodyPinWeight);
            _currentLowerBodyPinWeight = Restored(_currentLowerBodyPinWeight, _lowerBodyPinWeight);
        }

        ApplyPinWeights();
    }

    private static bool IsKnockedOut(Muscle muscle, float value) => muscle.PinOffset.Length() > value * OffsetPerUnpinValue;

    private void ResetPinWeights() => (_currentUpperBodyPinWeight, _currentLowerBodyPinWeight) = (_upperBodyPinWeight, _lowerBodyPinWeight);

    private void CapPelvisAndPin()
    {
        Body pelvis = PelvisMuscle.Body;
        if (pelvis.Velocity.Length() > _maxPelvisVelocity)
            pelvis.Velocity = pelvis.Velocity.ClampedTo(_maxPelvisVelocity);

        // The value can be authored outside the range. A cap above 1 would keep the pin fade from
        // ending, as the fade goes no further than 1.
        _maxGeneralPinValue = Maths.Clamp01(_maxGeneralPinValue);
        _puppet.PinWeight = MathF.Min(_puppet.PinWeight, _maxGeneralPinValue);
    }

    private bool IsKnockedOffBalance()
    {
        // While standing up, the thresholds widen as the pin weakens. With a multiplier of 2 and a
        // pin weight of 0.25, slack is 2 * 0.75 + 1 = 2.5, so a foot threshold of 0.2 allows an
        // offset of 50 instead of 20. At full pin weight slack is 1.
        float slack = _currentState == RagdollState.Standing ? _standingUpMultiplier * (1f - _puppet.PinWeight) + 1f : 1f;
        return IsPelvisKnockedOut(_pelvisUnpinValue * slack)
            || IsLegKnockedOut(_footsUnpinValue * slack, isLeftLeg: true)
            || IsLegKnockedOut(_footsUnpinValue * slack, isLeftLeg: false);
    }

    /// <summary>
    /// With full at 0.8, a speed of 1 and a step of 0.02 seconds, 0.75 becomes 0.77 and 0.79
    /// becomes 0.8. A weight at or above full is left alone.
    /// </summary>
    private float Restored(float weight, float full) =>
        weight < full ? Maths.Clamp(weight + _pinRestoreSpeed * Clock.DeltaTime, 0f, full) : weight;

    private void ApplyPinWeights()
    {
        foreach (int index in _upperBodyMuscles)
            _puppet.Muscles[index].PinMultiplier = _currentUpperBodyPinWeight;

        foreach (int index in _lowerBodyMuscles)
            _puppet.Muscles[index].PinMultiplier = _currentLowerBodyPinWeight;

        // Written after both loops, so it wins if the pelvis is listed in either. It follows the
        // legs with a bonus: 0.5 gives 0.8, and 0.9 is held at 1.
        PelvisMuscle.PinMultiplier = MathF.Min(_currentLowerBodyPinWeight + PelvisPinBonus, 1f);
    }
}
