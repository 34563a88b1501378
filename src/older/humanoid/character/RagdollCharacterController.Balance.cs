/*
 * Takes the character through falling, getting up and dying. The balance behaviour owns the state:
 * its two events lead to LoseBalanceReact and RegainBalanceReact, which adjust the puppet and then
 * raise this class's own events. The methods that cause a fall act on the puppet or the behaviour
 * and leave the follow-up to those reactions. OnHealthEnded cuts off movement, animation and
 * detection before it tells its listeners.
 */
using Game.DamageSystem;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Puppets;

// Falling, getting up and dying.
public sealed partial class RagdollCharacterController
{
    private const int FatalDamage = 10_000;
    private const float CollapseUnpin = 15_000f;
    private const float CollapseForce = 800f;
    private const float KnockOutImpulse = 10f;

    public event Action<IHealth>? HealthEnded;

    /// <summary>Never raised: listen to the health container.</summary>
    public event Action<int>? HealthChanged { add { } remove { } }

    public event Action? LoseBalance;

    public event Action? RegainBalance;

    /// <summary>A giant is given another, which puts it back on its feet if it was down.</summary>
    public BalanceBehaviour PuppetBehaviour
    {
        get => _puppetBehaviour;
        set
        {
            // Must be read before the field changes, because IsBalanced asks the current
            // behaviour.
            bool wasDown = !IsBalanced;
            StopListeningToBalance();
            _puppetBehaviour = value;
            if (!IsRunning)
                return;

            ListenToBalance();
            // A new behaviour that is already balanced has no change to announce, so the reaction
            // is run directly.
            if (wasDown && IsBalanced)
                RegainBalanceReact();
        }
    }

    /// <summary>False while lying and while getting up.</summary>
    public bool IsBalanced => _puppetBehaviour.State == BalanceState.Balanced;

    /// <summary>It has lost a part, and stays down whoever lets go of it.</summary>
    public bool IsMaimed { get; set; }

    /// <summary>
    /// Uses the world scale, so the size of parent objects counts too.
    /// </summary>
    public bool IsGiant => _animatorRoot.WorldScale.X >= PuppetBlows.GiantScale;

    public bool IsHealthEnded => _characterHealth.IsHealthEnded;

    private Muscle Hips => _puppet.Muscles[0];

    public void LoseBalanceImmediatly(bool agony = false)
    {
        // Takes the third behaviour if there is one and the second otherwise, so the puppet needs
        // at least two.
        _puppet.Behaviours[_puppet.Behaviours.Count > 2 ? 2 : 1].Activate();
        if (agony)
            _agony?.IsEnabled = true;
    }

    /// <summary>
    /// Forbidding always works, while allowing works only if the character is whole. Setting
    /// IsMaimed does not itself change CanGetUp, so call this as well.
    /// </summary>
    public void ChangeCanStandUp(bool canStandUp) => _puppetBehaviour.CanGetUp = canStandUp && !IsMaimed;

    public void LoseBalanceByRagdoll()
    {
        _puppetBehaviour.Unpin();
        Hips.Hit(CollapseUnpin, Hips.Transform.Up * CollapseForce, Hips.Transform.Position);
    }

    public void Unsteady(float pinLoss)
    {
        if (IsGiant)
            return;

        _puppetBehaviour.RestingMode = PuppetMode.Active;
        // Losses add up over calls and stop at zero: a weight of 0.3 less 0.5 gives 0.
        _puppet.PinWeight = MathF.Max(_puppet.PinWeight - pinLoss, 0f);
    }

    /// <summary>Kills the puppet even of an immortal, whose health stays.</summary>
    public void EndHealth()
    {
        GrabbingBlocked = true;
        _characterHealth.DecreaseHealthCount(FatalDamage);
        _puppet.Kill();
    }

    /// <summary>
    /// The direction is not normalised, so its length counts: a length of 2 gives an impulse of 20.
    /// </summary>
    public void KnockOut(IVehicle vehicle, Vector3 direction) =>
        StartRoutine(OnceLoose(() => Hips.Body.AddForce(direction * KnockOutImpulse, ForceKind.Impulse)));

    public void UnpinAndSetVelocity(Vector3 velocity) =>
        StartRoutine(OnceLoose(() => _puppet.Muscles.ForEach(muscle => muscle.Body.Velocity = velocity)));

    /// <summary>
    /// Waits at least one physics step, even if the hips are already loose, and then for as long as
    /// they stay kinematic, since a push would not move a kinematic body. The hips stand for the
    /// whole puppet here.
    /// </summary>
    private IEnumerator<Wait> OnceLoose(Action push)
    {
        _puppetBehaviour.Unpin();
        do
        {
            yield return Wait.PhysicsStep;
        }
        while (Hips.Body.IsKinematic);

        push();
    }

    private void ListenToBalance()
    {
        _puppetBehaviour.LostBalance.Invoked += LoseBalanceReact;
        _puppetBehaviour.RegainedBalance.Invoked += RegainBalanceReact;
    }

    private void StopListeningToBalance()
    {
        _puppetBehaviour.LostBalance.Invoked -= LoseBalanceReact;
        _puppetBehaviour.RegainedBalance.Invoked -= RegainBalanceReact;
    }

    /// <summary>Runs before the behaviour's state changes, so that the hand can still be opened.</summary>
    private void LoseBalanceReact()
    {
        _puppet.CollidesWithItself = true;
        Hips.Damper = 0f;
        Aim(false);
        Ungrab();
        _characterAnimator.BreakOffActions();
        // Follows Ungrab, so that the hand layers are worked out after the hand has let go.
        ApplyCharacterSetup(CharacterStandMode.FullRelax, CharacterMoveMode.Directional);
        // Listeners find the stance already relaxed, but IsBalanced still reads true at this
        // point.
        LoseBalance?.Invoke();
    }

    /// <summary>
    /// Restores the puppet's settings only. The stance stays as the fall left it, fully relaxed,
    /// until something applies another.
    /// </summary>
    private void RegainBalanceReact()
    {
        _puppet.CollidesWithItself = false;
        (Hips.MuscleWeight, Hips.Damper) = (1f, 1f);
        RegainBalance?.Invoke();
    }

    private void OnHealthEnded(HealthContainer container, float amount)
    {
        _characterRigidbody.IsKinematic = true;
        _characterAnimator.CoreAnimationComponent.IsEnabled = false;
        Detectable = false;
        DrivingDisabled = KickDisabled = true;
        HealthEnded?.Invoke(this);
    }
}
