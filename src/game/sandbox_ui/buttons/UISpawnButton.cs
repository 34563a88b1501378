/*
 * Mirrors the spawner tool's catch state in the button's highlight. Construct looks the tool up
 * once and has to run before the button is enabled, because WhenEnabled subscribes to it.
 */
namespace _Tarnwick._0._CodeBase.UI.Core;

using CodeBase.Gameplay.GameplayControllers;
using CodeBase.Gameplay.Sandbox;

/// <summary>Lights up while a spawn would go to the character or vehicle under the marker, and not to the ground.</summary>
public sealed class UISpawnButton : UIHighlightedButton
{
    private SandboxSpawnerTool _sandboxSpawnerTool = null!;

    public void Construct(SandboxGameplayController sandbox) => _sandboxSpawnerTool = sandbox.GetSandboxToolByType<SandboxSpawnerTool>()!;

    protected override void WhenEnabled()
    {
        _sandboxSpawnerTool.HumanoidCatchStateChanged += CatchStateChanged;
        _sandboxSpawnerTool.VehicleCatchStateChanged += CatchStateChanged;
        // Changes made while the button was disabled were not heard, so the state is read afresh.
        Refresh();
        base.WhenEnabled();
    }

    protected override void WhenDisabled()
    {
        _sandboxSpawnerTool.HumanoidCatchStateChanged -= CatchStateChanged;
        _sandboxSpawnerTool.VehicleCatchStateChanged -= CatchStateChanged;
        base.WhenDisabled();
    }

    /// <summary>
    /// The flag covers only the kind that changed, so it is ignored and both are read again: losing
    /// a humanoid keeps the light on while a vehicle is still caught.
    /// </summary>
    private void CatchStateChanged(bool canSpawn) => Refresh();

    private void Refresh() => SetHighlighted(_sandboxSpawnerTool.CanSpawnToHumanoid || _sandboxSpawnerTool.CanSpawnToVehicle);
}
