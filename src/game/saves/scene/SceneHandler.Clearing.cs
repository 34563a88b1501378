namespace CodeBase.Infrastructure.Services;

using CodeBase.Gameplay.Sandbox;
using CodeBase.Infrastructure.Systems.Player;
using Core.Systems.InteractableSystem;

public sealed partial class SceneHandler
{
    /// <summary>Destroys what the player has spawned. The player, what they carry and the location's own things stay.</summary>
    public void ClearLocation()
    {
        HashSet<IInteractable?> spared = [.. FindLocationsOwn(), _sandbox?.LastBindedInteractable, ControlledObject()];
        ILookup<InteractableObject?, InteractableObject> children = Scene.FindAll<InteractableObject>()
            .Where(entity => entity.SceneObject.Tag != LoadedFromSaveTag)
            .ToLookup(entity => entity.Transform.Parent?.GetInParents<InteractableObject>());

        // Chosen first, as removing one entity makes others let go of what they hold.
        List<InteractableObject> doomed = [.. children[null].Where(root => !spared.Contains(root) && !IsInUse(root))];
        doomed.ForEach(root => DestroyInteractableRecursively(root, children));
    }

    private static bool IsInUse(InteractableObject entity) =>
        entity is Humanoid { IsDriving: true } or Cloth { IsEquipped: true } or IGrabbable { IsGrabbed: true } || IsPlayer(entity);

    private static bool IsPlayer(InteractableObject entity) => entity.SceneObject.Tag == PlayerManager.PlayerTag;

    private static void DestroyInteractableRecursively(InteractableObject entity, ILookup<InteractableObject?, InteractableObject> children)
    {
        EntityRemoval.Disentangle(entity);
        foreach (InteractableObject child in children[entity].Where(child => child.IsAlive() && !IsPlayer(child)))
            DestroyInteractableRecursively(child, children);

        entity.DestroySelf(0f);
    }
}
