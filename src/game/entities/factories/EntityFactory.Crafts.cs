namespace CodeBase.Infrastructure.Factories;

using CodeBase.Gameplay.Crafts;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Physics;

public sealed partial class EntityFactory
{
    private VehicleBuildingDataSaver? _vehicleBuildingDataSaver;

    /// <summary>Builds a saved craft, ready to drive, and answers with its seat. One that cannot be built leaves nothing behind.</summary>
    /// <exception cref="InvalidDataException">The file is damaged, or the craft has no seat.</exception>
    public async Task<Chair> CreateVehicleCraft(VehicleCraftSaveFile vehicleCraftSaveFile, Vector3 position, Quaternion rotation)
    {
        VehicleCraftSaveData data = vehicleCraftSaveFile.GetSaveData();
        _vehicleBuildingDataSaver = _vehicleBuildingDataSaver.IfAlive()
            ?? Scene.Find<VehicleBuildingDataSaver>()
            ?? _diContainer.AddTo<VehicleBuildingDataSaver>(new SceneObject(nameof(VehicleBuildingDataSaver)));

        // The parts stay kinematic until the whole craft stands, so the rest of the world has no need to wait for it.
        SceneObject craft = (await _vehicleBuildingDataSaver.Load(data))!;
        if (craft.GetInChildren<Chair>() is not { } chair)
        {
            craft.DestroyNow();
            throw new InvalidDataException($"The craft \"{vehicleCraftSaveFile.Name}\" has no driver's seat.");
        }

        craft.GetAllInChildren<InteractableObject>().ForEach(part => part.IsUnsavable = true);
        foreach (Collider trigger in craft.GetAllInChildren<Collider>().Where(collider => collider.IsTrigger))
            trigger.IsEnabled &= trigger.Body?.Get<Chair>() is not null;

        craft.Transform.SetPose(position, rotation);
        CraftLaunch.Release(craft, chair);
        return chair;
    }
}
