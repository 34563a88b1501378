namespace Core.Systems.InteractableSystem;

using Tarnwick.Engine.Animation;

/// <summary>How a gun is carried, relative to one of its holder's bones. Rotations are in degrees.</summary>
public sealed class HandlingPose
{
    public Vector3 Position { get; set; }

    public Vector3 Rotation { get; set; }

    public Vector3 FPVPosition { get; set; }

    public Vector3 FPVRotation { get; set; }

    public bool EnableRightHandIK { get; set; }

    public bool EnableLeftHandIK { get; set; }

    public HumanBone TargetBone { get; set; }

    public Vector3 GetPosition(bool isFirstPerson) => isFirstPerson ? FPVPosition : Position;

    public Vector3 GetRotation(bool isFirstPerson) => isFirstPerson ? FPVRotation : Rotation;

    /// <summary>For making a template: takes the pose that the gun has on the first person in the scene.</summary>
    public void CapturePose(RangeWeapon gun)
    {
        if (FindBone() is not { } bone)
            return;

        Vector3 angles = (bone.Rotation.Inverted * gun.Transform.Rotation).Angles;
        Position = bone.PointToLocal(gun.Transform.Position);
        Rotation = new Vector3(
            VectorUtility.NormalizeAngle(angles.X), VectorUtility.NormalizeAngle(angles.Y), VectorUtility.NormalizeAngle(angles.Z));
    }

    /// <summary>Takes the gun's place in the hands, for the first-person view.</summary>
    public void CaptureFPVPose(RangeWeapon gun) => FPVPosition = gun.Transform.LocalPosition;

    private Transform? FindBone()
    {
        Transform? bone = Scene.FindAll<RigAnimator>().Select(animator => animator.Bone(TargetBone)).OfType<Transform>().FirstOrDefault();
        if (bone is null)
            Log.Error($"Nobody in the scene has the bone {TargetBone}, which the pose is taken from.");

        return bone;
    }
}
