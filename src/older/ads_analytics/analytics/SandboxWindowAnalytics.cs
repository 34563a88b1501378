/*
 * Listens to the sandbox window's category panel and tool buttons while enabled, and passes
 * presses and category changes to the analytics service. Construct has to supply that service
 * before the first event arrives, because both handlers call it.
 */
using Game.Older;

/// <summary>Reports which tools and which categories are opened in the older sandbox's window.</summary>
public sealed class SandboxWindowAnalytics : Component
{
    [Authored] internal UISpawnPanel _uiEntitiesPanel = null!;
    [Authored] internal Dictionary<UIButton, SandboxWindowButtonID> _sandboxWindowButtons = [];

    private IAnalyticsService _analyticsService = null!;

    public void Construct(IAnalyticsService analyticsService) => _analyticsService = analyticsService;

    protected override void WhenEnabled()
    {
        _uiEntitiesPanel.EntityCategoryChanged += ReportCategory;
        foreach (UIButton button in _sandboxWindowButtons.Keys)
            button.ButtonClicked += ReportButton;
    }

    protected override void WhenDisabled()
    {
        _uiEntitiesPanel.EntityCategoryChanged -= ReportCategory;
        foreach (UIButton button in _sandboxWindowButtons.Keys)
            button.ButtonClicked -= ReportButton;
    }

    /// <summary>
    /// A button missing from the dictionary would be reported as SpawnerTool, the member with value
    /// 0. The subscribed buttons are the dictionary's own keys, so this takes an entry removed
    /// while the component is enabled.
    /// </summary>
    private void ReportButton(UIButton button) =>
        _analyticsService.SendSandboxWindowButtonPressed(_sandboxWindowButtons.GetValueOrDefault(button));

    private void ReportCategory(EntityCategory category)
    {
        _analyticsService.SendSandboxEntityPanelOpenedEvent(category.EntityType);
        Log.Info($"EntityCategory button pressed! {category.EntityType}");
    }
}
