namespace Tarnwick.Engine.Animation;

/// <summary>The four limb ends that IK can place. The numbers are stored in data.</summary>
public enum IkGoal
{
    LeftFoot = 0,
    RightFoot = 1,
    LeftHand = 2,
    RightHand = 3,
}
