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
        SceneObject craft = await CreateCraft(vehicleCraftSaveFile.GetSaveData(), position, rotation);
        if (craft.GetInChildren<Chair>() is { } chair)
            return chair;

        craft.DestroyNow();
        throw new InvalidDataException($"The craft \"{vehicleCraftSaveFile.Name}\" has no driver's seat.");
    }

    /// <summary>Builds a craft, with or without a seat, and gives its root.</summary>
    /// <exception cref="InvalidDataException">The record is damaged.</exception>
    public async Task<SceneObject> CreateCraft(VehicleCraftSaveData data, Vector3 position, Quaternion rotation)
    {
        _vehicleBuildingDataSaver = _vehicleBuildingDataSaver.IfAlive()
            ?? Scene.Find<VehicleBuildingDataSaver>()
            ?? _diContainer.AddTo<VehicleBuildingDataSaver>(new SceneObject(nameof(VehicleBuildingDataSaver)));

        SceneObject craft = await AssembleInStillWorld(_vehicleBuildingDataSaver, data);
        craft.GetAllInChildren<InteractableObject>().ForEach(part => part.IsUnsavable = true);
        foreach (Collider trigger in craft.GetAllInChildren<Collider>().Where(collider => collider.IsTrigger))
            trigger.IsEnabled &= trigger.Body?.Get<Chair>() is not null;

        craft.Transform.SetPose(position, rotation);
        CraftLaunch.Release(craft, craft.GetInChildren<Chair>());
        return craft;
    }

    private static async Task<SceneObject> AssembleInStillWorld(VehicleBuildingDataSaver saver, VehicleCraftSaveData data)
    {
        Clock.Hold();
        try
        {
            return (await saver.Load(data))!;
        }
        finally
        {
            Clock.Release();
        }
    }
}
