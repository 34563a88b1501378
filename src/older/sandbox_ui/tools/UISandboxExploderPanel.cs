/// <summary>The page of the exploder, with a panel about the charge that unfolds on request.</summary>
public sealed class UISandboxExploderPanel : UISandboxToolPage<ExploderTool>
{
    [Authored] internal UIButton _explodeButton = null!;
    [Authored] internal UIButton _parametersButton = null!;
    [Authored] internal UIButton _hidePanelButton = null!;
    [Authored] internal SceneObject _panel = null!;

    public void ActivateParametersPanel() => _panel.SetActive(true);

    public void DeactivateParametersPanel() => _panel.SetActive(false);

    protected override void WhenShown()
    {
        OnClick(_explodeButton, Tool.Explode);
        OnClick(_parametersButton, ActivateParametersPanel);
        OnClick(_hidePanelButton, DeactivateParametersPanel);
        UndoWhenHidden(DeactivateParametersPanel);
    }
}
