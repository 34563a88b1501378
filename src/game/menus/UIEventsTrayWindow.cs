/*
 * Keeps a fixed set of rows and reuses them in turn as analytics events arrive. Open attaches the
 * handlers and builds the rows hidden, and each event then takes the row at the front of the
 * queue, fills it and puts it at the back. The clear button and a change in the tray's size both
 * rebuild the set. Construct has to come before Open, Close or destruction, since they all reach
 * the analytics service.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.Tweens;

/// <summary>Shows testers the latest analytics events, newest at the bottom.</summary>
public sealed class UIEventsTrayWindow : UIWindow
{
    private const float SlideSeconds = 0.2f;

    [Authored] internal EventTrayItem _itemTemplate = null!;
    [Authored] internal Transform _itemsContainer = null!;
    [Authored] internal ScrollView _scrollRect = null!;
    [Authored] internal Button _hideButton = null!;
    [Authored] internal Button _clearButton = null!;
    [Authored] internal UiRect _root = null!;
    [Authored] internal float _hidedPos = 90f;

    /// <summary>The line to write next comes first: an unused one, else the oldest.</summary>
    private readonly Queue<EventTrayItem> _eventItems = [];

    private AnalyticsService _analyticsService = null!;
    private bool _hided;

    public void Construct(AnalyticsService analyticsService) => _analyticsService = analyticsService;

    public override Task Open(params object?[] parameters)
    {
        // A second subscription would write each event into two rows.
        if (IsOpen)
            return Task.CompletedTask;

        _analyticsService.OnEventSended += ShowEventLog;
        _analyticsService.OnEventsAmountInTrayChanged += InitItems;
        _clearButton.Clicked += InitItems;
        _hideButton.Clicked += ChangeHideState;
        InitItems();
        return base.Open(parameters);
    }

    public override void Close()
    {
        Unsubscribe();
        base.Close();
    }

    /// <summary>
    /// Removing a handler that is not attached does nothing, so destruction may follow Close.
    /// </summary>
    protected override void WhenDestroyed() => Unsubscribe();

    protected override void CloseWindowButtonClicked(UIButton uiButton) { }

    private void Unsubscribe()
    {
        _analyticsService.OnEventSended -= ShowEventLog;
        _analyticsService.OnEventsAmountInTrayChanged -= InitItems;
        _clearButton.Clicked -= InitItems;
        _hideButton.Clicked -= ChangeHideState;
    }

    /// <summary>
    /// With three rows, events A, B and C fill them and D takes over the row of A.
    /// </summary>
    private void InitItems()
    {
        while (_eventItems.TryDequeue(out EventTrayItem? old))
            old.SceneObject.Destroy();

        for (int line = 0; line < _analyticsService.EventsInTray; line++)
        {
            EventTrayItem item = _itemTemplate.Instantiate(_itemsContainer);
            item.SceneObject.SetActive(false);
            _eventItems.Enqueue(item);
        }
    }

    private void ShowEventLog(string text, AnalyticsEventType eventType)
    {
        // The queue is empty when the tray is set to hold no events.
        if (!_eventItems.TryDequeue(out EventTrayItem? item))
            return;

        _eventItems.Enqueue(item);
        item.SceneObject.SetActive(true);
        // The reused row moves below the others, which keeps the order on screen the same as in
        // the queue.
        item.Transform.SiblingIndex = _itemsContainer.Children.Count - 1;
        item.Init(text, eventType);
        // The layout takes in the new row first, so that the scroll position is set against the
        // final height.
        UiRect.LayOutNow();
        _scrollRect.Share = Vector2.Zero;
    }

    private void ChangeHideState()
    {
        _hided = !_hided;
        // A slide still under way would go on writing the same offset as the new one.
        Tween.KillAll(_root);
        Vector2 end = _root.Offset with { Y = _hided ? _hidedPos : 0f };
        Tween.To(() => _root.Offset, offset => _root.Offset = offset, end, SlideSeconds).InRealTime().Of(_root);
    }
}
