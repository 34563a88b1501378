namespace CodeBase.Gameplay.Entities.Beings;

using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Animation;
using Tarnwick.Toolkit.Ragdolls;

/// <summary>A living body: moved by animation while it stands, and a ragdoll when it falls.</summary>
public class Being : InteractableObject
{
    [Authored] internal Callback _balanceLostEvent = new();

    private Dictionary<SceneObject, RagdollBone>? _bonesByObject;

    public RagdollRig RagdollAnimator { get; set; } = null!;

    /// <summary>Disabled for good on a dead body, which no longer has a balance to lose.</summary>
    public ClipPlayer AnimationPlayer { get; set; } = null!;

    [field: NotCopied]
    public virtual bool IsInitialized { get; set; }

    /// <summary>It will never move by itself again, whether it has health left or not.</summary>
    public virtual bool IsLifeless => false;

    /// <summary>It has lost a limb, and bleeds out or has done so. It stays down.</summary>
    public bool IsDying { get; private set; }

    public bool IsLoseBalanceQueued { get; private set; }

    /// <summary>Knocks the body over; one that is still setting itself up falls as soon as it can.</summary>
    public void LoseBalance(bool canGetUp)
    {
        if (!AnimationPlayer.IsEnabled)
            return;

        if (!IsInitialized)
        {
            StartRoutine(LoseBalanceWhenInitialized(canGetUp));
            return;
        }

        RagdollAnimator.Fall();
        RagdollAnimator.AutoGetUp.IsEnabled = canGetUp && !IsDying;
        _balanceLostEvent.Invoke();
    }

    public void RestoreGetUp()
    {
        if (AnimationPlayer.IsEnabled)
            RagdollAnimator.AutoGetUp.IsEnabled = !IsDying;
    }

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
        if (IsDying)
            return false;

        RagdollAnimator.AutoGetUp.IsEnabled = false;
        return IsDying = true;
    }

    private IEnumerator<Wait> LoseBalanceWhenInitialized(bool canGetUp)
    {
        IsLoseBalanceQueued = true;
        while (!IsInitialized)
            yield return Wait.NextFrame;

        LoseBalance(canGetUp);
        IsLoseBalanceQueued = false;
    }
}
