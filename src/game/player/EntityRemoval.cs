namespace CodeBase.Gameplay.Sandbox;

using CodeBase.Gameplay.Entities._Base;
using CodeBase.Infrastructure.Systems.Player;
using Core.Systems.InteractableSystem;

/// <summary>Takes entities out of the world without leaving others attached to what is gone.</summary>
public static class EntityRemoval
{
    public static void Remove(InteractableObject entity)
    {
        Disentangle(entity);
        entity.DestroySelf(0f);
    }

    /// <summary>Ends every hold between the entity and others. A vehicle takes its driver with it, unless that is the player.</summary>
    public static void Disentangle(InteractableObject entity)
    {
        if (entity is Humanoid humanoid)
            EndHolds(humanoid);
        else if (entity is Vehicle { DriverData.Humanoid: { } driver } vehicle)
            RemoveDriver(vehicle, driver);
    }

    private static void RemoveDriver(Vehicle vehicle, Humanoid driver)
    {
        vehicle.OutDriver();
        if (driver.IsAlive() && !PlayerPresence.IsOwnBody(driver))
            driver.DestroySelf(0f);
    }

    private static void EndHolds(Humanoid humanoid)
    {
        if (humanoid is { IsGrabbed: true, GrabOwner: Humanoid holder })
            holder.Ungrab(true);

        if (humanoid.GrabbedHumanoid is { } held)
        {
            humanoid.Ungrab(true);
            held.LoseBalance(true);
        }
    }
}
