namespace Game.HandPosing;

using Core.Systems.InteractableSystem;

/// <summary>Stores the shape that a hand has now.</summary>
public sealed class HandPoseSaver : Component
{
    [Authored] internal Hand _hand = null!;
    [Authored] internal HandPose _pose = null!;

    public void SavePose() => _pose.SavePose(_hand.GetFingerBones());
}
