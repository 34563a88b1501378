/// <summary>Passes a change of the toolbox's panel on to whatever the template wired.</summary>
public sealed class UISandboxWidgetReactor : Component
{
    [Authored] internal Callback _toolPanelChanged = new();

    public void OnToolboxPanelChanged(UISandboxWidget.ToolboxPanel panel) => _toolPanelChanged.Invoke();
}
