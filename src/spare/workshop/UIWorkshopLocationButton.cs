/*
 * Fills a map's card with its rating and keeps it locked until the map counts as downloaded.
 * Construct sets the first state from the map, and the download button starts a routine that
 * unlocks the card and saves that status.
 */
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Engine.Injection;
using Tarnwick.Engine.UI;

/// <summary>The card of a custom map, which cannot be pressed until it has been downloaded. It is on no template.</summary>
public sealed class UIWorkshopLocationButton : UILocationButton
{
    private const float DownloadSeconds = 2f;

    [Authored] internal List<Image> _stars = [];
    [Authored] internal SceneObject _loadingBlocker = null!;
    [Authored] internal UIHighlightedButton _downloadButton = null!;
    [Authored] internal Sprite? _shallowStar;
    [Authored] internal Sprite? _fullStar;

    [NotInjected]
    public override void Construct(SceneEntity sceneEntity)
    {
        base.Construct(sceneEntity);
        // An entity of any other kind throws here.
        var map = (CustomSceneEntity)sceneEntity;
        // A rating of 3 fills stars 0, 1 and 2 and leaves the rest shallow.
        foreach ((int index, Image star) in _stars.Index())
            star.Sprite = index < map.Rating ? _fullStar : _shallowStar;

        SetDownloaded(map.Downloaded);
    }

    protected override void WhenCreated() => _downloadButton.ButtonClicked += _ => StartRoutine(FakeDownload());

    private IEnumerator<Wait> FakeDownload()
    {
        // Only time passes here, by the real clock. The status is saved last, so a routine that is
        // stopped during the wait saves nothing.
        _loadingBlocker.SetActive(true);
        yield return Wait.RealSeconds(DownloadSeconds);
        _loadingBlocker.SetActive(false);
        SetDownloaded(true);
        PersistentDataService.SaveWorkshopSceneDownloadedStatus(SceneID, 1);
    }

    private void SetDownloaded(bool isDownloaded)
    {
        _downloadButton.SetActive(!isDownloaded);
        IsIgnoringButtonClicks = !isDownloaded;
    }
}
