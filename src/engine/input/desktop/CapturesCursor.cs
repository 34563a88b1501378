namespace Tarnwick.Engine.Input;

/// <summary>On the HUD of something that the player steers: the mouse looks around, unless a window needs the cursor.</summary>
public sealed class CapturesCursor : InputClaim
{
    /// <summary>What the left button presses meanwhile. Empty for nothing, as in a car, where the trigger is the throttle.</summary>
    public string LeftButtonControl { get; set; } = "<Gamepad>/rightTrigger";
}
