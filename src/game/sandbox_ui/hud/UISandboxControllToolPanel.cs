namespace CodeBase.UI;

using CodeBase.Gameplay.GameplayControllers;
using CodeBase.Gameplay.Sandbox;

/// <summary>Keeps the control tool on while it is shown. Taking control is the tool's own input.</summary>
public sealed class UISandboxControllToolPanel : UIPanel
{
    [Authored] internal UIButton _controllButton = null!;

    private SandboxControllTool _controllTool = null!;

    public void Construct(SandboxGameplayController sandbox) => _controllTool = sandbox.GetSandboxToolByType<SandboxControllTool>()!;

    public override void Show()
    {
        _controllButton.SetActive(true);
        _controllTool.Activate();
        base.Show();
    }

    public override void Hide()
    {
        _controllButton.SetActive(false);
        _controllTool.Deactivate();
        base.Hide();
    }
}
