/*
 * Activate fills the two items from the first voting banner and starts listening to the button,
 * and Deactivate stops listening. A press first tells the listeners of BannerClicked, then opens
 * the voting window.
 */
using Game.Older;
using Tarnwick.Engine.UI;

/// <summary>The picture and the name of one candidate on the banner.</summary>
public sealed class UIVotingBannerItem
{
    public Image Image = null!;
    public Label Name = null!;

    public void Show(ResourceEntity candidate) => (Image.Sprite, Name.Text) = (candidate.UIIcon, candidate.ResourceName);
}

/// <summary>Shows the two candidates on the main menu, and opens the vote.</summary>
public sealed class UIVotingBanner : Component, IActivatiable
{
    [Authored] internal UIButton _bannerButton = null!;
    [Authored] internal UIVotingBannerItem firstItemButton = new();
    [Authored] internal UIVotingBannerItem secondItemButton = new();

    private IUIService _uiService = null!;
    private IStaticDataService _staticDataService = null!;

    public event Action? BannerClicked;

    public bool IsActive { get; private set; }

    public void Construct(IUIService uiService, IStaticDataService staticDataService) =>
        (_uiService, _staticDataService) = (uiService, staticDataService);

    public void Activate()
    {
        // A second call would bind the handler twice, and one press would then open two windows.
        if (IsActive)
            return;

        IsActive = true;
        _bannerButton.ButtonClicked += OnButtonClicked;
        // Only the first banner counts; without one, the items keep what their template shows, and
        // the button still opens the vote.
        if (_staticDataService.GetAllVotingBanners() is [var banner, ..])
        {
            firstItemButton.Show(banner.FirstEntity);
            secondItemButton.Show(banner.SecondEntity);
        }
    }

    public void Deactivate()
    {
        IsActive = false;
        // Needs no check of IsActive, as removing a handler that was not added does nothing.
        _bannerButton.ButtonClicked -= OnButtonClicked;
    }

    private void OnButtonClicked(UIButton button)
    {
        BannerClicked?.Invoke();
        _uiService.OpenWindow<UIVotingWindow>().Unawaited();
    }
}
