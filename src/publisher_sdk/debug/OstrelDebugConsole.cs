/*
 * Owns the single debug panel. The first use of Instance loads the templates, builds the tabs,
 * opens one, hides the panel and starts two refresh loops, so the SDK's object must already carry
 * a coroutine runner. OpenTab takes a label path from DebugConfig and uses it to switch the
 * builder's bars and contents. The two element lists are filled as elements are created and polled
 * by the loops.
 */
namespace OstrelSDK.Module.Debug;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.Debug.Configuration;
using OstrelSDK.Module.Debug.DebugCore;
using OstrelSDK.Module.Debug.DebugElements.Base;

/// <summary>The debug panel: built on first use, hidden until its floating widget is tapped.</summary>
public sealed partial class OstrelDebugConsole
{
    /// <summary>Real seconds between refreshes of the elements that do not refresh every frame.</summary>
    public const float DebugObjectUpdateInterval = 0.5f;

    private static OstrelDebugConsole? _instance;

    private readonly DebugConfig _debugConfig = new();
    /// <summary>
    /// Initializers run before the constructor body, so missing templates throw before any panel
    /// object is made.
    /// </summary>
    private readonly DebugObjects _debugObjects = LoadTemplates();
    private readonly DebugBuilder _debugBuilder;
    private readonly List<DebugObjectWithStateUpdate> _objectsToUpdateEveryFrame = [];
    private readonly List<DebugObjectWithStateUpdate> _objectsToUpdateEveryInterval = [];
    /// <summary>
    /// "None" is no tab's label, so the first OpenTab is not taken for a repeat and finds no
    /// content to hide.
    /// </summary>
    private string _activeTab = "None";

    /// <summary>
    /// Without this the static field would hold the old panel past a reset; clearing it makes the
    /// next use build a new one.
    /// </summary>
    static OstrelDebugConsole() => Runtime.OnReset(() => _instance = null);

    private OstrelDebugConsole()
    {
        _debugBuilder = new DebugBuilder(_debugObjects, _debugConfig);
        _debugBuilder.BuildMenu();
        // A tab is opened before hiding, so the panel has content the first time it is shown.
        OpenTab(DebugConfig.Modules);
        SetDebugActive(false);

        ICoroutineRunner runner = Ostrel.Instance.SceneObject.Require<ICoroutineRunner>();
        // The loops hold the lists themselves, so elements added later are picked up without
        // restarting anything.
        runner.Run(Refresh(_objectsToUpdateEveryInterval, DebugObjectUpdateInterval));
        runner.Run(Refresh(_objectsToUpdateEveryFrame, interval: 0f));
    }

    public static OstrelDebugConsole Instance => _instance ??= new OstrelDebugConsole();

    public SceneObject DebugObject => _debugBuilder.CoreView.SceneObject;

    public void SetDebugActive(bool isActive) => DebugObject.SetActive(isActive);

    /// <summary>Opens a leaf tab, or the first leaf under a tab that has others.</summary>
    public void OpenTab(string tabName)
    {
        if (tabName == _activeTab || !DebugConfig.TryGetPathToOption(tabName, _debugConfig.Config, out List<string> path))
            return;

        // The filter keeps path[level] within range.
        foreach ((int level, List<DebugTabPanel> bars) in _debugBuilder.TabLevels.Where(bars => bars.Key < path.Count))
        {
            foreach (DebugTabPanel bar in bars)
            {
                // Opening "IDs" gives the path Base, Configuration, IDs. At level 0 the Base bar
                // shows and is passed "Configuration"; at level 1 the Configuration bar shows and
                // is passed "IDs", while the Commands and Settings bars are hidden.
                bar.SceneObject.SetActive(bar.Parent.Label == path[level]);
                bar.SetTabActive(path.ElementAtOrDefault(level + 1));
            }
        }

        _debugBuilder.Content.GetValueOrDefault(_activeTab)?.SceneObject.SetActive(false);
        // The last label is the leaf, so asking for "Commands" records "Application" as the active
        // tab.
        _activeTab = path[^1];
        _debugBuilder.Content[_activeTab].SceneObject.SetActive(true);
    }

    public void UpdateTab(string tabName)
    {
        // For a tab without content, FindContent logs an error and the loop runs over nothing.
        foreach (ContentSection section in FindContent(tabName)?.ContentSections.Values.AsEnumerable() ?? [])
            section.UpdateElements();
    }

    private static DebugObjects LoadTemplates()
    {
        if (ResourcesUtility.Load<DebugObjects>(DebugConstants.DebugObjectsResourcesPath) is { } templates)
            return templates;

        Ostrel.Logger.LogError($"No debug objects in resources {DebugConstants.DebugObjectsResourcesPath}");
        throw new InvalidOperationException("The debug panel cannot be built without its templates.");
    }

    private static IEnumerator<Wait> Refresh(List<DebugObjectWithStateUpdate> elements, float interval)
    {
        while (true)
        {
            // By index, because a refresh may create elements.
            for (int i = 0; i < elements.Count; i++)
                elements[i].UpdateActivityIfNeeded();

            // Both loops go on while the panel is hidden; UpdateActivityIfNeeded then skips the
            // elements that are not active in the scene.
            yield return Wait.RealSeconds(interval);
        }
    }

    private TabContent? FindContent(string tabName)
    {
        // Only leaves have content, so a group such as "Settings" is reported here too.
        if (!_debugBuilder.Content.TryGetValue(tabName, out TabContent? content))
            Ostrel.Logger.LogError($"No menu data for tab {tabName}! Please check DebugConfig configuration");

        return content;
    }
}
