namespace Game.Older;

/// <summary>The older game's loading screen. The player cannot dismiss it.</summary>
public sealed class UILoadingWindow : UIWindow
{
    protected override void CloseWindowButtonClicked(UIButton uiButton) { }
}
