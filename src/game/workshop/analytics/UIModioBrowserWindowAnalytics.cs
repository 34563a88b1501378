/*
 * Listens to the controls of a mod browser window and sends each action as a row of string keys to
 * the analytics service. WhenCreated hooks the handlers, and those for the mod list and the mod
 * page are added by HookBrowsing and HookModPage. All of them end in Send, which adds the window's
 * event name. The handlers read the service only when they fire, so Construct must have run before
 * the first event, not before WhenCreated.
 */
using CodeBase.Infrastructure.Services;
using CodeBase.UI;
using Tarnwick.Engine.UI;
using Tarnwick.Providers.Mods.UI;

/// <summary>Reports what the player does in the browser. Its controls live and die with it, so nothing is ever unhooked.</summary>
public sealed class UIModioBrowserWindowAnalytics : Component
{
    private const int SlowestSeconds = 5;

    [Authored] internal UIModioBrowserWindow _uiModioBrowserWindow = null!;
    [Authored] internal TextField _searchPanel = null!;
    [Authored] internal ModioUICustomFilterDisplay _filtersRoot = null!;
    [Authored] internal ModioUICustomFilterDisplay _filtersAccountRoot = null!;
    [Authored] internal ModGrid _uiGroup = null!;
    [Authored] internal ModPagePanel _modPanel = null!;
    [Authored] internal Toggle _followToggle = null!;
    [Authored] internal Toggle _likeToggle = null!;
    [Authored] internal ModGallery _modGallery = null!;
    [Authored] internal UIModioUserProfilePanel _accountPanel = null!;
    [Authored] internal UIPanel _faqPanel = null!;
    [Authored] internal List<UIPanel> _questionButtons = [];

    /// <summary>The buttons that are reported, each with its panel and its name.</summary>
    [Authored] internal List<ReportedButton> _buttons = [];

    private AnalyticsService _analyticsService = null!;
    private float _mainPanelLoadStarts;

    public bool IsAccountPanelActive => _accountPanel.IsShowed;

    /// <summary>
    /// Main means no more than that the account panel is not shown, so there is no third state.
    /// </summary>
    public bool IsMainPanelActive => !IsAccountPanelActive;

    /// <summary>The one grid and its cards serve both pages.</summary>
    private string Page => IsMainPanelActive ? "Main" : "Account";

    public void Construct(AnalyticsService analyticsService) => _analyticsService = analyticsService;

    /// <summary>
    /// Puts "Panel" in front of the three keys, while the overload with two keys sends them as they
    /// are.
    /// </summary>
    public void SendPanelEvent(string panel, string group, string item) => Send("Panel", panel, group, item);

    public void SendPanelEvent(string group, string item) => Send(group, item);

    protected override void WhenCreated()
    {
        // Wires, because a button drops its listeners when it is hidden.
        foreach (ReportedButton reported in _buttons)
            reported.Button.Wire(reported, button => SendPanelEvent(button.Panel, "Button", button.Name));

        HookBrowsing();
        HookModPage();
        _faqPanel.Showed += _ => Send("Panel", "FAQ", "Open");
        // Questions are numbered from 1 by their place in the list, so reordering it changes the
        // reported names.
        foreach ((int index, UIPanel question) in _questionButtons.Index())
            question.Showed += _ => SendPanelEvent("FAQ", "Button_Question", $"Question_{index + 1}");

        _uiModioBrowserWindow.OnLoadPanelShow += () => _mainPanelLoadStarts = Clock.RealTime;
        _uiModioBrowserWindow.OnLoadPanelHide += () =>
            SendPanelEvent("FirstCatalogLoading", Duration((int)(Clock.RealTime - _mainPanelLoadStarts)));
    }

    /// <summary>
    /// The caller's cast drops the fraction of a second, so 5.9 is reported as 5, and SlowLoading
    /// begins at 6.
    /// </summary>
    private static string Duration(int seconds) => seconds > SlowestSeconds ? "SlowLoading" : $"{seconds}";

    private void HookBrowsing()
    {
        _searchPanel.EditingBegan += () => SendPanelEvent("Main", "Button", "Search");
        // Page is read at the click and not here, as the same card can be clicked on either page.
        _uiGroup.CardCreated += card => card.Clicked += mod => SendPanelEvent(Page, "Item", mod.Name);
        // Inactive tabs are included, because this runs once and would miss those shown later.
        foreach (ModSearchTab tab in GetAllInChildren<ModSearchTab>(includeInactive: true))
            tab.Toggle.Clicked += _ => SendPanelEvent(Page, "Category", tab.Shelf.ToString());

        foreach (ModioUICustomFilterDisplay filters in (ModioUICustomFilterDisplay[])[_filtersRoot, _filtersAccountRoot])
            filters.TagsUpdated += () => HookTags(filters);
    }

    private void HookTags(ModioUICustomFilterDisplay filters)
    {
        // Hooked at each TagsUpdated, for the entries that Tags holds at that moment.
        foreach (ModioUICustomFilterDisplay.TagEntry entry in filters.Tags)
            entry.Toggle.Clicked += _ => SendPanelEvent(Page, "Filter", entry.TagName);
    }

    private void HookModPage()
    {
        _modPanel.Opened += () => SendPanelEvent("Item", "Open", "Free");
        _followToggle.Clicked += isOn => SendPanelEvent("Item", "Toggle", isOn ? "Follow" : "Unfollow");
        _likeToggle.Clicked += isOn => SendPanelEvent("Item", "Toggle", isOn ? "Like" : "Unlike");
        _modGallery.Loaded += seconds => SendPanelEvent("Item", "IconLoading", Duration(seconds));
    }

    /// <summary>
    /// Each string is one key, passed on in the order given, as in "Panel", "FAQ", "Open".
    /// </summary>
    private void Send(params ReadOnlySpan<string> keys) =>
        _analyticsService.SendUIEvent(AnalyticsService.WorkshopModioWindowEventName, keys);

    internal sealed class ReportedButton
    {
        public required Button Button { get; set; }

        public required string Panel { get; set; }

        public required string Name { get; set; }
    }
}
