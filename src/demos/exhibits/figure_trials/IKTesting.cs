/*
 * Has Bend run in the rig's inverse kinematics for as long as the component is enabled; without a
 * rig on the object, both hooks do nothing.
 */
using Tarnwick.Engine.Animation;

/// <summary>Brings its figure's left hand to one object, and points the right hand at another.</summary>
public sealed class IKTesting : Component
{
    [Authored] internal bool ikActive;
    [Authored] internal Transform? leftHandObj, lookObj;
    [Authored] internal float _weightLeft = 1f, _weightRight = 1f;

    protected override void WhenEnabled() => Get<RigAnimator>()?.Ik.AddStep(Bend);

    protected override void WhenDisabled() => Get<RigAnimator>()?.Ik.RemoveStep(Bend);

    private void Bend(IkPass pass)
    {
        if (!ikActive)
            return;

        // Each target is optional: a missing one leaves its hand without a goal from here.
        if (leftHandObj.IsAlive())
        {
            pass.Reach(IkGoal.LeftHand, leftHandObj.Position, _weightLeft);
            pass.Orient(IkGoal.LeftHand, leftHandObj.Rotation, _weightLeft);
        }

        // The right hand is turned but not moved: it faces along the line from its bone to
        // lookObj.
        if (lookObj.IsAlive() && Require<RigAnimator>().Bone(HumanBone.RightHand) is { } hand)
            pass.Orient(IkGoal.RightHand, Quaternion.Looking(lookObj.Position - hand.Position, Transform.Right), _weightRight);
    }
}
