namespace Tarnwick.Engine.Input;

/// <summary>On the HUD of something that the player steers: the mouse looks around, unless a window needs the cursor.</summary>
public sealed class CapturesCursor : InputClaim
{
    private bool _isFree = true;

    /// <summary>The control that a click presses meanwhile, or none.</summary>
    public string ClickPresses { get; set; } = "";

    /// <summary>The key whose <see cref="KeyShortcut"/> a click presses meanwhile, for a HUD whose buttons have no actions.</summary>
    public Key ClickShortcut { get; set; }

    /// <summary>
    /// For an editor, which has as much to click as to look at: the cursor starts out free, and the right button holds it.
    /// Whether the player has it free comes back with the HUD, as after a try of what was built.
    /// </summary>
    public bool StartsFree { get; set; }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        if (StartsFree)
            DesktopMouse.IsFreedByPlayer = _isFree;
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        if (StartsFree)
            (_isFree, DesktopMouse.IsFreedByPlayer) = (DesktopMouse.IsFreedByPlayer, false);
    }
}
