/*
 * Mirrors the spawner tool's SpawnWithDriver in a toggle button: Show copies the tool's value to
 * the button, and each click copies the button's value back. Construct has to come before Show,
 * which reads the tool.
 */
namespace CodeBase.UI;

using CodeBase.Gameplay.GameplayControllers;
using CodeBase.Gameplay.Sandbox;

/// <summary>Whether new vehicles come with a driver.</summary>
public sealed class UISandboxSpawnVehicleParametersPanel : UIPanel
{
    [Authored] internal UIToggleButton _spawnWithDriverButton = null!;

    private SandboxSpawnerTool _sandboxSpawnerTool = null!;

    public void Construct(SandboxGameplayController sandbox) => _sandboxSpawnerTool = sandbox.GetSandboxToolByType<SandboxSpawnerTool>()!;

    public override void Show()
    {
        // Removing the handler before adding it leaves one subscription even if Show runs twice
        // without a Hide.
        _spawnWithDriverButton.ButtonClicked -= SpawnWithDriverButtonOnButtonClicked;
        _spawnWithDriverButton.ButtonClicked += SpawnWithDriverButtonOnButtonClicked;
        _spawnWithDriverButton.SetToggleState(_sandboxSpawnerTool.SpawnWithDriver);
        base.Show();
    }

    public override void Hide()
    {
        _spawnWithDriverButton.ButtonClicked -= SpawnWithDriverButtonOnButtonClicked;
        base.Hide();
    }

    private void SpawnWithDriverButtonOnButtonClicked(UIButton button) => _sandboxSpawnerTool.SpawnWithDriver = _spawnWithDriverButton.IsOn;
}
