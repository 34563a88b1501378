/*
 * Works out the turn that leads from a target rotation back to the start rotation and writes it to
 * the joint as TargetRotation. The two public methods differ in the space of their rotations, and
 * so in the order of multiplication; both then pass the turn to SetInJointSpace, which
 * re-expresses it along the joint's own axes. The start rotation has to be kept by the caller,
 * since nothing is stored here.
 */
using Tarnwick.Engine.Physics;

/// <summary>Aims a joint's drive by the rotation that its object should have, given the one it had at the start.</summary>
public static class ConfigurableJointExtensions
{
    public static void SetTargetRotationLocal(this AxisJoint joint, Quaternion targetLocalRotation, Quaternion startLocalRotation)
    {
        // A mismatch is only logged; the target is still written.
        if (joint.AxesAreInWorld)
        {
            Log.Error("SetTargetRotationLocal should not be used with joints that are configured in world space. "
                      + "For world space joints, use SetTargetRotation.");
        }

        // Equal rotations cancel to identity, so the joint is then asked for no turn.
        SetInJointSpace(joint, Quaternion.Inverse(targetLocalRotation) * startLocalRotation);
    }

    public static void SetTargetRotation(this AxisJoint joint, Quaternion targetWorldRotation, Quaternion startWorldRotation)
    {
        if (!joint.AxesAreInWorld)
        {
            Log.Error("SetTargetRotation must be used with joints that are configured in world space. "
                      + "For local space joints, use SetTargetRotationLocal.");
        }

        SetInJointSpace(joint, startWorldRotation * Quaternion.Inverse(targetWorldRotation));
    }

    private static void SetInJointSpace(AxisJoint joint, Quaternion turnBack)
    {
        Vector3 forward = Vector3.Cross(joint.Axis, joint.SecondAxis).Normalized;
        // The second cross product squares the frame up, so SecondAxis only has to differ in
        // direction from Axis, not be perpendicular to it. Axis ends up as the frame's X.
        var frame = Quaternion.Looking(forward, Vector3.Cross(forward, joint.Axis).Normalized);
        // Conjugating by the frame keeps the angle of the turn and changes only the axes it is
        // described in.
        joint.TargetRotation = Quaternion.Inverse(frame) * turnBack * frame;
    }
}
