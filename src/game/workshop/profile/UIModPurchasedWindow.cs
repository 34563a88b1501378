using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.UI;
using Tarnwick.Providers.Mods;
using Tarnwick.Providers.Mods.UI;

/// <summary>Shows the mod that the player has just been given, which is its parameter.</summary>
public sealed class UIModPurchasedWindow : UIWindow
{
    [Authored] internal Label _modName = null!;
    [Authored] internal Image _modImage = null!;

    private UIService _uiService = null!;

    public void Construct(UIService uiService) => _uiService = uiService;

    /// <summary>Does not wait for the logo, so that a silent service cannot leave a window that does not close.</summary>
    public override Task Open(params object?[] parameters)
    {
        if (parameters is [Mod mod, ..])
            Show(mod).Unawaited();

        return base.Open(parameters);
    }

    protected override void CloseWindowButtonClicked(UIButton uiButton) => _uiService.CloseWindow<UIModPurchasedWindow>();

    private async Task Show(Mod mod)
    {
        _modName.Text = mod.Name;
        _modImage.ShowLogo(await ModioUtility.GetOrLoadTexture(mod));
    }
}
