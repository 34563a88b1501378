namespace Tarnwick.Data.People;

/// <summary>The regions of a person that can come off.</summary>
public enum PersonLimb
{
    LeftArm,
    RightArm,
    LeftLeg,
    RightLeg,
    Head,
}
