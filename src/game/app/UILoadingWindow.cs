namespace CodeBase.UI.Windows;

/// <summary>Covers the screen while a scene loads. The player cannot dismiss it.</summary>
public sealed class UILoadingWindow : UIWindow
{
    protected override void CloseWindowButtonClicked(UIButton uiButton) { }
}
