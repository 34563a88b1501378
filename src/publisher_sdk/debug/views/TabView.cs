/*
 * Shows one tab as a button and raises the button's click again as an event that carries the tab,
 * so listeners need not know the button.
 */
namespace OstrelSDK.Module.Debug.DebugCore;

using OstrelSDK.Module.Debug.Configuration;
using Tarnwick.Engine.UI;

/// <summary>The button of one tab.</summary>
public sealed class TabView : Component
{
    [Authored] internal Button _button = null!;
    [Authored] internal Label _tabLabel = null!;
    [Authored] internal Image _background = null!;
    [Authored] internal Color _active;
    [Authored] internal Color _inactive;

    public event Action<Tab>? Clicked;

    public Tab Tab { get; private set; } = null!;

    public void SetTab(Tab tab)
    {
        Tab = tab;
        SceneObject.Name = _tabLabel.Text = tab.Label;
    }

    public void SetActive(bool isActive) => _background.Color = isActive ? _active : _inactive;

    /// <summary>
    /// The lambda reads Tab at the moment of the click, so a later SetTab takes effect without
    /// subscribing again.
    /// </summary>
    protected override void WhenEnabled() => _button.Clicked += () => Clicked?.Invoke(Tab);

    protected override void WhenDisabled() => _button.ClearListeners();
}
