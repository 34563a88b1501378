/*
 * Brings a body to life and takes it down again. Enabling starts InitializeComponents, which waits
 * for the ragdoll, gives the bones their limb parts and runs the features' set-up steps;
 * IsInitialized turns true only after them. Disabling stops that routine and, if it had finished,
 * undoes the steps and clears the flag, so the next enabling starts afresh. Calls that come too
 * early can be put off with WhenInitialized, as Drive and StopDrive do. The rest answers aiming
 * queries, switches the AI, hides the head and destroys the body with its belongings.
 */
namespace Core.Systems.InteractableSystem;

using CodeBase.Gameplay.Entities.Beings;
using Game.HitReactionSystem;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Cameras;
using Tarnwick.Toolkit.Graphs;
using Tarnwick.Toolkit.Impacts;
using Tarnwick.Toolkit.Ragdolls;

/// <summary>
/// A person: the player's body and every other character. This file holds the parts and the life cycle; each feature has a file of
/// its own, with a step that sets it up once the ragdoll is ready.
/// </summary>
public partial class Humanoid : Being, IHitter
{
    [Authored] internal RigAnimator _animator = null!;
    [Authored] internal Body _rigidbody = null!;
    [Authored] internal Surface? _fleshMaterial;
    [Authored] internal Transform _targetRoot = null!;
    [Authored] internal AimTargetTag _aimTargetTag;
    [Authored] internal GraphOwner _FSMOwner = null!;
    [Authored] internal InteractableTrigger _interactableTrigger = null!;
    [Authored] internal SoundSource? _mouthAudioSource;
    [Authored] internal List<SoundClip> _painClips = [];
    [Authored] internal List<SoundClip> _scaryToFallClips = [];

    private readonly List<LimbPart> _limbs = [];
    private Routine? _initializing;
    /// <summary>
    /// The head's scale before SetHeadVisible first touched it. Null until then.
    /// </summary>
    private Vector3? _shownHeadScale;

    public override Body Rigidbody => _rigidbody;

    public RigAnimator Animator => _animator;

    /// <summary>
    /// Has to be assigned before the body goes limp for good, since SetRagdollDead uses it without
    /// a null check.
    /// </summary>
    public InteractSensor InteractSensor { get; set; } = null!;

    public AimTargetsSensor AimTargetsSensor { get; set; } = null!;

    public VirtualCamera AimCamera { get; set; } = null!;

    public VirtualCamera FreeLookCamera { get; set; } = null!;

    public VirtualCamera? FPVCamera { get; set; }

    public VirtualCamera RagdollCamera { get; set; } = null!;

    public VirtualCamera FlyMovementCamera { get; set; } = null!;

    /// <summary>Whether the player's controls offer flight and laser eyes.</summary>
    public bool SuperHuman { get; set; }

    public void ApplyBeingArgs(BeingArgs args) => _aimTargetTag = args.AimTargetTag;

    public void InjectAIBehaviour(Graph? graph) => _FSMOwner.Graph = graph;

    public void ActivateAI()
    {
        // A body that is limp for good stays without AI, even if a driver's exit asks for it
        // through StepOut.
        if (!_ragdollDead)
            _FSMOwner.Play();
    }

    public void DeactivateAI() => _FSMOwner.Stop();

    public override AimTargetPosition MakePosition(AimTargetMakePositionArgs args) =>
        AimTargetPosition.From(_targetRoot.Position).WithAutoPrediction(_rigidbody, args);

    public override AimTargetStatus MakeStatus(AimTargetMakeStatusArgs args) =>
        AimTargetStatus.Make(_aimTargetTag | AimTargetTag.LivingBeing | AimTargetTag.Hunter).WithIsFunctional(!IsDead);

    /// <summary>A person always goes at once, whatever delay is asked for.</summary>
    public override void DestroySelf(float time = 0f)
    {
        BreakDrive();

        // What is worn or stowed lies hidden somewhere in the scene, and nobody could ever find it again.
        foreach (Cloth cloth in EquippedClothes.ToArray())
            cloth.DestroySelf();

        foreach (InventorySlot slot in _inventorySlots.Where(static slot => slot.State == SlotState.Hided))
            slot.InteractableObject!.DestroySelf();

        base.DestroySelf();
    }

    /// <summary>Hides the head from a camera that is inside it.</summary>
    public void SetHeadVisible(bool visible)
    {
        if (_animator.Bone(HumanBone.Head) is not { } head || RagdollAnimator.Bone(HumanBone.Head) is { IsSevered: true })
            return;

        // Kept from the first call only, or hiding twice would store the zero scale. A head at 1
        // is stored as 1 and set to 0, a second hiding leaves the 1 alone, and showing brings it
        // back.
        _shownHeadScale ??= head.LocalScale;
        head.LocalScale = visible ? _shownHeadScale.Value : Vector3.Zero;
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        _initializing = StartRoutine(InitializeComponents());
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        _initializing?.Stop();
        // The set-up has no further wait once the ragdoll is ready, so it has run either wholly or
        // not at all. Without this check, steps would be undone that were not done.
        if (!IsInitialized)
            return;

        OnDisableMovement();
        OnDisableIK();
        OnDisableRagdoll();
        OnDisableCombat();
        OnDisableHandling();
        OnDisableInventory();
        OnInjuryDisable();
        OnDisableHealth();
        OnDisableBase();
    }

    private IEnumerator<Wait> InitializeComponents()
    {
        if (IsInitialized)
            yield break;

        while (!RagdollAnimator.IsReady)
            yield return Wait.NextFrame;

        RagdollAnimator.Bones.ForEach(AddComponentsToLimb);
        OnEnableScale();
        OnEnableIK();
        OnEnableRagdoll();
        OnEnableMovement();
        OnEnableCombat();
        OnEnableHandling();
        OnEnableInventory();
        OnInjuryEnable();
        OnEnableHealth();
        ActivateHardOptimisation();
        IsInitialized = true;
        // The ragdoll may have gone down before OnEnableRagdoll subscribed to its changes. Nobody
        // here heard of that, so the handler is run by hand.
        if (RagdollAnimator.Mode != RagdollMode.Standing)
            OnFallStateChange();
    }

    /// <summary>
    /// Runs again after a re-enabling, on new limb parts, so whether a limb is off is read from the
    /// bone.
    /// </summary>
    private void AddComponentsToLimb(RagdollBone bone)
    {
        SceneObject owner = bone.Body.SceneObject;
        LimbPart limb = owner.GetOrAdd<LimbPart>();
        limb.Bind(bone);
        (limb.KnockoutBlocked, limb.Detached) = (_knockoutBlocked, bone.IsSevered);
        owner.GetOrAdd<ContactImpacts>().Surface = _fleshMaterial;
        _limbs.Add(limb);
    }

    private void OnDisableBase()
    {
        // At once, so that a body that is enabled again within the frame does not find the old parts.
        _limbs.ForEach(limb => limb.IfAlive()?.DestroyComponentNow());
        _limbs.Clear();
        IsInitialized = false;
    }

    private void Voice(List<SoundClip> clips)
    {
        if (!IsDead && clips.Count > 0)
            _mouthAudioSource.IfAlive()?.PlayOnce(Chance.Pick(clips));
    }

    /// <summary>
    /// Hands over the player before Init. The movement actions prepared this way are disposed of in
    /// OnDisableMovement.
    /// </summary>
    private void Prepare(CharacterAction action)
    {
        action.Construct(AnimationPlayer);
        action.Init();
    }

    /// <summary>
    /// Drive and StopDrive pass a call to themselves, so their checks are made anew once the body
    /// is ready.
    /// </summary>
    private IEnumerator<Wait> WhenInitialized(Action action)
    {
        while (!IsInitialized)
            yield return Wait.NextFrame;

        action();
    }
}
