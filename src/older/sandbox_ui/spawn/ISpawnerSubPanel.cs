using Game.Older;

/// <summary>The cards of one category of the older spawn page.</summary>
public interface ISpawnerSubPanel
{
    /// <summary>Other cards are in view now, so the selection should move to the first of them.</summary>
    event Action? NeedRefresh;

    event Action<UIEntityItemButton>? ItemClicked;

    void Construct(IStaticDataService staticDataService, IAnalyticsService analytics, UIFactory uiFactory, UIHighlightedButton button);

    /// <summary>The cards are made the first time.</summary>
    Task Activate();

    void Deactivate();

    void Refresh();

    UIEntityItemButton? GetFirstItemButton();
}
