namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.UI;

/// <summary>A loading window whose caption is its first parameter. Opening it again changes the caption.</summary>
public sealed class UILoadingWithParamsWindow : UIWindow
{
    [Authored] internal Label _loadingText = null!;

    private UIService _uiService = null!;

    public void Construct(UIService uiService) => _uiService = uiService;

    public override Task Open(params object?[] parameters)
    {
        _loadingText.Text = parameters is [string caption, ..] ? caption : "LOADING";
        return base.Open(parameters);
    }

    protected override void CloseWindowButtonClicked(UIButton uiButton) => _uiService.CloseWindow<UILoadingWithParamsWindow>();
}
