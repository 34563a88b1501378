namespace OstrelSDK.Module.Debug.Configuration;

using OstrelSDK.Module.Debug.DebugCore;

/// <summary>One tab of the built tree.</summary>
public sealed class Tab
{
    public Tab(TabConfig config, DebugTabPanel? panel = null)
    {
        (Label, Panel) = (config.Label, panel);
        panel?.AddTab(this);
    }

    public string Label { get; }

    /// <summary>The bar that shows this tab; the root has none.</summary>
    public DebugTabPanel? Panel { get; }

    public List<Tab> SubTabs { get; } = [];

    public Tab AddSubTab(Tab tab)
    {
        SubTabs.Add(tab);
        return this;
    }
}
