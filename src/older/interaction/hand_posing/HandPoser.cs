namespace Game.HandPosing;

using Core.Systems.InteractableSystem;

/// <summary>Gives a hand a stored shape, which must come from a hand with the same bones.</summary>
public sealed class HandPoser : Component
{
    [Authored] internal Hand _hand = null!;
    [Authored] internal HandPose _handPose = null!;

    public void ApplyPose() => _handPose.ApplyPose(_hand.GetFingerBones());
}
