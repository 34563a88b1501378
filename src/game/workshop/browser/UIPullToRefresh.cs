using Tarnwick.Engine.UI;
using Tarnwick.Providers.Mods.UI;

/// <summary>Searches again when a list that was at its top is pulled down.</summary>
public sealed class UIPullToRefresh : Component, IDragTarget
{
    [Authored] internal ScrollView? _scrollRect;
    [Authored] internal float _pullDistance = 80f;
    [Authored] internal float _topNormalizedPositionThreshold = 0.99f;

    /// <summary>Nothing is refreshed while this is shown.</summary>
    [Authored] internal SceneObject? _userProfile;
    [Authored] internal ModSearchTab? _searchCategoryTab;

    /// <summary>Set for a drag that began at the top, until it ends or has refreshed the list.</summary>
    private bool _isArmed;

    public event Action? PullToRefresh;

    /// <summary>The tab that is chosen now is the one that searches again.</summary>
    public void TriggerShuffle()
    {
        PullToRefresh?.Invoke();
        (_searchCategoryTab?.Toggle.Group?.Current?.Get<ModSearchTab>() ?? _searchCategoryTab)?.Apply();
    }

    void IDragTarget.DragBegan(PointerEvent pointer) => _isArmed = _scrollRect?.Share.Y >= _topNormalizedPositionThreshold;

    void IDragTarget.Dragged(PointerEvent pointer)
    {
    }

    void IDragTarget.DragEnded(PointerEvent pointer) => _isArmed = false;

    protected override void WhenCreated() => _scrollRect ??= Get<ScrollView>();

    protected override void EachFrame()
    {
        if (!_isArmed || _scrollRect is not { IsElastic: true }
            || _scrollRect.Position.Y > -_pullDistance || _userProfile is { IsActiveInScene: true })
            return;

        _isArmed = false;
        TriggerShuffle();
    }
}
