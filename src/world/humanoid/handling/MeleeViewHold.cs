namespace Core.Systems.InteractableSystem;

using Tarnwick.Engine.Animation;

/// <summary>
/// In first person, holds a melee weapon low and forwards between swings. The clips are made to be seen from outside: they leave it
/// out of sight, or right beside the eye.
/// </summary>
public sealed class MeleeViewHold : Component
{
    private const float SwitchSeconds = 0.2f;

    /// <summary>The wrist, from the base of the head and along the view.</summary>
    private static readonly Vector3 Wrist = new(0.27f, -0.16f, 0.42f);

    /// <summary>Tipped forwards, and turned about the grip so that a blade shows its flat.</summary>
    private static readonly Quaternion HandTurn = Quaternion.FromAngles(30f, 12f, 0f) * Quaternion.FromAngles(0f, -42f, 0f);

    [Authored] internal Humanoid _person = null!;

    private float _weight;

    private bool IsWanted => _person is
    {
        FPVCamera.IsRunning: true, CurrentGrabbedObject: MeleeWeapon { AttackAction.IsPlaying: false }, RagdollAnimator.IsDown: false,
        IsGettingUp: false,
    };

    protected override void WhenEnabled() => _person.Animator.Ik.AddStep(Hold, HumanoidIK.HeldItemOrder);

    protected override void WhenDisabled() => _person.Animator.Ik.RemoveStep(Hold);

    private void Hold(IkPass pass)
    {
        _weight = Maths.MoveTowards(_weight, IsWanted ? 1f : 0f, Clock.DeltaTime / SwitchSeconds);
        if (_weight <= 0f || _person.FPVCamera is not { } view || _person.Animator.Bone(HumanBone.Head) is not { } head)
            return;

        pass.Reach(IkGoal.RightHand, head.Position + view.Transform.Rotation * Wrist * _person.Scale, _weight);
        pass.Orient(IkGoal.RightHand, view.Transform.Rotation * HandTurn, _weight);
    }
}
