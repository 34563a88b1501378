/*
 * Builds one button per tab from a prefab, and answers a click by asking the console to open the
 * tab and then lighting it in this bar.
 */
namespace OstrelSDK.Module.Debug.DebugCore;

using OstrelSDK.Module.Debug.Configuration;

/// <summary>One bar of tabs.</summary>
public sealed class DebugTabPanel : Component
{
    private readonly List<TabView> _tabs = [];
    private TabView _tabViewPrefab = null!;

    /// <summary>The tab whose children this bar shows.</summary>
    public Tab Parent { get; private set; } = null!;

    public void SetResources(TabView tabViewPrefab) => _tabViewPrefab = tabViewPrefab;

    public void SetParentTab(Tab tab) => Parent = tab;

    /// <summary>
    /// Needs SetResources first, because the prefab is null until then.
    /// </summary>
    public void AddTab(Tab tab)
    {
        TabView view = _tabViewPrefab.Instantiate(Transform);
        view.SetTab(tab);
        view.Clicked += OnTabClicked;
        _tabs.Add(view);
    }

    /// <summary>
    /// Compares by label, so one call lights the match and darkens the rest; a label that no tab
    /// here has darkens them all.
    /// </summary>
    public void SetTabActive(string? tabLabel) => _tabs.ForEach(view => view.SetActive(view.Tab.Label == tabLabel));

    public void OnTabClicked(Tab tab)
    {
        OstrelDebugConsole.Instance.OpenTab(tab.Label);
        SetTabActive(tab.Label);
    }
}
