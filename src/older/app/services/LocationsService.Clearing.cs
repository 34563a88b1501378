using CodeBase.Infrastructure.Services;
using Game.InteractiveSystem;
using Tarnwick.Toolkit.Impacts;

public sealed partial class LocationsService
{
    /// <summary>Removes the ropes, the crafts, the decals and the older entities that the player has no hold on.</summary>
    public void ClearLocation()
    {
        IPlayer? player = Scene.Find<IPlayer>();
        Scene.FindAll<Rope>().ForEach(rope => rope.SceneObject.Destroy());
        foreach (Transform craft in Scene.FindAllTagged(SceneHandler.CraftPartTag).Select(part => part.Transform.Root).Distinct())
            craft.SceneObject.Destroy();

        foreach (InteractableObject entity in Scene.FindAll<InteractableObject>())
        {
            if (!entity.IsAlive() || entity.HasInteractive<IIndestructible>())
                continue;

            // This hands a seated player back to their body, so that the chair is no longer theirs to keep.
            if (entity.GetInteractive<IChair>() is { } chair)
            {
                chair.OutDriver(chair.CurentDriver);
                Log.Info("Chair out");
            }

            if (!ReferenceEquals(entity, player?.BindedInteractable) && !IsSpared(entity))
                Remove(entity);
        }

        EffectPool.ClearDecals();
    }

    private static bool IsSpared(InteractableObject entity) =>
        entity.GetInteractive<IMindController>() is { IsOccupied: true }
        || entity.GetInteractive<Game.InteractiveSystem.IGrabbable>() is { IsGrabbed: true };

    private static void Remove(InteractableObject entity)
    {
        if (entity.GetInteractive<IGrabber>() is { CurentGrabbable: { } held } grabber)
        {
            grabber.Ungrab();
            DestroyOwnerOf(held);
        }

        // A seated driver goes with the vehicle, or stays with one that is spared.
        if (entity.GetInteractive<IDriver>() is { CurrentVehicle: not null })
            return;

        if (entity.GetInteractive<IVehicle>() is { CurrentDriver: { } driver } vehicle)
        {
            vehicle.OutDriver(driver);
            DestroyOwnerOf(driver);
        }

        entity.Destroy();
    }

    private static void DestroyOwnerOf(object capability) => (capability as IInteractive<IInteractable>)?.Interactable.Destroy();
}
