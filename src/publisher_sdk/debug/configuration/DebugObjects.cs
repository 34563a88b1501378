/*
 * Holds the templates that the console loads as one asset. DebugBuilder takes those for the entry,
 * the core view, bars, contents and sections, and the console's Create methods take those for the
 * elements.
 */
namespace OstrelSDK.Module.Debug.Configuration;

using OstrelSDK.Module.Debug.DebugCore;
using OstrelSDK.Module.Debug.DebugElements;

/// <summary>The templates of the panel and of its elements.</summary>
public sealed class DebugObjects : Asset
{
    /// <summary>
    /// These fields are null until the asset supplies them, whatever their types say, and nothing
    /// here checks for a missing one.
    /// </summary>
    internal DebugEntry _debugEntry = null!;
    internal DebugCoreView _debugCoreView = null!;
    internal DebugTabPanel _debugTabPanel = null!;
    internal TabView _tabView = null!;
    internal TabContent _tabContent = null!;
    internal ContentSection _contentSection = null!;
    internal DebugInfo _debugInfo = null!;
    internal DebugButton _debugButton = null!;
    internal DebugSlider _debugSlider = null!;
    internal DebugToggle _debugToggle = null!;
    internal DebugStatus _debugStatus = null!;
    internal DebugDropdown _debugDropdown = null!;
    internal DebugInputField _debugInputField = null!;

    public DebugEntry DebugEntry => _debugEntry;

    public DebugCoreView CoreView => _debugCoreView;

    public DebugTabPanel TabPanel => _debugTabPanel;

    /// <summary>
    /// The builder hands this to each bar through SetResources instead of instantiating it itself.
    /// </summary>
    public TabView TabView => _tabView;

    public TabContent TabContent => _tabContent;

    /// <summary>
    /// Instantiated when a section name is first used, not while the menu is built.
    /// </summary>
    public ContentSection ContentSection => _contentSection;

    public DebugInfo Info => _debugInfo;

    public DebugButton Button => _debugButton;

    public DebugSlider Slider => _debugSlider;

    public DebugToggle Toggle => _debugToggle;

    public DebugStatus Status => _debugStatus;

    public DebugDropdown Dropdown => _debugDropdown;

    public DebugInputField InputField => _debugInputField;
}
