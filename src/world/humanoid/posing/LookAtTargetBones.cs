/*
 * Hands a living target to the animator's look-at in each IK pass while enabled, and offers a
 * separate static helper that turns a single bone directly.
 */
namespace Core.Systems.InteractableSystem;

using Tarnwick.Engine.Animation;

/// <summary>Turns a figure's head and upper body towards a target.</summary>
public sealed class LookAtTargetBones : Component
{
    [Authored] internal RigAnimator animator = null!;
    [Authored] internal Transform? target;
    [Authored] internal float masterWeight = 1f;
    [Authored] internal float headWeight = 1f;
    [Authored] internal float bodyWeight = 1f;
    [Authored] internal float clampWeight = 1f;

    public static void RotateBoneTowards(Transform bone, Vector3 targetPosition, float weight)
    {
        // A target exactly at the bone gives no direction to look in, so the bone stays as it is.
        // A weight of 0.5 turns it half of the way.
        if (weight > 0f && targetPosition - bone.Position is { HasDirection: true } direction)
            bone.Rotation = Maths.Slerp(bone.Rotation, Quaternion.Looking(direction), weight);
    }

    protected override void WhenEnabled() => animator.Ik.AddStep(Look);

    protected override void WhenDisabled() => animator.Ik.RemoveStep(Look);

    private void Look(IkPass pass)
    {
        if (target.IsAlive())
            pass.LookAt(target.Position, masterWeight, bodyWeight, headWeight, clampWeight);
    }
}
