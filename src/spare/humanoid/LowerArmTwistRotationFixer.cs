namespace Core.Systems.InteractableSystem;

/// <summary>Rolls a forearm's twist bone with the hand, so that the wrist does not pinch. It is on no template.</summary>
public sealed class LowerArmTwistRotationFixer : Component
{
    [Authored] internal Transform _twist = null!;
    [Authored] internal Transform _offsetInsideHand = null!;
    [Authored] internal float _lerpValue = 1f;

    protected override void EachFrame()
    {
        Quaternion rolled = Quaternion.FromTo(_offsetInsideHand.Right, _twist.Right) * _offsetInsideHand.Rotation;
        _twist.Rotation = Maths.Lerp(Transform.Rotation, rolled, _lerpValue);
    }
}
