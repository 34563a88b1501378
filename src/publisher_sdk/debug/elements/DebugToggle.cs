/*
 * Each click flips the inherited state first and then passes the new value to the callback, so a
 * lit lamp reports false.
 */
namespace OstrelSDK.Module.Debug.DebugElements;

using Tarnwick.Engine.UI;

/// <summary>A lamp that a click switches.</summary>
public sealed class DebugToggle : DebugStatus
{
    [Authored] internal Button _button = null!;

    public void SetToggleAction(Action<bool>? onClick) => _button.Clicked += () =>
    {
        ToggleState();
        onClick?.Invoke(IsActive);
    };
}
