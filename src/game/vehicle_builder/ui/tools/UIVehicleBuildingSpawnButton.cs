namespace CodeBase.UI.Crafts;

using CodeBase.Gameplay.Crafts;

/// <summary>The spawn button, which lights up while the selection would go to the person in view.</summary>
public sealed class UIVehicleBuildingSpawnButton : UIHighlightedButton
{
    private VehicleBuildingSpawnTool _spawnTool = null!;

    public void Construct(VehicleBuildingGameplayController controller) =>
        _spawnTool = controller.GetToolByType<VehicleBuildingSpawnTool>()!;

    protected override void WhenEnabled()
    {
        _spawnTool.HumanoidCatchStateChanged += SetHighlighted;
        SetHighlighted(_spawnTool.CanSpawnToHumanoid);
        base.WhenEnabled();
    }

    protected override void WhenDisabled()
    {
        _spawnTool.HumanoidCatchStateChanged -= SetHighlighted;
        base.WhenDisabled();
    }
}
