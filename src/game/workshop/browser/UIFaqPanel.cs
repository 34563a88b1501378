/*
 * Builds the help menu once, when the panel is created, from the pages found under the page
 * parent. Pressing a page's button hides the main panel and shows the page, and hiding the page
 * shows the main panel again. The support button opens an address from the preferences and is
 * shown only if one is stored.
 */
using Tarnwick.Engine.UI;
using Tarnwick.Providers;

/// <summary>The workshop's help: a button for each page that lies under it, named after that page's object.</summary>
public sealed class UIFaqPanel : UIPanel
{
    /// <summary>The preference that holds the address of the support page.</summary>
    public const string SupportAddressKey = "ID_WORKSHOP_SUPPORT_ADDRESS";

    [Authored] internal UIButton _pageButtonTemplate = null!;
    [Authored] internal Transform _pageButtonParentTransform = null!;
    [Authored] internal Transform _pageParentTransform = null!;
    [Authored] internal UIButton _contactSupportButton = null!;
    [Authored] internal SceneObject _mainPanel = null!;

    public override void Show()
    {
        base.Show();
        // Checked at each showing, so an address stored later brings the button up the next time.
        _contactSupportButton.SetActive(Preferences.Has(SupportAddressKey));
    }

    protected override void WhenCreated()
    {
        CreatePageButtons();
        _contactSupportButton.ButtonClicked += ContactSupportButtonOnButtonClicked;
    }

    private static void ContactSupportButtonOnButtonClicked(UIButton button)
    {
        Log.Info("Open contact support page.");
        OutsideServices.Current.Links.Open(Preferences.GetString(SupportAddressKey));
    }

    private void CreatePageButtons()
    {
        // Pages that are hidden at this moment must get a button too, hence the inactive ones are
        // included.
        foreach ((int index, UIFaqPagePanel page) in _pageParentTransform.GetAllInChildren<UIFaqPagePanel>(includeInactive: true).Index())
        {
            UIButton button = SceneDirector.SceneContainer.Instantiate(_pageButtonTemplate, _pageButtonParentTransform);
            button.GetInChildren<Label>(true)?.Text = page.SceneObject.Name;
            button.ButtonClicked += _ => OnPageButtonClicked(page);
            button.SetActive(true);
            // The index starts at 0, so the first page gets 1.
            page.Id = index + 1;
            page.Hided += _ => _mainPanel.SetActive(true);
        }
    }

    private void OnPageButtonClicked(UIFaqPagePanel page)
    {
        _mainPanel.SetActive(false);
        page.Show();
    }
}
