/*
 * Copies local rotations from finger bones and puts them back by position in the sequence, so
 * saving and applying need the bones in the same order.
 */
namespace Core.Systems.InteractableSystem;

/// <summary>The rotations of a hand's finger bones.</summary>
public sealed class HandPose : Asset
{
    private List<Quaternion> _handBoneRotations = [];

    public IReadOnlyList<Quaternion> HandBoneRotations => _handBoneRotations;

    public void SavePose(IEnumerable<Transform> bones) => _handBoneRotations = [.. bones.Select(bone => bone.LocalRotation)];

    public void ApplyPose(IEnumerable<Transform> bones)
    {
        // Zip stops at the shorter side: with 15 rotations and 14 bones, the last rotation is
        // unused. An empty pose changes nothing.
        foreach ((Transform bone, Quaternion rotation) in bones.Zip(_handBoneRotations))
            bone.LocalRotation = rotation;
    }
}
