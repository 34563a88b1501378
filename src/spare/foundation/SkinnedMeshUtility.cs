/*
 * Inverts the bind poses of the skins below a root to get each bone's rest matrix, then writes
 * those to the transforms. ResetMeshRestPose gathers them in one dictionary for all the skins, and
 * Reset walks down from the first live root bone, parent before child.
 */
using Tarnwick.Engine.Rendering;

/// <summary>Works on the skeletons of skinned meshes. Nothing uses it.</summary>
public static class SkinnedMeshUtility
{
    /// <summary>Puts a skeleton back into the pose in which its meshes were bound.</summary>
    public static ResetMeshRestPoseResult ResetMeshRestPose(Transform root)
    {
        List<SkinnedVisual> skins = root.GetAllInChildren<SkinnedVisual>(includeInactive: true);
        if (skins.Count == 0)
            Log.Error("No SkinnedMeshRenderers found in children!");

        Dictionary<Transform, Matrix4x4> restPoses = [];
        // Zip stops at the shorter list, so a skin without a mesh adds nothing.
        foreach ((Transform? bone, Matrix4x4 bindPose) in skins.SelectMany(skin => skin.Bones.Zip(skin.Mesh?.BindPoses ?? [])))
        {
            // Where skins share a bone, TryAdd keeps the first rest matrix.
            if (bone.IsAlive() && Matrix4x4.Invert(bindPose, out Matrix4x4 rest))
                restPoses.TryAdd(bone, rest);
        }

        Transform? rootBone = skins.Select(skin => skin.RootBone).FirstOrDefault(bone => bone.IsAlive());
        if (rootBone is not null)
            Reset(rootBone, restPoses);
        return new ResetMeshRestPoseResult(rootBone, restPoses);
    }

    private static void Reset(Transform bone, Dictionary<Transform, Matrix4x4> restPoses)
    {
        // A bone without a rest matrix ends the walk, so its descendants stay as they are too.
        if (!restPoses.TryGetValue(bone, out Matrix4x4 rest))
            return;

        if (bone.Parent is { } parent
            && restPoses.TryGetValue(parent, out Matrix4x4 parentRest)
            && Matrix4x4.Invert(parentRest, out Matrix4x4 toParent))
        {
            // An unrotated parent at x = 1 and a bone at x = 3 give a local x of 2.
            Pose local = PoseOf(rest * toParent);
            bone.SetLocalPose(local.Position, local.Rotation);
        }
        else
        {
            bone.Pose = PoseOf(rest);
        }

        foreach (Transform child in bone.Children)
            Reset(child, restPoses);
    }

    /// <summary>
    /// Position and facing are kept; scale in the matrix is dropped.
    /// </summary>
    private static Pose PoseOf(Matrix4x4 matrix) => new(matrix.Translation, Quaternion.Looking(matrix.Z.AsVector3(), matrix.Y.AsVector3()));

    public sealed record ResetMeshRestPoseResult(
        Transform? RootBone, Dictionary<Transform, Matrix4x4> BoneTransformToRestPoseMatrixDictionary)
    {
        /// <summary>
        /// Tells only that a live root bone was found, not that any bone had a rest matrix.
        /// </summary>
        public bool Success => RootBone is not null;
    }
}
