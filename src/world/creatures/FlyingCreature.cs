/*
 * Switches a creature between walking and flying, and passes damage to any of its bones on to one
 * shared health. TakeOff and Land both go through SetFlying, and the flight's own Landed signal
 * calls Land; neither does anything once health has ended. The base class calls FitBones once the
 * ragdoll is ready, and only then ListenToBones.
 */
using CodeBase.Gameplay.Entities.Beings;
using CodeBase.Gameplay.Entities.Creatures;

/// <summary>A creature that walks until it takes off, and flies until it touches scenery.</summary>
public sealed class FlyingCreature : RagdollCreature
{
    [Authored] internal RootMotionMovement _rootMotionMovement = null!;
    [Authored] internal FlyingMovement _flyingMovement = null!;

    private readonly List<DamageSender> _damageSenders = [];

    public CharacterAction TakeOffAction { get; set; } = new();

    public CharacterAction LandAction { get; set; } = new();

    public CharacterAction BoostAction { get; set; } = new();

    protected override IEnumerable<CharacterAction> Actions => [LandAction, TakeOffAction, BoostAction];

    public void TakeOff()
    {
        if (IsHealthEnded)
            return;

        TakeOffAction.Play();
        // The flying component is enabled here before it is activated; Land keeps the same order
        // for walking.
        SetFlying(true);
        _flyingMovement.Activate();
    }

    public void Land()
    {
        if (IsHealthEnded)
            return;

        LandAction.Play();
        SetFlying(false);
        _rootMotionMovement.Activate();
        _flyingMovement.Deactivate(saveVelocity: false);
    }

    public void Boost()
    {
        BoostAction.Play();
        _flyingMovement.IsBoosted = true;
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        // Keeps a movement that was assigned earlier, and otherwise starts on foot.
        Movement ??= _rootMotionMovement;

        // Only a running flight reports a landing, so this needs no undoing on the ground.
        _flyingMovement.Landed += Land;
    }

    protected override void FitBones() =>
        _damageSenders.AddRange(RagdollAnimator.Bodies.Select(static body => body.SceneObject.GetOrAdd<DamageSender>()));

    protected override void ListenToBones() => _damageSenders.ForEach(sender => sender.DamageTaken += OnDamageTaken);

    /// <summary>
    /// May run before the bones are fitted, if the creature is disabled early; the list is then
    /// empty and nothing happens.
    /// </summary>
    protected override void StopListeningToBones() => _damageSenders.ForEach(sender => sender.DamageTaken -= OnDamageTaken);

    private void OnDamageTaken(Damage damage, IDamageable part)
    {
        Log.Info($"OnDamageTaken: {damage}");
        TakeDamage(damage, part);
    }

    /// <summary>
    /// Movement, animator flag and enabled components change together, so exactly one of the two
    /// movements is enabled afterwards.
    /// </summary>
    private void SetFlying(bool isFlying)
    {
        Movement = isFlying ? _flyingMovement : _rootMotionMovement;
        _animator.Set(MotionParameters.Fly, isFlying);
        (_rootMotionMovement.IsEnabled, _flyingMovement.IsEnabled) = (!isFlying, isFlying);
    }
}
