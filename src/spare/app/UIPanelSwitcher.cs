/// <summary>A list of panels of which one is shown. It is on no template.</summary>
public sealed class UIPanelSwitcher : Component
{
    [Authored] internal List<UIPanel> _panels = [];

    internal void SwitchActivePanel(UIPanel pressedPanel)
    {
        foreach (UIPanel panel in _panels)
        {
            if (panel == pressedPanel)
                panel.Show();
            else
                panel.Hide();
        }
    }
}
