/*
 * Shows a labelled button and lets the base class's activity check decide, at each refresh,
 * whether it can be pressed.
 */
namespace OstrelSDK.Module.Debug.DebugElements;

using OstrelSDK.Module.Debug.DebugElements.Base;
using Tarnwick.Engine.UI;

/// <summary>A button that can be pressed while its check holds.</summary>
public sealed class DebugButton : DebugObjectWithStateUpdate
{
    [Authored] internal Button _button = null!;
    [Authored] internal Label _label = null!;

    public void Init(string label, Action? onClick)
    {
        _label.Text = label;
        // Handlers add up, so a second Init would keep the first action as well.
        _button.Clicked += onClick;
    }

    public void Remove() => _button.ClearListeners();

    protected override void UpdateActivity(bool isActive) => _button.IsInteractable = isActive;
}
