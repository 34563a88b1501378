/*
 * Turns the three bones of a limb so that its end meets a requested position and rotation. The
 * constructor derives fixed offsets from the rest pose, and Follow applies them to whatever pose
 * the bones have when it is called. Position comes before rotation, because turning the upper
 * bones carries the end along and would spoil a rotation set earlier.
 */
namespace Tarnwick.Engine.Animation;

/// <summary>An arm or a leg of one animator, as the IK pass moves it.</summary>
internal sealed class IkLimb
{
    private const float ShortestBone = 1e-4f;

    private readonly Transform _upper;
    private readonly Transform _lower;
    private readonly Transform _end;
    private readonly IkGoal _goal;
    private readonly TwoBoneChain _chain;
    private readonly Quaternion _endFromGoal;
    private readonly Quaternion _shoulderToBody;

    private IkLimb(BoundRig rig, Transform upper, Transform lower, Transform end, IkGoal goal)
    {
        (_upper, _lower, _end, _goal) = (upper, lower, end, goal);
        (Pose upperRest, Pose lowerRest, Pose endRest) = (RestOf(upper), RestOf(lower), RestOf(end));
        _chain = new TwoBoneChain(upperRest, lowerRest, endRest.Position, IsLeg ? Vector3.UnitZ : -Vector3.UnitZ);
        Quaternion goalAtRest = IsLeg ? Quaternion.Identity : Quaternion.Looking(endRest.Position - lowerRest.Position, Vector3.UnitZ);
        // The turn from the goal's axes to the bone's own. Asking for the goal's rest rotation
        // gives back the bone's rest rotation; for a foot that rotation is the identity.
        _endFromGoal = Quaternion.Inverse(goalAtRest) * endRest.Rotation;
        // Undoes the shoulder's rest rotation, so that multiplying the current rotation by it
        // leaves only how the body and shoulder have turned since.
        _shoulderToBody = RestOf(upper.Parent!).Rotation.Inverted;

        Pose RestOf(Transform bone) => rig.RestFromRoot(Array.IndexOf(rig.Bones, bone));
    }

    private bool IsLeg => _goal is IkGoal.LeftFoot or IkGoal.RightFoot;

    public static IkLimb? Find(RigAnimator animator, IkGoal goal)
    {
        (HumanBone upperId, HumanBone lowerId, HumanBone endId) = goal switch
        {
            IkGoal.LeftFoot => (HumanBone.LeftUpperLeg, HumanBone.LeftLowerLeg, HumanBone.LeftFoot),
            IkGoal.RightFoot => (HumanBone.RightUpperLeg, HumanBone.RightLowerLeg, HumanBone.RightFoot),
            IkGoal.LeftHand => (HumanBone.LeftUpperArm, HumanBone.LeftLowerArm, HumanBone.LeftHand),
            _ => (HumanBone.RightUpperArm, HumanBone.RightLowerArm, HumanBone.RightHand),
        };
        // All three bones must be mapped and alive, otherwise the animator has no such limb.
        return animator.Bone(upperId) is { } upper && animator.Bone(lowerId) is { } lower && animator.Bone(endId) is { } end
            ? new IkLimb(animator.Rig, upper, lower, end, goal)
            : null;
    }

    public void Follow(in IkRequest request)
    {
        // The bones are kept from when the limb was found and may have been destroyed since.
        if (!_upper.IsAlive() || !_lower.IsAlive() || !_end.IsAlive())
            return;

        if (request.PositionWeight > 0f)
            Reach(request);

        if (request.RotationWeight > 0f)
            _end.Rotation = Maths.Slerp(_end.Rotation, request.Rotation * _endFromGoal, request.RotationWeight);
    }

    /// <summary>
    /// Bone lengths are measured in the current pose, not at rest, so scaled bones keep their true
    /// reach.
    /// </summary>
    private void Reach(in IkRequest request)
    {
        (Vector3 start, Vector3 joint, Vector3 end) = (_upper.Position, _lower.Position, _end.Position);
        (float upperLength, float lowerLength) = (Vector3.Distance(start, joint), Vector3.Distance(joint, end));

        // A lost limb is scaled to nothing.
        if (upperLength < ShortestBone || lowerLength < ShortestBone)
            return;

        // The weight moves the target, not the finished rotations: at 0.5 the limb reaches for the
        // point halfway between the animated end and the request.
        Vector3 reach = Maths.Lerp(end, request.Position, request.PositionWeight) - start;
        // Swings the animated bend direction along with the limb, so the joint keeps the side the
        // clip gave it.
        Vector3 bend = Quaternion.FromTo(end - start, reach) * _chain.BendOf(_upper.Rotation, end - start);
        if (!IsLeg && _upper.Parent is { } shoulder)
        {
            // Only arms get this pull, which grows with the position weight so that a faint
            // request hardly moves the elbow.
            Vector3 pull = TwoBoneChain.ElbowPull(shoulder.Rotation * _shoulderToBody, _goal == IkGoal.LeftHand, reach);
            bend = (bend + pull * Maths.Clamp01(request.PositionWeight)).Normalized;
        }

        // Only the part of the hint at right angles to the reach can steer the joint. With a hint
        // weight of 0 the bend above stands.
        Vector3 hinted = (request.Hint - start).ProjectedOnPlane(reach).Normalized;
        (_upper.Rotation, _lower.Rotation) = _chain.Solve(reach, Maths.Lerp(bend, hinted, request.HintWeight), upperLength, lowerLength);
    }
}

internal record struct IkRequest(Vector3 Position, float PositionWeight, Quaternion Rotation, float RotationWeight, Vector3 Hint,
    float HintWeight);
