namespace CodeBase.Infrastructure.Services;

using CodeBase.Gameplay.Entities._Base;
using CodeBase.Gameplay.Entities.Building;
using CodeBase.Gameplay.Helpers;
using CodeBase.Gameplay.Sandbox;
using CodeBase.Infrastructure.Systems.Player;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Physics;

public sealed partial class SceneHandler
{
    /// <summary>Destroys what has been spawned. The player, what they carry or sit in and the location's own things stay.</summary>
    public void ClearLocation()
    {
        PlayerPresence? player = Scene.Find<PlayerManager>()?.Presence;
        HashSet<IInteractable> spared = FindLocationsOwn();
        ILookup<InteractableObject?, InteractableObject> children = Scene.FindAll<InteractableObject>()
            .Where(entity => entity.SceneObject.Tag != LoadedFromSaveTag)
            .ToLookup(CarrierOf);

        // Chosen first, as removing one entity makes others let go of what they hold.
        List<InteractableObject> doomed =
            [.. children[null].Where(root => !spared.Contains(root) && !IsInUse(root) && player?.Includes(root) != true)];
        doomed.ForEach(root => DestroyInteractableRecursively(root, children));
        _gameScenesService.UnsavedWork.NoteChange();
        _autosave.StartAfresh();
    }

    /// <summary>
    /// The location's own things are back whenever it is entered, even where the player has put others. They give way to a part whose
    /// middle is inside them, as that of a thing which only lies on them never is.
    /// </summary>
    private static void MakeWay(InteractableObject restored, List<InteractableObject> own)
    {
        List<Collider> inTheWay =
        [
            .. restored.GetAllInChildren<Collider>().Where(part => !part.IsTrigger)
                .SelectMany(part => Overlap.With(part, triggers: Triggers.Ignore)),
        ];
        own.FindAll(thing => thing.IsAlive() && inTheWay.Exists(solid => solid.Transform.IsWithin(thing.Transform)))
            .ForEach(EntityRemoval.Remove);
    }

    /// <summary>The map's own pieces carry nothing: what hangs under one, as a spawner's output does, is cleared by itself.</summary>
    private static InteractableObject? CarrierOf(InteractableObject entity) =>
        entity.Transform.Parent?.GetInParents<InteractableObject>() is { SceneObject.Tag: not LoadedFromSaveTag } carrier ? carrier : null;

    private static bool IsInUse(InteractableObject entity) =>
        entity is Humanoid { IsDriving: true } or Cloth { IsEquipped: true } or IGrabbable { IsGrabbed: true };

    private static void DestroyInteractableRecursively(InteractableObject entity, ILookup<InteractableObject?, InteractableObject> children)
    {
        EntityRemoval.Disentangle(entity);
        foreach (InteractableObject child in children[entity].Where(child => child.IsAlive() && !PlayerPresence.IsOwnBody(child)))
            DestroyInteractableRecursively(child, children);

        // What has broken off it lies about on its own.
        foreach (Body piece in (entity as IDemolishionable)?.Fragments ?? [])
            piece.IfAlive()?.SceneObject.Destroy();

        entity.DestroySelf(0f);
    }
}
