namespace Tarnwick.Engine.Input;

using Tarnwick.Engine.UI;

/// <summary>
/// Has a key press the first usable button at or below this object: a HUD button, or the first entry of a list.
/// A shortcut on Esc works only when there is no window left to close.
/// </summary>
public sealed class KeyShortcut : InputClaim
{
    private int _enabledFrame;

    public Key Key { get; set; }

    /// <summary>None in the frame it appears, so that the key that opened a window is not also taken by that window.</summary>
    internal Button? Target => _enabledFrame == Clock.Frame ? null : GetAllInChildren<Button>().Find(static button => button.IsUsable);

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        _enabledFrame = Clock.Frame;
    }
}
