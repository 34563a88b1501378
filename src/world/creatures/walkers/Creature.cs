/*
 * Gives a creature its attacks, sounds, skin and falls, and shatters it on a hard knock if it is
 * fragile. FitBones puts a limb part on each ragdoll bone, and ListenToBones then ties the signals
 * of those parts to damage, paint, detachment and the impact check. Contacts reach that check from
 * the limbs, or from WhenContactBegins when the movement says that the standing body was struck.
 * Callers start actions through methods such as Hit, Taunt and TryRagdoll, which decide for
 * themselves whether the moment allows it.
 */
namespace CodeBase.Gameplay.Entities.Creature.Base;

using CodeBase.Gameplay.Entities.Beings;
using CodeBase.Gameplay.Entities.Creatures;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Impacts;
using Tarnwick.Toolkit.Ragdolls;

/// <summary>One of the looks that a creature may be born with.</summary>
public sealed class CreatureSkin
{
    public SceneObject SceneObject { get; set; } = null!;
}

/// <summary>A walking animal or monster, driven by its graph or by the player.</summary>
public sealed partial class Creature : RagdollCreature
{
    /// <summary>For an attack on the run.</summary>
    public const int UpperBodyLayer = 1;

    private const float LeastTripSpeed = 5f;
    private const float FlopSpeed = 25f;
    private const float FlopCooldown = 1f;

    [Authored] internal Transform? _pelvisTransform;
    [Authored] internal Surface? _fleshMaterial;
    [Authored] internal List<CreatureSkin> _skins = [];
    [Authored] internal SoundSource _mouthSource = null!;
    [Authored] internal List<SoundClip> _appearanceAudioClips = [];
    [Authored] internal List<SoundClip> _painAudioClips = [];
    [Authored] internal List<SoundClip> _deathAudioClips = [];
    [Authored] internal List<SoundClip> _regularAudioClips = [];
    [Authored] internal List<SoundClip> _screamAudioClips = [];
    [Authored] internal float _ragdollImpactVelocityScale = 1f;
    [Authored] internal bool _knockoutBlocked;

    /// <summary>
    /// Filled by FitBones, one for each ragdoll bone. Both listening methods walk it, so a limb
    /// dropped from it in between would keep its handlers.
    /// </summary>
    private readonly List<LimbPart> _limbs = [];
    /// <summary>
    /// While it runs, TryRagdoll does nothing.
    /// </summary>
    private Routine? _ragdollRoutine;

    public CreatureBiter? Biter { get; set; }

    public bool HasBiter => Biter is not null;

    public CharacterAction? HitAction { get; set; }

    public CharacterAction? TauntAction { get; set; }

    public CharacterAction? SpitOutAction { get; set; }

    /// <summary>Invoked by every <see cref="Hit"/>, also while the clip of the last one plays.</summary>
    public Callback HitCalled { get; set; } = new();

    /// <summary>
    /// Read once, at the end of FitBones, so a later change has no effect and SetFragile must be
    /// called instead.
    /// </summary>
    public bool FragileIsEnabledAfterInitialized { get; set; }

    /// <summary>A fragile creature shatters when it takes a greater impulse at once.</summary>
    public float FragileImpactThreshold { get; set; } = 50f;

    public bool FragilePrintImpactIsEnabled { get; set; }

    public bool FragileIsEnabled { get; private set; }

    /// <summary>
    /// Built anew at each read, so it follows later assignments, and OfType drops the actions that
    /// are not set.
    /// </summary>
    protected override IEnumerable<CharacterAction> Actions => new[] { HitAction, TauntAction, SpitOutAction }.OfType<CharacterAction>();

    public void Hit()
    {
        if (IsRagdollDead)
            return;

        // A clip that is still playing is left to finish. On the move the clip goes to layer 1,
        // and otherwise to layer 0.
        if (HitAction is { IsPlaying: false })
            HitAction.PlayOnLayer(AnimationPlayer.Layer(Movement is RootMotionMovement { IsUnderWay: true } ? UpperBodyLayer : 0));

        HitCalled.Invoke();
    }

    public void Taunt()
    {
        // Its end would cut the roar short.
        HitAction?.Stop();
        TauntAction?.Play();
    }

    public void SpitOut()
    {
        if (SpitOutAction is { IsPlaying: false })
            SpitOutAction.Play();
    }

    public void Jump() => Movement.Jump();

    public void TryBiterRelease() => Biter?.ReleaseGrab();

    public void Ragdoll() => RagdollKnockout();

    /// <summary>Trips a standing body forwards, and makes a fallen one flop.</summary>
    public void TryRagdoll()
    {
        // A flop keeps its routine running for a second, which serves as the cooldown. A trip ends
        // its routine without a wait, so the next call can make the fallen body flop.
        if (!IsHealthEnded && _ragdollRoutine is not { IsRunning: true })
            _ragdollRoutine = StartRoutine(KnockOver());
    }

    public void SetFragile(bool isEnabled)
    {
        // Both flags are written only on a real switch, so a repeated call leaves alone whatever
        // AimTargetIsIgnored has become since.
        if (isEnabled != FragileIsEnabled)
            FragileIsEnabled = AimTargetIsIgnored = isEnabled;
    }

    public void TrySetRandomSkin()
    {
        if (_skins.Count == 0)
            return;

        CreatureSkin chosen = Chance.Pick(_skins);
        // Goes through the whole list, because the skins that were not chosen must be switched off
        // too.
        _skins.ForEach(skin => skin.SceneObject.SetActive(skin == chosen));
    }

    public void EnsurePelvisTransform()
    {
        if (_pelvisTransform is not null)
            return;

        Log.Warning($"{SceneObject.Name}. Pelvis bone is not set, using first in the RagdollAnimator core chain.");
        // Stays null when the core chain has no bones, and ResetPelvisLocalPosition then does
        // nothing.
        _pelvisTransform = RagdollAnimator.Core.Bones.FirstOrDefault()?.Source;
        if (_pelvisTransform is null)
            Log.Error($"{SceneObject.Name}. Pelvis bone is not found!");
    }

    public void ResetPelvisLocalPosition() => _pelvisTransform?.LocalPosition = Vector3.Zero;

    public void PlayScreamSound() => PlaySoundByType(CreatureSoundType.Scream);

    public void PlayDeathSound() => PlaySoundByType(CreatureSoundType.Death);

    public void PlaySoundByType(CreatureSoundType soundType)
    {
        List<SoundClip>? clips = soundType switch
        {
            CreatureSoundType.Appearance => _appearanceAudioClips,
            CreatureSoundType.Pain => _painAudioClips,
            CreatureSoundType.Death => _deathAudioClips,
            CreatureSoundType.Regular => _regularAudioClips,
            CreatureSoundType.Scream => _screamAudioClips,
            _ => null,
        };
        // An unlisted sound type, or a list without clips, stays silent, as there is nothing to
        // pick from.
        if (clips is { Count: > 0 })
            _mouthSource.PlayOnce(Chance.Pick(clips));
    }

    protected override void WhenEnabled()
    {
        // Only before initialization, so that a creature switched off and on again keeps its look.
        if (!IsInitialized)
            TrySetRandomSkin();

        base.WhenEnabled();
    }

    protected override void FitBones()
    {
        foreach (RagdollBone bone in RagdollAnimator.Bones)
        {
            LimbPart limb = bone.SceneObject.GetOrAdd<LimbPart>();
            limb.Bind(bone);
            limb.KnockoutBlocked = _knockoutBlocked;
            bone.SceneObject.GetOrAdd<ContactImpacts>().Surface = _fleshMaterial;
            // Added without clearing the list first, so a second run would enter each limb twice
            // and double its handlers.
            _limbs.Add(limb);
        }

        if (FragileIsEnabledAfterInitialized)
            SetFragile(true);
    }

    protected override void ListenToBones()
    {
        foreach (LimbPart limb in _limbs)
        {
            limb.DamageTaken += TakeDamage;
            limb.PaintSignal += OnPaintSignal;
            limb.DetachSignal += OnDetachSignal;
            limb.CollisionEnter += FragileRagdollOnCollisionEnter;
        }
    }

    /// <summary>
    /// Must mirror ListenToBones, because a handler left on here would run twice for each signal
    /// after the next listening.
    /// </summary>
    protected override void StopListeningToBones()
    {
        foreach (LimbPart limb in _limbs)
        {
            limb.DamageTaken -= TakeDamage;
            limb.PaintSignal -= OnPaintSignal;
            limb.DetachSignal -= OnDetachSignal;
            limb.CollisionEnter -= FragileRagdollOnCollisionEnter;
        }
    }

    /// <summary>While it stands, its capsule takes the knocks for its limbs.</summary>
    protected override void WhenContactBegins(Contact contact)
    {
        if (Movement is RootMotionMovement legs && legs.IsStruckBy(contact))
            FragileRagdollOnCollisionEnter(contact);
    }

    private IEnumerator<Wait> KnockOver()
    {
        if (RagdollAnimator.Mode == RagdollMode.Standing)
        {
            RagdollAnimator.Fall();
            // The scale is also the strength of the push, but never below 5: the default of 1
            // gives 5, and 8 gives 8.
            RagdollAnimator.PushAll(_animator.Transform.Forward * MathF.Max(_ragdollImpactVelocityScale, LeastTripSpeed));
            yield break;
        }

        RagdollAnimator.Push(RagdollAnimator.Anchor, Vector3.Up * FlopSpeed, ForceKind.VelocityChange);
        yield return Wait.Seconds(FlopCooldown);
    }

    private void FragileRagdollOnCollisionEnter(Contact contact, ICollisionEnter? limb = null)
    {
        if (!FragileIsEnabled)
            return;

        float impulse = contact.Impulse.Length();
        // Comes before the threshold test, so the log also shows the knocks that were too weak to
        // shatter the creature.
        if (FragilePrintImpactIsEnabled)
            Log.Info(FormattableString.Invariant($"{SceneObject.Name}. FragileRagdollOnCollisionEnter: {impulse:F2}."));

        // The threshold itself is survived: with the default of 50, an impulse of 50 does nothing
        // and 50.1 shatters.
        if (impulse <= FragileImpactThreshold)
            return;

        DetachAll();
        // Matters for a creature without injury limbs, for which DetachAll does nothing. Otherwise
        // the last limb has already called it.
        ForceKill();
    }
}
