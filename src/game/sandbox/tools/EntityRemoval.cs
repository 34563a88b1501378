namespace CodeBase.Gameplay.Sandbox;

using Core.Systems.InteractableSystem;

/// <summary>Takes entities out of the world without leaving others attached to what is gone.</summary>
public static class EntityRemoval
{
    public static void Remove(InteractableObject entity)
    {
        Disentangle(entity);
        entity.DestroySelf(0f);
    }

    /// <summary>Ends every hold between the entity and others.</summary>
    public static void Disentangle(InteractableObject entity)
    {
        if (entity is Humanoid humanoid)
            EndHolds(humanoid);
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
