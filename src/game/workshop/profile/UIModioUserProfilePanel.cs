using _Tarnwick._0._CodeBase.UI.Workshop.NewWorkshop;
using CodeBase.Infrastructure.Services;
using CodeBase.UI.Windows;
using Tarnwick.Engine.UI;

/// <summary>The player's own page of the browser. While it is shown, it borrows the browser's grid of cards.</summary>
public sealed class UIModioUserProfilePanel : UIPanel
{
    [Authored] internal UIButton? _closeButton;
    [Authored] internal Toggle _activatedToggleOnEnabled = null!;
    [Authored] internal Toggle _activatedToggleOnDisabled = null!;
    [Authored] internal UiRect _gridViewCombinedTransform = null!;
    [Authored] internal UiRect _defaultGridViewParent = null!;
    [Authored] internal UiRect _activeGridViewParent = null!;
    [Authored] internal SceneObject _tabs = null!;
    [Authored] internal Toggle _pendingTabToggle = null!;
    [Authored] internal UIButton _uploadButton = null!;
    [Authored] internal UIButton _createButton = null!;

    /// <summary>The page whose place this one takes.</summary>
    [Authored] internal SceneObject _mainPage = null!;

    private UIService _uiService = null!;

    public SceneObject Tabs => _tabs;

    /// <summary>The tab under which a fresh upload is found.</summary>
    public Toggle PendingTabToggle => _pendingTabToggle;

    /// <summary>Makes a tab announce itself, even if it is on already.</summary>
    public static void SelectAnew(Toggle tab)
    {
        tab.IsOn = false;
        tab.IsOn = true;
    }

    public void Construct(UIService uiService) => _uiService = uiService;

    public override void Show()
    {
        if (IsShowed)
            return;

        _mainPage.SetActive(false);
        base.Show();
        MoveGridTo(_activeGridViewParent);
        SelectAnew(_activatedToggleOnEnabled);
    }

    public override void Hide()
    {
        if (!IsShowed)
            return;

        base.Hide();
        _mainPage.SetActive(true);
        MoveGridTo(_defaultGridViewParent);
        SelectAnew(_activatedToggleOnDisabled);
    }

    protected override void WhenCreated()
    {
        _closeButton?.ButtonClicked += _ => Hide();
        _uploadButton.ButtonClicked += _ => OpenUpload();
        _createButton.ButtonClicked += _ => _uiService.OpenWindow<UIEditorSelectorWindow>().Unawaited();
    }

    /// <summary>Back to the upload that waits beneath the browser, if there is one, and else to the choice of what to share.</summary>
    private void OpenUpload()
    {
        if (_uiService.GetWindow<UIUploadModWindow>() is null)
            _uiService.OpenWindow<UIModioUploadWindow>().Unawaited();
        else
            _uiService.CloseWindow<UIModioBrowserWindow>();
    }

    private void MoveGridTo(UiRect parent)
    {
        UiRect grid = _gridViewCombinedTransform;
        grid.Transform.SetParent(parent.Transform, false);
        (grid.AnchorMin, grid.AnchorMax, grid.Offset, grid.SizeOffset) = (Vector2.Zero, Vector2.One, Vector2.Zero, Vector2.Zero);
    }
}
