/*
 * Turns a character into a titan in one pass through Titanize. The body is first held still and
 * freed of what it grabs, then gets its new health, balance, motor values, blocks and behaviour
 * graph, and is scaled up last. The steps share the character and its puppet, and SwapBalance
 * replaces the character's balance for good, so the pass must run once at most; isTitan sees to
 * that.
 */
using Game.DamageSystem;
using Game.DismembermentSystem;
using Game.InteractiveSystem;
using Tarnwick.Engine.Animation;
using Tarnwick.Toolkit.Graphs;
using Tarnwick.Toolkit.Puppets;

/// <summary>Grows a whole, living character into a giant. There is no way back.</summary>
public sealed class HumanTitanable : Capability, ITitanable
{
    private const float TitanScale = 6f;
    private const float TitanPace = 0.47f;
    private const float TitanMass = 100f;

    [Authored] internal PuppetScaling _puppetScaling = null!;
    [Authored] internal RagdollCharacterController _character = null!;
    [Authored] internal BalanceBehaviour _titanBehaviour = null!;
    [Authored] internal Dismemberment _dismemberment = null!;
    [Authored] internal CollisionDamage _collisionDamage = null!;
    [Authored] internal HealthContainer _healthContainer = null!;
    [Authored] internal HealthParameters _titanHealth = null!;
    [Authored] internal Graph? _titanGraph;
    [Authored] internal GraphOwner _graphOwner = null!;

    /// <summary>The inactive objects of the attacks that only a titan has.</summary>
    [Authored] internal List<SceneObject> _attacks = [];
    [Authored] internal MotionController _titanAnimator = null!;

    public override string Name => "Human Titanable";

    public bool isTitan { get; private set; }

    private Puppet Puppet => _character.Puppet;

    public override void StopInteract() => Untitanize();

    public void Titanize()
    {
        // A titan, a body that has lost a part and a dead one are refused before anything is
        // touched, because the steps below have no way to be rolled back.
        if (isTitan || _dismemberment.BodyPartDetached || _healthContainer.IsHealthEnded)
            return;

        HoldStill();
        Toughen();
        SwapBalance();
        TuneMotor(_character.Motor);
        RestrictAbilities();
        // The owner is stopped before its graph is exchanged, and played only with the new one in
        // place.
        _graphOwner.Stop();
        _graphOwner.Graph = _titanGraph;
        _graphOwner.Play();
        Grow();
        // Set last, so IsTitan answers false until the whole change is through. From then on the
        // modifiers that ask it, such as HumanRelaxable and HumanBigHead, refuse to act.
        isTitan = true;
    }

    /// <summary>Only stops the scaling: a titan stays a titan.</summary>
    public void Untitanize()
    {
        (_puppetScaling.animatorSpeed, _puppetScaling.masterScale) = (1f, 1f);
        _puppetScaling.applyAnimatorSpeed = _puppetScaling.IsEnabled = false;
    }

    private static void TuneMotor(CharacterMotor motor)
    {
        (motor.AirborneThreshold, motor.JumpPower, motor.TurnSpeed, motor.Acceleration) = (3f, 9.5f, 3.5f, 2f);
        (motor.PlatformFriction, motor.GroundStick, motor.MaxRiseOnGround, motor.FallCheckDelay) = (7f, 7f, 2f, 30f);
        motor.Body.Mass = TitanMass;
    }

    private void HoldStill()
    {
        (Puppet.BlendSeconds, Puppet.PinWeight) = (0f, 1f);
        // A blown-up head is evened out in three places: its transform here, the stored base scale
        // in SwapBalance and the muscle override in Grow.
        Puppet.Muscles[HumanBigHead.HeadMuscle].Transform.LocalScale = Vector3.One;
        _character.CharacterAnimator.InjectAnimator(_titanAnimator);
        _character.CharacterAnimator.OverrideAnimatorController(_titanAnimator);

        // Someone who is down is in a state that only the old balance would have led out of.
        _character.CharacterAnimator.Animator.Restart();
        _character.Motor.Body.IsKinematic = true;
        _character.Ungrab();
        Puppet.Mode = PuppetMode.Kinematic;
    }

    private void Toughen()
    {
        _dismemberment.SceneObject.SetActive(false);
        _collisionDamage.IsEnabled = false;
        // The titan's parameters go in ahead of the restore, so that it works from them and not
        // from the human ones.
        _healthContainer.SetParameters(_titanHealth);
        _healthContainer.Restore();
        _attacks.ForEach(static attack => attack.SetActive(true));
        // Covers the muscles that HumanRelaxable may have left slack, with a pin of 0 and a
        // strength of 0.01.
        foreach (Muscle muscle in Puppet.Muscles)
            muscle.PinWeight = muscle.MuscleWeight = muscle.Damper = 1f;
    }

    private void SwapBalance()
    {
        // The old balance must be switched off before the assignment below, after which the
        // character's property already leads to the titan's.
        _character.PuppetBehaviour.SceneObject.SetActive(false);
        _titanBehaviour.SceneObject.SetActive(true);
        _character.BaseHeadScale = 1f;
        // Puppet, motor and character must all hold the same balance. Slot 0 has to exist already,
        // and the rebuild follows so that the puppet takes up the exchange.
        Puppet.Behaviours[0] = _character.Motor.Balance = _character.PuppetBehaviour = _titanBehaviour;
        Puppet.Rebuild();
    }

    private void RestrictAbilities()
    {
        _character.InteractionBlocked = _character.DrivingBlocked = _character.CrouchBlocked = true;
        // This also lifts the grabbing block that Relax in HumanRelaxable sets.
        _character.GrabbingBlocked = _character.KickBlocked = _character.KickDisabled = false;
    }

    private void Grow()
    {
        _puppetScaling.RemoveMuscleOverrideScale(new MuscleOverrideScale(HumanBigHead.HeadMuscle, 1f));
        (_puppetScaling.applyAnimatorSpeed, _puppetScaling.animatorSpeed, _puppetScaling.masterScale) = (true, TitanPace, TitanScale);
        _puppetScaling.IsEnabled = true;
        _puppetScaling.ApplyByTime();
        // Offsets are multiplied in place: one of 2 becomes 12, and a second run would make it 72.
        // The three setups must therefore be separate objects, or a shared one would grow twice.
        // The first-person setup is left as it is.
        foreach (ObserveSetup view in (ObserveSetup[])[_character.TPPSetup, _character.TPPCombatCameraSetup, _character.TPPLoseBalanceCameraSetup])
            view.Offset *= TitanScale;
    }
}
