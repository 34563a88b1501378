using Tarnwick.Engine.UI;
using Tarnwick.Providers;

/// <summary>Shows the game's version, with a "d" after that of a development build.</summary>
public sealed class UIMainMenuVersionPanel : UIPanel
{
    [Authored] internal Label _versionLabel = null!;

    private ApplicationService _applicationService = null!;

    public void Construct(ApplicationService applicationService) => _applicationService = applicationService;

    public override void Show()
    {
        string suffix = OutsideServices.Current.Device.IsDevelopmentBuild ? "d" : "";
        _versionLabel.Text = $"v. {_applicationService.ApplicationVersion.ToUpperInvariant()}{suffix}";
        base.Show();
    }
}
