namespace CodeBase.Gameplay.Entities.Beings;

using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Animation;
using Tarnwick.Toolkit.Ragdolls;

/// <summary>A living body: moved by animation while it stands, and a ragdoll when it falls.</summary>
public class Being : InteractableObject
{
    private static readonly object Death = new();

    [Authored] internal Callback _balanceLostEvent = new();

    /// <summary>What keeps the body down.</summary>
    private readonly HashSet<object> _holders = [];

    private Dictionary<SceneObject, RagdollBone>? _bonesByObject;

    public RagdollRig RagdollAnimator { get; set; } = null!;

    /// <summary>Disabled for good on a dead body, which no longer has a balance to lose.</summary>
    public ClipPlayer AnimationPlayer { get; set; } = null!;

    [field: NotCopied]
    public virtual bool IsInitialized { get; set; }

    /// <summary>It will never move by itself again, whether it has health left or not.</summary>
    public virtual bool IsLifeless => false;

    /// <summary>It has lost a limb, and bleeds out or has done so. It stays down.</summary>
    public bool IsDying => _holders.Contains(Death);

    /// <summary>Getting up, or about to.</summary>
    public virtual bool IsRecovering => RagdollAnimator.Mode == RagdollMode.Falling && RagdollAnimator.AutoGetUp.IsEnabled;

    /// <summary>It is in something's jaws.</summary>
    public bool IsSeized => _holders.Any(static holder => holder is CreatureBiter);

    public bool IsLoseBalanceQueued { get; private set; }

    /// <summary>Knocks the body over; one that is still setting itself up falls as soon as it can.</summary>
    /// <param name="canGetUp">False keeps it down until it is knocked over with true.</param>
    public void LoseBalance(bool canGetUp)
    {
        SetHeld(this, !canGetUp);
        FallOver();
    }

    /// <summary>Knocks the body over, and leaves it lying until all who keep it down have let it up.</summary>
    public void KeepDown(object holder)
    {
        Hold(holder);
        FallOver();
    }

    /// <summary>Has the body stay down if it falls, until the holder lets it up.</summary>
    public void Hold(object holder) => SetHeld(holder, true);

    public void LetUp(object holder) => SetHeld(holder, false);

    /// <summary>Nobody minds being aimed at.</summary>
    public AimTargetNotifyResult Notify(AimTargetNotifyArgs args) => AimTargetNotifyResult.MakeEmpty();

    /// <summary>The ragdoll's bones by the object that carries their body. Empty until the ragdoll is ready.</summary>
    public Dictionary<SceneObject, RagdollBone> GetRagdollRigidbodyDictionary()
    {
        _bonesByObject ??= new Dictionary<SceneObject, RagdollBone>(capacity: 32);
        if (_bonesByObject.Count == 0 && RagdollAnimator.IsReady)
        {
            foreach (RagdollBone bone in RagdollAnimator.Bones)
                _bonesByObject.Add(bone.Body.SceneObject, bone);
        }

        return _bonesByObject;
    }

    /// <returns>False for one that was dying already.</returns>
    protected bool BeginDying()
    {
        bool begins = !IsDying;
        SetHeld(Death, true);
        return begins;
    }

    private void SetHeld(object holder, bool isHeld)
    {
        _ = isHeld ? _holders.Add(holder) : _holders.Remove(holder);
        RagdollAnimator.AutoGetUp.IsEnabled = _holders.Count == 0;
    }

    private void FallOver()
    {
        if (!AnimationPlayer.IsEnabled)
            return;

        if (!IsInitialized)
        {
            StartRoutine(FallWhenInitialized());
            return;
        }

        RagdollAnimator.Fall();
        _balanceLostEvent.Invoke();
    }

    private IEnumerator<Wait> FallWhenInitialized()
    {
        IsLoseBalanceQueued = true;
        while (!IsInitialized)
            yield return Wait.NextFrame;

        FallOver();
        IsLoseBalanceQueued = false;
    }
}
