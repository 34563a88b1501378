namespace Tarnwick.Engine.Input;

using Tarnwick.Engine.UI;

/// <summary>
/// Has a key press the first usable button at or below this object: a HUD button, or the first entry of a list.
/// A shortcut on Esc works only when there is no window left to close.
/// </summary>
public sealed class KeyShortcut : InputClaim
{
    private float _shownAt;

    public Key Key { get; set; }

    /// <summary>For how many seconds it is on screen before anybody can have read it.</summary>
    public float UnreadFor { get; set; }

    /// <summary>None until it can have been read, so that no window takes the key that opened it, nor a second, accidental press.</summary>
    internal Button? Target =>
        Clock.RealTime - _shownAt <= UnreadFor ? null : GetAllInChildren<Button>().Find(static button => button.IsUsable);

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        _shownAt = Clock.RealTime;
    }
}
