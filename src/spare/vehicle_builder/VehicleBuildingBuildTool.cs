namespace CodeBase.Gameplay.Crafts;

/// <summary>One of the modes of the build tool.</summary>
public interface IVehicleBuildingBuildTool : IActivatiable;

/// <summary>A tool that has several modes, of which one is on at a time. It is on no template.</summary>
public sealed class VehicleBuildingBuildTool : VehicleBuildingTool
{
    [Authored] internal List<IVehicleBuildingBuildTool> _tools = [];

    public override void Activate()
    {
        SelectFirstTool();
        base.Activate();
    }

    public override void Deactivate()
    {
        _tools.ForEach(tool => tool.Deactivate());
        base.Deactivate();
    }

    public void ActivateToolByType(Type type)
    {
        foreach (IVehicleBuildingBuildTool tool in _tools)
        {
            if (tool.GetType() == type)
                tool.Activate();
            else
                tool.Deactivate();
        }
    }

    public T? GetToolByType<T>()
        where T : class, IVehicleBuildingBuildTool => _tools.OfType<T>().FirstOrDefault();

    protected override void ListenToInput()
    {
        OnPress(Input.VehicleBuilding.SelectBuildTool, SelectFirstTool);
        OnPress(Input.VehicleBuilding.SelectDestroyBuildTool, () => ActivateToolByType(typeof(VehicleBuildingDeleteTool)));
    }

    private void SelectFirstTool()
    {
        if (_tools is [var first, ..])
            ActivateToolByType(first.GetType());
    }
}
