/*
 * Draws the card of one item and handles its press. An unlocked item goes to the subclass's Use;
 * any other starts Download, which waits, asks for a rewarded video and ends in ApplyReward or
 * RejectReward. Both Construct overloads must run before Init, which reads the entity. Init and
 * Dispose can alternate, as the list that owns the card is shown and hidden.
 */
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Windows;
using Tarnwick.Engine.Injection;
using Tarnwick.Engine.UI;

/// <summary>
/// The card of a built-in workshop item. A locked one is downloaded by a short wait and a video; an unlocked one is used.
/// </summary>
public abstract class WorkshopItemButton<TEntity> : UIHighlightedButton where TEntity : ResourceEntity
{
    private const float DownloadSeconds = 1f;

    [Authored] internal Image _icon = null!;
    [Authored] internal Label _name = null!;
    [Authored] internal SceneObject _downloadLabel = null!;
    [Authored] internal SceneObject _downloadIcon = null!;
    [Authored] internal SceneObject _selectLabel = null!;
    [Authored] internal SceneObject _loadingPreviewPanel = null!;
    [Authored] internal Label? _likesText;
    [Authored] internal Label? _downloadsText;
    [Authored] internal List<UIHighlightedButton> _stars = [];

    private AdvertisingService _advertisingService = null!;
    private PersistentDataService _persistentDataService = null!;
    /// <summary>
    /// Covers only the wait, for the routine ends once the video has been asked for.
    /// </summary>
    private Routine? _download;

    public TEntity Entity { get; private set; } = null!;

    protected UIService UIService { get; private set; } = null!;

    protected AnalyticsService AnalyticsService { get; private set; } = null!;

    /// <summary>What analytics call this kind of item.</summary>
    protected abstract string ItemType { get; }

    protected abstract string Placement { get; }

    protected abstract (int Stars, int Likes, int Downloads) Figures { get; }

    public void Construct(
        AdvertisingService advertisingService,
        UIService uiService,
        AnalyticsService analyticsService,
        PersistentDataService persistentDataService) =>
        (_advertisingService, UIService, AnalyticsService, _persistentDataService) =
            (advertisingService, uiService, analyticsService, persistentDataService);

    /// <summary>
    /// The entity is handed over by whoever creates the card, not by injection.
    /// </summary>
    [NotInjected]
    public void Construct(TEntity entity) => Entity = entity;

    public void Init()
    {
        // Removing a handler that is not attached does nothing, so however often Init runs, one
        // press is handled once.
        ButtonClicked -= OnButtonClicked;
        ButtonClicked += OnButtonClicked;
        UpdatePreview().Unawaited();
    }

    public void Dispose()
    {
        ButtonClicked -= OnButtonClicked;
        // Stopped during the wait, the routine never asks for the video and the item stays locked.
        // It also never reaches the line that hides its loading panel, so that is done here.
        _download?.Stop();
        _loadingPreviewPanel.SetActive(false);
    }

    protected virtual void OnButtonClicked(UIButton button)
    {
        if (Entity.ResourceState == ResourceState.Unlocked)
            Use();
        else if (_download is not { IsRunning: true })
            _download = StartRoutine(Download());
    }

    protected abstract void Use();

    protected abstract Task<Sprite?> LoadPicture();

    private async Task UpdatePreview()
    {
        // Texts, labels and stars are set before the picture is awaited, so the card can be read
        // while it loads.
        _name.Text = Entity.Name;
        _likesText?.Text = $"{Figures.Likes}";
        _downloadsText?.Text = $"{Figures.Downloads}";
        _downloadLabel.SetActive(Entity.ResourceState == ResourceState.Locked);
        _downloadIcon.SetActive(Entity.ResourceState == ResourceState.Locked);
        _selectLabel.SetActive(Entity.ResourceState == ResourceState.Unlocked);
        // With 3 stars and five icons, indexes 0 to 2 light up and 3 and 4 do not.
        foreach ((int index, UIHighlightedButton star) in _stars.Index())
            star.SetHighlighted(index < Figures.Stars);

        // A null picture keeps the sprite that is there.
        _icon.Sprite = await LoadPicture() ?? _icon.Sprite;
    }

    private IEnumerator<Wait> Download()
    {
        Report("DownloadStart");
        _loadingPreviewPanel.SetActive(true);
        // Real time, so a changed or paused game clock does not stretch the wait.
        yield return Wait.RealSeconds(DownloadSeconds);
        _loadingPreviewPanel.SetActive(false);
        _advertisingService.ShowRewardAds(ApplyReward, RejectReward, Placement);
    }

    /// <summary>An item without a record stays unlocked only for this run.</summary>
    private void ApplyReward()
    {
        // Must precede UpdatePreview, which picks the labels by this state.
        Entity.ResourceState = ResourceState.Unlocked;
        if (DownloadRecord.All().Find(record => record.Entity == Entity) is { } record)
            _persistentDataService.SaveWorkshopSceneDownloadedStatus(record.ID, 1);

        Report("Downloaded");
        UpdatePreview().Unawaited();
    }

    /// <summary>
    /// The state is left alone, so the card still offers the download.
    /// </summary>
    private void RejectReward()
    {
        Report("DownloadFailed");
        UIService.OpenWindow<UIFailedToLoadAdsWindow>().Unawaited();
    }

    private void Report(string action) => AnalyticsService.SendWorkshopWindowItemButtonPressed(action, ItemType, Entity.Name);
}
