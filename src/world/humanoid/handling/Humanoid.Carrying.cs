namespace Core.Systems.InteractableSystem;

using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;

// Holding another person up by a joint on the right hand, and hurling them.
public partial class Humanoid
{
    private const int CarryLayer = 3;
    private const float GripFadeSeconds = 0.2f;
    private const float HurlSpeed = 25f;

    /// <summary>How long after a throw the two still pass through each other.</summary>
    private const float ClearingSeconds = 0.3f;

    [Authored] internal ConfigurableJointParameters _grabHumanoidParameters = null!;
    [Authored] internal CharacterAction _throwAction = new();

    /// <summary>The event of the throw's clip at which the hand opens.</summary>
    [Authored] internal string _throwReleaseEvent = "";

    private Humanoid? _grabbedHumanoid;
    private AxisJoint? _joint;

    /// <summary>This person is being carried.</summary>
    public bool IsGrabbed => GrabOwner.IsAlive();

    public InteractableObject? GrabOwner { get; private set; }

    /// <summary>The person whom this one carries.</summary>
    public Humanoid? GrabbedHumanoid => _grabbedHumanoid.IfAlive();

    public bool IsHurling => _throwAction.IsPlaying;

    private Body CarryingHand => RagdollAnimator.Bone(HumanBone.RightHand)!.Body;

    public void GrabCharacter(Humanoid humanoid)
    {
        if (humanoid == this || IsLifeless || IsRagdollFalling)
            return;

        Ungrab(changeModes: false);
        (humanoid.GrabOwner.IfAlive() as Humanoid)?.Ungrab(changeModes: false);
        _grabbedHumanoid = humanoid;
        humanoid.Destroyed += OnCarriedDestroyed;
        humanoid.BeGrabbedBy(this);
        ShowCarrying();
        PassThrough(humanoid, true);

        CarryingHand.IsKinematic = true;
        _joint = CarryingHand.SceneObject.Add(new AxisJoint { ConnectedBody = humanoid.RagdollAnimator.Anchor.Body });
        _grabHumanoidParameters.ApplyParametersToJoint(_joint);
        NotifyHandsChanged(null);
    }

    /// <summary>Hurls whoever is carried: at the look point in a throw, or else straight ahead. It raises no event.</summary>
    public void UngrabCharacter()
    {
        if (_grabbedHumanoid is not { } carried)
            return;

        _grabbedHumanoid = null;
        carried.Destroyed -= OnCarriedDestroyed;
        HumanoidIK.ResetRightHandIK();
        HumanoidIK.ResetLeftHandIK();
        ShowCarrying();
        _joint.IfAlive()?.DestroyComponentNow();

        // The hand goes back to being like the rest of the arm, which is kinematic too while the body stands.
        CarryingHand.IsKinematic &= RagdollAnimator.Anchor.Body.IsKinematic;
        if (!carried.IsAlive())
            return;

        Vector3 way = IsHurling ? (CachedLookPoint - carried.RagdollAnimator.Anchor.Body.Position).Normalized : _animator.Transform.Forward;
        carried.BeHurled(way * HurlSpeed);
        if (carried.IsRunning)
            carried.StartRoutine(CollideAgain(carried));
    }

    private void OnEnableCarrying()
    {
        Prepare(_throwAction);
        _throwAction.ClipTransition.Interrupted += OpenHand;
        AnimationPlayer.Listen(_throwReleaseEvent, OpenHand);
    }

    private void OnDisableCarrying()
    {
        UngrabCharacter();
        _throwAction.Dispose();
        _throwAction.ClipTransition.Interrupted -= OpenHand;
        AnimationPlayer.StopListening(_throwReleaseEvent, OpenHand);
    }

    private void BeginHurling()
    {
        if (IsHurling)
            return;

        _throwAction.Play();

        // The carrying pose would hold the throwing arm still.
        AnimationPlayer.Layer(CarryLayer).Weight = 0f;
    }

    private void ShowCarrying() => AnimationPlayer.Layer(CarryLayer).Weight = _grabbedHumanoid is null ? 0f : 1f;

    private void OpenHand()
    {
        if (_grabbedHumanoid is not null)
            Ungrab(changeModes: false);
    }

    private void OnCarriedDestroyed(InteractableObject carried) => OpenHand();

    private void BeGrabbedBy(Humanoid carrier)
    {
        GrabOwner = carrier;
        KeepDown(carrier);
        RagdollAnimator.FallingPose.IsEnabled = false;
        AnimationPlayer.FadeTo("Gripped", GripFadeSeconds);
        _interactableTrigger.SetActive(false);
    }

    private void BeHurled(Vector3 velocity)
    {
        LetUp(GrabOwner!);
        GrabOwner = null;
        RagdollAnimator.FallingPose.IsEnabled = true;
        RagdollAnimator.SetVelocity(Vector3.Zero);
        RagdollAnimator.PushAll(velocity);
        PlayRandomScaryToFallClip();
        _interactableTrigger.SetActive(!IsLifeless);
    }

    /// <summary>Fifty kilograms dangling against the carrier would shove them about.</summary>
    private void PassThrough(Humanoid other, bool isIgnored)
    {
        foreach (Body own in RagdollRigidbodies.Append(_rigidbody))
        {
            foreach (Body theirs in other.RagdollRigidbodies)
                PhysicsWorld.IgnorePair(own, theirs, isIgnored);
        }
    }

    private IEnumerator<Wait> CollideAgain(Humanoid thrown)
    {
        yield return Wait.Seconds(ClearingSeconds);
        if (this.IsAlive() && _grabbedHumanoid != thrown)
            PassThrough(thrown, false);
    }
}
