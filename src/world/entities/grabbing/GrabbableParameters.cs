using Tarnwick.Engine.Animation;

/// <summary>How holding a kind of object looks, and who can.</summary>
public sealed class GrabbableParameters : Asset
{
    [Authored] internal CrosshairType _crosshairType;

    /// <summary>The clips to which the holder switches.</summary>
    public MotionController? OverrideAnimator { get; init; }

    public CrosshairType CrosshairType => _crosshairType;

    public bool OnlyRightHand { get; init; }

    public bool OnlyTitanCanGrab { get; init; }
}
