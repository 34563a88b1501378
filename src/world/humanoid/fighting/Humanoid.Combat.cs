/*
 * Handles a person's stance, attacks, lasers and reactions to blows. Strike, SwingMeleeWeapon and
 * TryKick ask CanAttack first, which PlayRandomHit and PlayRandomKick do not; for hits and kicks
 * AnyThatReaches then picks one to suit the target's height. An incoming blow arrives through a
 * limb's Hitted event at OnLimbHitted, which stops attacks and plays a reaction, and CanAttack
 * stays false while that runs. OnEnableCombat constructs the attacks and subscribes to the limbs,
 * and OnDisableCombat disposes and unsubscribes again.
 */
namespace Core.Systems.InteractableSystem;

using Game.HitReactionSystem;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Ragdolls;
using Tarnwick.Toolkit.Tweens;

public enum CombatMode { Relax, Concentrated }

// The stance, blows, and being struck.
public partial class Humanoid
{
    private const int AimOverlayLayer = 2;
    private const float StrikingDistance = 0.7f;
    private const float StrikingRoom = 0.5f;

    private static readonly MotionId OverlayPoseNumber = "OverlayPoseNumber";

    [Authored] internal List<HumanoidMeleeAttack> _hits = [];
    [Authored] internal List<HumanoidMeleeAttack> _kicks = [];
    [Authored] internal List<HumanoidHitReaction> _hitReacts = [];
    [Authored] internal List<HumanoidBlock> _blocks = [];
    [Authored] internal SupermanAreaKnockout _supermanAreaKnockout = new();
    [Authored] internal SceneObject? _lasersRoot;
    [Authored] internal SceneObject? _lasersSoundRoot;
    [Authored] internal Transform? _lasersTarget;
    [Authored] internal float _switchBetweenModesDuration = 0.5f;

    /// <summary>
    /// Kept so that a new fade can stop the old one; two at once would both write the layer's
    /// weight.
    /// </summary>
    private Tween? _stanceFade;

    public event Action<CombatMode>? CombatModeChanged;

    /// <summary>A blow of this person's has landed.</summary>
    public event Action<HitData>? Hit;

    public CombatMode CombatMode { get; private set; }

    public bool IsShootingLasers => _lasersRoot is { IsActive: true };

    public bool IsDealingBlow => IsStriking || CurrentGrabbedObject is MeleeWeapon { AttackAction.IsPlaying: true };

    /// <summary>
    /// Lazy: it reads both lists anew each time it is walked.
    /// </summary>
    private IEnumerable<HumanoidMeleeAttack> Attacks => _hits.Concat(_kicks);

    private bool IsOffFeet => IsLifeless || IsRagdollFalling || IsGettingUp;

    // A blow is not begun again before it has ended, or fast clicking would only ever wind up.
    private bool CanAttack => IsInitialized && !IsOffFeet && MovementType != MovementType.Flying && !IsAnyHitReactActionPlaying()
        && !IsStriking;

    private bool IsStriking => _hits.Exists(static blow => blow.IsPlaying) || _kicks.Exists(static blow => blow.IsPlaying);

    public void SetCombatMode(CombatMode combatMode, bool immediate)
    {
        if (combatMode == CombatMode)
            return;

        bool isAiming = combatMode == CombatMode.Concentrated;
        if (isAiming)
        {
            // Chosen once, on entering the stance: 1 for a ranged weapon, 0 for anything else.
            _animator.Set(OverlayPoseNumber, CurrentHandledObjectType == HandledObject.RangeWeapon ? 1f : 0f);
            TryStopReloading();
        }

        _stanceFade?.Kill();
        _stanceFade = Tween.To(
            () => _animator.LayerWeight(AimOverlayLayer), weight => _animator.SetLayerWeight(AimOverlayLayer, weight),
            isAiming ? 1f : 0f, _switchBetweenModesDuration).Of(this);
        // An immediate switch is honoured only on the way out of Concentrated; going into it
        // passes false.
        SetCombatMode(isAiming, immediate && !isAiming);
        CombatMode = combatMode;
        CombatModeChanged?.Invoke(combatMode);
    }

    public void Strike()
    {
        if (CanAttack && !HasGrabbedObject)
            PlayRandomHit();
    }

    /// <summary>Swings a held melee weapon, unless the last swing is still under way.</summary>
    public void SwingMeleeWeapon()
    {
        if (CanAttack && CurrentGrabbedObject is MeleeWeapon { AttackAction.IsPlaying: false } weapon)
            PlayBlow(weapon.AttackAction);
    }

    /// <summary>The legs run on under a blow, unless they are needed for it or to get down to its target.</summary>
    public void PlayBlow(CharacterAction blow)
    {
        // The legs stay free only if the person is moving, the clip has a masked version and the
        // target is not low. Otherwise the blow takes layer 0.
        bool runsOn = _rootMotionMovement.IsUnderWay && blow.ClipTransition.MaskedClip is not null && !HasLowTarget();
        blow.PlayOnLayer(runsOn ? UpperBodyLayer : AnimationPlayer.Layer(0));
    }

    public void TryKick()
    {
        if (CanAttack)
            PlayRandomKick();
    }

    public void PlayRandomHit() => AnyThatReaches(_hits)?.Play();

    public void PlayRandomKick() => AnyThatReaches(_kicks)?.Play();

    public void PlayRandomHitBlock()
    {
        if (!IsDead)
            AnyOf(_blocks)?.Play();
    }

    public void PlayHitReact(HitReactionType reactionType)
    {
        // Running reactions are stopped even when none of the given type is found, and then
        // nothing plays.
        StopHitReactActions();
        _hitReacts.Find(reaction => reaction.HitReaction == reactionType)?.Play();
    }

    public void StopAttackActions()
    {
        _hits.ForEach(attack => attack.Stop());
        if (CurrentGrabbedObject is MeleeWeapon { AttackAction.IsPlaying: true } weapon)
            weapon.AttackAction.Stop();
    }

    public void StopHitReactActions() => _hitReacts.ForEach(reaction => reaction.Stop());

    public bool IsAnyHitReactActionPlaying() => _hitReacts.Exists(reaction => reaction.IsPlaying);

    public void DoHit(HitData data)
    {
        // The blow lands first, as the swing cuts short the kick that dealt it.
        Hit?.Invoke(data);
        (CurrentGrabbedObject as MeleeWeapon)?.Hit();
    }

    public void LaserEyeShooting(bool active)
    {
        // Switching off works for anyone, but the lifeless cannot switch on.
        _lasersRoot?.SetActive(active && !IsLifeless);
        _lasersSoundRoot?.SetActive(active && !IsLifeless);
    }

    public void AimLasers(Vector3 point) => _lasersTarget?.Position = point;

    public void PlayRandomScaryToFallClip() => Voice(_scaryToFallClips);

    /// <summary>
    /// An empty list gives null, and the callers here then play nothing.
    /// </summary>
    private static T? AnyOf<T>(List<T> choices) where T : class => choices.Count > 0 ? Chance.Pick(choices) : null;

    /// <summary>Most blows pass over a gnome, a fallen foe or a thing on the ground.</summary>
    private HumanoidMeleeAttack? AnyThatReaches(List<HumanoidMeleeAttack> attacks)
    {
        // If no attack reaches down, the full list is used, so a low target does not keep the
        // person from striking.
        List<HumanoidMeleeAttack> low = HasLowTarget() ? attacks.FindAll(static attack => attack.ReachesDown) : [];
        return AnyOf(low.Count > 0 ? low : attacks);
    }

    /// <summary>
    /// At scale 1 the spheres have radius 0.5 and span heights -0.15 to 0.85 and 1.25 to 2.25, so a
    /// target is low if it touches the first alone. For a giant the centres lie at 1.4 and 7 with
    /// radius 2, so someone of normal size can count as low.
    /// </summary>
    private bool HasLowTarget() => HasTargetAhead(height: 0.35f) && !HasTargetAhead(height: 1.75f);

    private bool HasTargetAhead(float height)
    {
        Vector3 center = _animator.Transform.Position + (Vector3.Up * height + _rootMotionMovement.Heading * StrikingDistance) * Scale;
        var targets = LayerMask.Of(_regularRagdollLayer, _optimizedRagdollLayer, Layers.PhysicalObject);
        // An attached bone counts unless it belongs to this person's own rig. A severed one is
        // judged like a thing, and counts if its collider has a body.
        return Array.Exists(
            Overlap.Sphere(center, StrikingRoom * Scale, targets, Triggers.Ignore),
            collider => RagdollBone.Of(collider) is { IsSevered: false } bone ? bone.Rig != RagdollAnimator : collider.Body is not null);
    }

    private void OnEnableCombat()
    {
        foreach (HumanoidMeleeAttack attack in Attacks)
        {
            attack.Construct(this);
            attack.Init();
        }

        _hitReacts.ForEach(Prepare);
        _blocks.ForEach(Prepare);
        // Taken off again in OnDisableCombat; otherwise a second enabling would report each blow
        // twice.
        _limbs.ForEach(limb => limb.Hitted += OnLimbHitted);
        _supermanAreaKnockout.Construct(Transform, _animator);
    }

    private void OnDisableCombat()
    {
        _limbs.ForEach(limb => limb.Hitted -= OnLimbHitted);
        foreach (HumanoidMeleeAttack attack in Attacks)
        {
            attack.Stop();
            attack.Dispose();
        }

        foreach (CharacterAction action in _hitReacts.Concat<CharacterAction>(_blocks))
        {
            action.Stop();
            action.Dispose();
        }
    }

    private void OnLimbHitted(IHittable limb, HitData data)
    {
        // The reactions are those of someone standing, and would jerk a lying body upright.
        if (IsOffFeet || data.IsTrifleTo(Transform))
            return;

        StopAttackActions();
        // Only the force decides: a strong blow plays HeadFront whichever limb was struck, any
        // other BodyFront.
        PlayHitReact(data.HitForce == HitForce.Strong ? HitReactionType.HeadFront : HitReactionType.BodyFront);
    }
}
