namespace CodeBase.UI.Windows;

/// <summary>The HUD of a controller. Only the player manager closes it.</summary>
public abstract class UIControllerWindow : UIWindow
{
    protected sealed override void CloseWindowButtonClicked(UIButton uiButton)
    {
    }
}
