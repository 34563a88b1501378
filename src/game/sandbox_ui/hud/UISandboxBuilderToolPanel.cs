/*
 * Ties the builder tool's active time to the panel's visibility. Show activates building, opens
 * the subtool panel and the grid, and hides the additional-panels button; Hide reverses each of
 * these. In between, the tool's two selection events lead to ShowSubtool, which redraws the
 * buttons. Construct must run first, as both methods use the tool.
 */
namespace CodeBase.UI;

using CodeBase.Gameplay.GameplayControllers;
using CodeBase.Gameplay.Sandbox;

/// <summary>Keeps the builder tool on while it is shown, and mirrors whether that builds or deletes.</summary>
public sealed class UISandboxBuilderToolPanel : UIPanel
{
    [Authored] internal UIPanel _entitiesGrid = null!;
    [Authored] internal UIPanel _builderSubtoolSelectPanel = null!;

    /// <summary>Out of the way while the player builds.</summary>
    [Authored] internal UIPanel _additionalPanelsButton = null!;
    [Authored] internal UIButton _buildButton = null!;
    [Authored] internal UIButton _destroyButton = null!;
    [Authored] internal UIHighlightedButton _buildButtonMode = null!;
    [Authored] internal UIHighlightedButton _destroyButtonMode = null!;

    private SandboxBuilderTool _sandboxBuilderTool = null!;

    public void Construct(SandboxGameplayController sandbox) => _sandboxBuilderTool = sandbox.GetSandboxToolByType<SandboxBuilderTool>()!;

    public override void Show()
    {
        _builderSubtoolSelectPanel.Show();
        _sandboxBuilderTool.ActivateBuilding();
        _entitiesGrid.Show();
        _additionalPanelsButton.Hide();

        Unsubscribe();
        _sandboxBuilderTool.OnBuilderToolSelected += ActivateBuildButton;
        _sandboxBuilderTool.OnDestroyToolSelected += ActivateDestroyButton;
        // On a first Show the handlers are attached only after ActivateBuilding, so an event
        // raised in there goes unheard. The build look is therefore set directly.
        ActivateBuildButton();
        base.Show();
    }

    /// <summary>
    /// Without an earlier Show this still deactivates building and shows the additional-panels
    /// button.
    /// </summary>
    public override void Hide()
    {
        _builderSubtoolSelectPanel.Hide();
        _sandboxBuilderTool.DeactivateBuilding();
        _entitiesGrid.Hide();
        _additionalPanelsButton.Show();
        Unsubscribe();
        base.Hide();
    }

    public void ActivateBuildButton() => ShowSubtool(builds: true);

    public void ActivateDestroyButton() => ShowSubtool(builds: false);

    /// <summary>
    /// Sets both pairs together so they cannot disagree: with builds false, only the destroy button
    /// is active and only its mode button is lit.
    /// </summary>
    private void ShowSubtool(bool builds)
    {
        _buildButton.SetActive(builds);
        _destroyButton.SetActive(!builds);
        _buildButtonMode.SetHighlighted(builds);
        _destroyButtonMode.SetHighlighted(!builds);
    }

    private void Unsubscribe()
    {
        _sandboxBuilderTool.OnBuilderToolSelected -= ActivateBuildButton;
        _sandboxBuilderTool.OnDestroyToolSelected -= ActivateDestroyButton;
    }
}
