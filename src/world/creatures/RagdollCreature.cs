namespace CodeBase.Gameplay.Entities.Beings;

using Core.Systems.InteractableSystem;
using Game.DamageSystem;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Cameras;
using Tarnwick.Toolkit.Ragdolls;

/// <summary>
/// What walking and flying creatures share: one health, a death into a limp ragdoll, and bones that cost no simulation while they stand.
/// </summary>
public abstract class RagdollCreature : Being
{
    private const float DeadJointSpring = 35f;

    [Authored] internal RigAnimator _animator = null!;
    [Authored] internal HealthContainer _healthContainer = null!;
    [Authored] internal int _regularRagdollLayer = Layers.Ragdoll;
    [Authored] internal int _optimizedRagdollLayer = Layers.StableRagdoll;
    [Authored] internal bool _useHardOptimization;

    /// <summary>What others' sensors find. It goes off with the body, so that hunters move on.</summary>
    [Authored] internal InteractableTrigger? _interactableTrigger;

    [Authored] private bool _ragdollDead;

    private RagdollOptimizeState _currentRagdollOptimizeState = RagdollOptimizeState.Optimized;
    private Routine? _initializing;

    /// <summary>Also raised, after <see cref="Dead"/>, for the damage that kills. The record is always empty.</summary>
    public event Action<DamageData>? DamageTaken;

    public event Action? Dead;

    public event Action? RagdollLoseBalance;

    public event Action? RagdollRegainBalance;

    public IMovement Movement { get; set; } = null!;

    public VirtualCamera FreeLookCamera { get; set; } = null!;

    public AimTargetTag TargetTags { get; set; }

    public bool IsHealthEnded => _healthContainer.IsHealthEnded;

    public bool IsRagdollFalling => RagdollAnimator.Mode == RagdollMode.Falling;

    /// <summary>Limp for good. A body that bled out or lost its head is so even though it has health left.</summary>
    public bool IsRagdollDead => _ragdollDead;

    public override bool IsLifeless => _ragdollDead;

    protected abstract IEnumerable<CharacterAction> Actions { get; }

    public void Stop() => Movement.Stop(immediate: false);

    public void RagdollKnockout() => RagdollAnimator.Fall();

    public void NotifyRagdollLoseBalance() => RagdollLoseBalance?.Invoke();

    public void NotifyRagdollRegainBalance() => RagdollRegainBalance?.Invoke();

    public override AimTargetPosition MakePosition(AimTargetMakePositionArgs args) =>
        AimTargetPosition.From(RagdollAnimator.Anchor.Source.Position);

    public override AimTargetStatus MakeStatus(AimTargetMakeStatusArgs args) =>
        AimTargetStatus.Make(TargetTags | AimTargetTag.LivingBeing).WithIsFunctional(!IsHealthEnded);

    /// <summary>Hands the body over to physics for good.</summary>
    public void SetRagdollDead()
    {
        if (_ragdollDead)
            return;

        // The fall is what takes the root's capsule out of the world.
        RagdollAnimator.Fall();
        RagdollAnimator.GoLifeless(DeadJointSpring);
        RagdollAnimator.SetUpBones(Layers.Ragdoll, isKinematic: false);
        RagdollAnimator.Bodies.ForEach(static body => body.SolverIterations = body.SolverVelocityIterations = 1);
        AnimationPlayer.Stop();
        AnimationPlayer.IsEnabled = _animator.IsEnabled = false;
        (Movement as Component)?.IsEnabled = false;
        _interactableTrigger?.SetActive(false);
        (_currentRagdollOptimizeState, _ragdollDead) = (RagdollOptimizeState.Dead, true);
    }

    /// <summary>Once, when the ragdoll is ready: gives the bones what weapons look for.</summary>
    protected abstract void FitBones();

    protected abstract void ListenToBones();

    protected abstract void StopListeningToBones();

    protected virtual void Die()
    {
        SetRagdollDead();
        Dead?.Invoke();
    }

    protected void TakeDamage(Damage damage, IDamageable part)
    {
        if (IsHealthEnded)
            return;

        _healthContainer.DecreaseHealthCount(damage.Points);
        ReportDamage();
    }

    protected void ReportDamage() => DamageTaken?.Invoke(default);

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        foreach (CharacterAction action in Actions)
        {
            action.Construct(AnimationPlayer);
            action.Init();
        }

        // Heard from the container, because jaws take health from it directly.
        _healthContainer.OnHealthEnded += OnHealthEnded;
        if (IsInitialized)
            Listen();
        else
            _initializing = StartRoutine(Initialize());
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        _initializing?.Stop();
        foreach (CharacterAction action in Actions)
            action.Dispose();

        _healthContainer.OnHealthEnded -= OnHealthEnded;
        RagdollAnimator.ModeChanged -= OnFallStateChange;
        StopListeningToBones();
    }

    protected override void EachPhysicsStep()
    {
        if (_useHardOptimization && _currentRagdollOptimizeState == RagdollOptimizeState.Optimized)
            RagdollAnimator.FollowAnimation();
    }

    private IEnumerator<Wait> Initialize()
    {
        while (!RagdollAnimator.IsReady)
            yield return Wait.NextFrame;

        FitBones();
        IsInitialized = true;
        Listen();
    }

    private void Listen()
    {
        ListenToBones();
        RagdollAnimator.ModeChanged += OnFallStateChange;
        OnFallStateChange();
    }

    private void OnHealthEnded(HealthContainer health, float amount) => Die();

    private void OnFallStateChange()
    {
        if (!_useHardOptimization || _ragdollDead || RagdollAnimator.Mode is not (RagdollMode.Standing or RagdollMode.Falling))
            return;

        bool isStanding = !IsRagdollFalling;
        RagdollAnimator.IsEnabled = !isStanding;
        RagdollAnimator.SetUpBones(isStanding ? _optimizedRagdollLayer : _regularRagdollLayer, isKinematic: isStanding);
        _currentRagdollOptimizeState = isStanding ? RagdollOptimizeState.Optimized : RagdollOptimizeState.Active;
    }
}
