/*
 * Turns a KeyPose into local positions and rotations, all within the constructor. It first fills
 * both arrays from the pose's offsets and angles, then lets each limb with a weighted target reach
 * for it through a TwoBoneChain, which changes rotations but not positions. Reach reads the arrays
 * back through InModel, so they must be filled before it runs, and a limb sees the result of limbs
 * solved earlier.
 */
namespace Tarnwick.Data.Posing;

using Tarnwick.Engine.Animation;

/// <summary>A key pose worked out into a local position and rotation for every bone.</summary>
internal sealed class SolvedPose
{
    // How far a knee turns out with its foot.
    private const float KneeFollow = 0.7f;

    private readonly KeyPose _pose;
    private readonly Skeleton _skeleton;

    public SolvedPose(KeyPose pose)
    {
        (_pose, _skeleton) = (pose, pose.Skeleton);
        Positions = new Vector3[_skeleton.Bones.Count];
        Rotations = new Quaternion[Positions.Length];
        for (int bone = 0; bone < Positions.Length; bone++)
        {
            Positions[bone] = _skeleton.LocalPosition(bone) + pose.Offset(bone);
            Rotations[bone] = Turned(bone);
        }

        for (int limb = 0; limb < _skeleton.Limbs.Count; limb++)
        {
            if (pose.TargetWeight(limb) > 0f)
                Reach(_skeleton.Limbs[limb], pose.Target(limb), pose.TargetWeight(limb), pose.Swivel(limb));
        }
    }

    public Vector3[] Positions { get; }

    public Quaternion[] Rotations { get; }

    /// <summary>A bone in the model's space.</summary>
    public Pose InModel(int bone) =>
        bone < 0 ? Pose.Identity : InModel(_skeleton.Bones[bone].Parent) * new Pose(Positions[bone], Rotations[bone]);

    private void Reach(Skeleton.Limb limb, Vector3 target, float weight, float swivel)
    {
        (Pose upperRest, Pose lowerRest, Pose endRest) = (RestOf(limb.Upper), RestOf(limb.Lower), RestOf(limb.End));
        int girdle = _skeleton.Bones[limb.Upper].Parent;
        Quaternion body = InModel(girdle).Rotation;
        Vector3 reach = target - InModel(limb.Upper).Position;
        // Carries the rest bend along with the body and the limb's swing from rest to target, so
        // the joint keeps its own side.
        Vector3 bend = Quaternion.FromTo(body * (endRest.Position - upperRest.Position), reach) * body * limb.Bend;
        // A foot at yaw 30 on a girdle at yaw 10 takes 20 * 0.7 = 14 off the swivel.
        if (limb.IsLeg)
            swivel -= (_pose.Angles(limb.End).Y - _pose.Angles(girdle).Y) * KneeFollow;
        else
            bend += TwoBoneChain.ElbowPull(body, isLeft: upperRest.Position.X < 0f, reach);

        bend = Quaternion.Around(reach, swivel) * bend;
        var chain = new TwoBoneChain(upperRest, lowerRest, endRest.Position, limb.Bend);
        (Quaternion upper, Quaternion lower) = chain.Solve(reach, bend, Positions[limb.Lower].Length(), Positions[limb.End].Length());

        // Solve answers in the model's space but Rotations is local, so the parent's rotation is
        // taken off.
        Blend(limb.Upper, Quaternion.Inverse(body) * upper);
        Blend(limb.Lower, Quaternion.Inverse(upper) * lower);
        // Taking off the lower leg's rotation makes the foot's angles count in the model's space,
        // however the knee bends.
        if (limb.IsLeg)
            Blend(limb.End, Quaternion.Inverse(lower) * Turned(limb.End));

        void Blend(int bone, Quaternion rotation) => Rotations[bone] = Maths.Slerp(Rotations[bone], rotation, weight);
    }

    private Quaternion Turned(int bone) => Quaternion.FromAngles(_pose.Angles(bone));

    private Pose RestOf(int bone) => new(_skeleton.Bones[bone].Position, Quaternion.Identity);
}
