/*
 * Turns the tab configuration into panel objects. BuildMenu has to run first, because it creates
 * CoreView, under which the bars and contents are placed. It then walks the tree through
 * CreateSubTabs, which fills TabLevels with bars and Content with the contents of leaves. Bars and
 * contents start inactive, so a tab must be opened before one shows. AddSection extends a content
 * later, on demand.
 */
namespace OstrelSDK.Module.Debug;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.Debug.Configuration;
using OstrelSDK.Module.Debug.DebugCore;

/// <summary>Instantiates the panel, with a bar for each tab that has others under it and a content for each that has none.</summary>
public sealed class DebugBuilder(DebugObjects debugObjects, DebugConfig debugConfig)
{
    private readonly DebugObjects _debugObjects = debugObjects;
    private readonly DebugConfig _debugConfig = debugConfig;

    public DebugCoreView CoreView { get; private set; } = null!;

    /// <summary>The bars by their depth in the tree.</summary>
    public SortedDictionary<int, List<DebugTabPanel>> TabLevels { get; } = [];

    /// <summary>
    /// Keyed by the label of a leaf; a tab with others under it has no entry.
    /// </summary>
    public Dictionary<string, TabContent> Content { get; } = [];

    public void BuildMenu()
    {
        _debugObjects.DebugEntry.Instantiate().SceneObject.OutlivesScenes = true;
        CoreView = _debugObjects.CoreView.Instantiate();
        CreateSubTabs(CreateTab(_debugConfig.Config, null), _debugConfig.Config.SubTabs, CoreView.TabsParent);
    }

    public ContentSection AddSection(TabContent content, string sectionName)
    {
        // A repeated name returns the section already there, so its elements are kept.
        if (content.ContentSections.TryGetValue(sectionName, out ContentSection? section))
        {
            Ostrel.Logger.LogWarning($"Section with label {sectionName} already exists");
            return section;
        }

        section = _debugObjects.ContentSection.Instantiate(content.ContentParent);
        section.Label = sectionName;
        return content.ContentSections[sectionName] = section;
    }

    private static Tab CreateTab(TabConfig tabConfig, DebugTabPanel? tabPanel) => new(tabConfig, tabPanel);

    private void CreateSubTabs(Tab tab, TabConfig[] subTabsConfig, Transform parent)
    {
        if (subTabsConfig.Length == 0)
        {
            CreateContentForTab(tab);
            return;
        }

        DebugTabPanel bar = CreateTabPanel(tab, parent);
        AddPanelToLevel(tab, bar);
        foreach (TabConfig config in subTabsConfig)
        {
            // Tab's constructor adds the tab to the bar it is given, so the bar must exist before
            // its tabs.
            Tab subTab = CreateTab(config, bar);
            tab.AddSubTab(subTab);
            // The parent is passed on unchanged, so bars of every depth are siblings under one
            // transform.
            CreateSubTabs(subTab, config.SubTabs, parent);
        }
    }

    private void CreateContentForTab(Tab tab)
    {
        Content[tab.Label] = _debugObjects.TabContent.Instantiate(CoreView.ContentParent);
        Content[tab.Label].SceneObject.SetActive(false);
    }

    private DebugTabPanel CreateTabPanel(Tab tab, Transform parent)
    {
        DebugTabPanel bar = _debugObjects.TabPanel.Instantiate(parent);
        bar.SceneObject.Name = tab.Label + "Panel";
        bar.SetParentTab(tab);
        bar.SetResources(_debugObjects.TabView);
        bar.SceneObject.SetActive(false);
        return bar;
    }

    private void AddPanelToLevel(Tab tab, DebugTabPanel tabPanel)
    {
        DebugConfig.TryGetPathToOption(tab.Label, _debugConfig.Config, out List<string> path);
        // The path runs on to a leaf, so its length is not the depth. For "Commands" it is Base,
        // Commands, Application, and the index gives level 1.
        int level = path.IndexOf(tab.Label);
        TabLevels.TryAdd(level, []);
        TabLevels[level].Add(tabPanel);
    }
}
