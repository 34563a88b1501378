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
}
