/*
 * Shows the form for naming a mod and switches between four panels: main, success, failure and
 * sign-in. WhenCreated wires the buttons and text filters, and Open must supply the ModData before
 * the upload button is used, because the upload reads it. The button starts UploadMod, which sets
 * _createdMod and LastUploadSucceeded and picks the panel to show. The sign-in panel's log-in
 * button starts LogIn, which tries the upload again once authenticated.
 */
namespace _Tarnwick._0._CodeBase.UI.Workshop.NewWorkshop;

using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.UI;
using Tarnwick.Providers.Mods;
using Tarnwick.Providers.Mods.UI;

/// <summary>Names and publishes a mod. It is opened with a <see cref="ModData"/> and, if the caller has one, a loading panel.</summary>
public sealed partial class UIUploadModWindow : UIWindow
{
    [Authored] internal Image _modLogo = null!;
    [Authored] internal TextField _modNameInputField = null!;
    [Authored] internal TextField _modDescriptionInputField = null!;
    [Authored] internal UIButton _uploadButton = null!;
    [Authored] internal UIButton _successCloseButton = null!;
    [Authored] internal UIButton _successOpenDashboardButton = null!;
    [Authored] internal UIButton _failCloseButton = null!;
    [Authored] internal UIButton _authBackButton = null!;
    [Authored] internal UIButton _authCloseButton = null!;
    [Authored] internal UIButton _authLogInButton = null!;
    [Authored] internal UiGroup _canvasGroup = null!;
    [Authored] internal SceneObject _mainPanel = null!;
    [Authored] internal SceneObject _successPanel = null!;
    [Authored] internal SceneObject _failPanel = null!;
    [Authored] internal SceneObject _authPanel = null!;
    [Authored] internal TextField _failPanelMessageInputField = null!;

    private UIService _uiService = null!;
    private AnalyticsService _analyticsService = null!;
    private ModIOService _modIOService = null!;
    private ModData _modData = null!;
    private UIPanel? _loadingPanel;
    /// <summary>
    /// Set by Publish, and null after a failed or timed-out publish. OpenDashboard needs it
    /// non-null, which holds when it is started from the success panel, since Publish shows that
    /// panel only with a mod.
    /// </summary>
    private Mod? _createdMod;

    /// <summary>Raised at each attempt, just before the mod is built. What a handler throws is shown as the reason for failing.</summary>
    public event Action<ModDataModifierEventArgs>? PreBuildModDataModifier;

    public bool LastUploadSucceeded { get; private set; }

    public void Construct(UIService uiService, AnalyticsService analyticsService, ModIOService modIOService) =>
        (_uiService, _analyticsService, _modIOService) = (uiService, analyticsService, modIOService);

    public override Task Open(params object?[] parameters)
    {
        // Cleared first, so that a window opened again does not carry the result of its last
        // upload.
        LastUploadSucceeded = false;
        ShowOnly(_mainPanel);
        // The first parameter is required: an empty list or another type throws here. The second
        // is optional, and if it is missing or not a UIPanel the field becomes null.
        _modData = (ModData)parameters[0]!;
        _loadingPanel = parameters.ElementAtOrDefault(1) as UIPanel;
        _modLogo.ShowLogo(_modData.Logo);
        _modNameInputField.Text = TextUtility.FilterModName(_modData.Name) ?? "";
        _modDescriptionInputField.Text = TextUtility.FilterModDescription(_modData.Description) ?? "";
        return base.Open(parameters);
    }

    protected override void WhenCreated()
    {
        _uploadButton.ButtonClicked += _ => UploadMod().Unawaited();
        _successCloseButton.ButtonClicked += CloseWindowButtonClicked;
        _successOpenDashboardButton.ButtonClicked += _ => OpenDashboard().Unawaited();
        _failCloseButton.ButtonClicked += CloseWindowButtonClicked;
        _authBackButton.ButtonClicked += _ => ShowOnly(_mainPanel);
        _authCloseButton.ButtonClicked += _ => ShowOnly(_mainPanel);
        _authLogInButton.ButtonClicked += _ => LogIn().Unawaited();
        // This handler runs inside the field's own ValueChanged, so the filtered text goes back
        // through SetQuietly; a write that raised the event again would re-enter the handler.
        _modNameInputField.ValueChanged += text => _modNameInputField.SetQuietly(TextUtility.FilterModName(text)!);
        _modDescriptionInputField.ValueChanged += text => _modDescriptionInputField.SetQuietly(TextUtility.FilterModDescription(text)!);
    }

    protected override void CloseWindowButtonClicked(UIButton uiButton) => _uiService.CloseWindow<UIUploadModWindow>();

    private void ShowOnly(SceneObject shown)
    {
        // The panel to show has to be one of these four; any other object would leave all of them
        // hidden.
        foreach (SceneObject panel in (SceneObject[])[_mainPanel, _successPanel, _failPanel, _authPanel])
            panel.SetActive(panel == shown);
    }

    /// <summary>While the window works it is unseen and cannot be used, and the caller's loading panel stands in for it.</summary>
    private void SetWorking(bool isWorking)
    {
        _loadingPanel.IfAlive()?.SetShown(isWorking);
        _canvasGroup.Opacity = isWorking ? 0f : 1f;
        _canvasGroup.IsInteractable = !isWorking;
    }
}
