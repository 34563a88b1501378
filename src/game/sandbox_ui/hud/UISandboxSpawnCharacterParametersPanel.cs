/*
 * Binds a toggle to the spawner tool's SpawnWithAI. Show copies the tool's value to the button,
 * and a click copies the button's state back, so the setting lives in the tool and outlasts hiding
 * the panel. Construct must run before Show.
 */
namespace CodeBase.UI;

using CodeBase.Gameplay.GameplayControllers;
using CodeBase.Gameplay.Sandbox;

/// <summary>Whether new characters think for themselves.</summary>
public sealed class UISandboxSpawnCharacterParametersPanel : UIPanel
{
    [Authored] internal UIToggleButton _activateAIButton = null!;

    private SandboxSpawnerTool _sandboxSpawnerTool = null!;

    public void Construct(SandboxGameplayController sandbox) => _sandboxSpawnerTool = sandbox.GetSandboxToolByType<SandboxSpawnerTool>()!;

    public override void Show()
    {
        // Removing the handler first keeps a repeated Show from attaching it twice.
        _activateAIButton.ButtonClicked -= ActivateAIButtonOnButtonClicked;
        _activateAIButton.ButtonClicked += ActivateAIButtonOnButtonClicked;
        _activateAIButton.SetToggleState(_sandboxSpawnerTool.SpawnWithAI);
        base.Show();
    }

    public override void Hide()
    {
        _activateAIButton.ButtonClicked -= ActivateAIButtonOnButtonClicked;
        base.Hide();
    }

    private void ActivateAIButtonOnButtonClicked(UIButton button) => _sandboxSpawnerTool.SpawnWithAI = _activateAIButton.IsOn;
}
