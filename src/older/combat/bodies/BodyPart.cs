/// <summary>The parts of a human body that can be hurt, covered or lost.</summary>
public enum BodyPart
{
    Head,
    Chest,
    Pelvis,
    RightUpperArm,
    RightForearm,
    RightHand,
    LeftUpperArm,
    LeftForearm,
    LeftHand,
    RightUpperLeg,
    RightLowerLeg,
    RightFoot,
    LeftUpperLeg,
    LeftLowerLeg,
    LeftFoot,
}
