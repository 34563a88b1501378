namespace CodeBase.Infrastructure.Services;

using CodeBase.Gameplay.Entities.Building;
using CodeBase.Gameplay.Helpers;
using CodeBase.Gameplay.Sandbox;
using CodeBase.Infrastructure.Systems.Player;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Physics;

public sealed partial class SceneHandler
{
    /// <summary>How many metres apart two pieces of a building still stand for the same one.</summary>
    private const float SamePlace = 0.5f;

    /// <summary>Clears the location at the press of one key, which may be a slip. A map being played has no saves.</summary>
    public void ClearForPlayer()
    {
        if (!IsRestoring && _gameScenesService.ActiveScene is { SceneTag: not (SceneTag.MapEditor or SceneTag.MapEditorPlaymode) } scene)
            Attempt("cleared location", () => Autosave.SetAside(Describe(scene)));

        ClearLocation();
    }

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
    }

    /// <summary>
    /// The location's loose things are back whenever it is entered. One that the player had put something else in the place of would
    /// break that, or shove it away.
    /// </summary>
    private static void ClearFurnitureFrom(InteractableObject restored)
    {
        var furniture = Scene.FindAll<GameplayEntitySpawner>()
            .SelectMany(spawner => spawner.SpawnedEntities).OfType<InteractableObject>().Where(own => own.IsAlive()).ToList();
        if (furniture.Count == 0)
            return;

        IEnumerable<Collider> solids = restored.SceneObject.GetAllInChildren<Collider>().Where(solid => !solid.IsTrigger);
        HashSet<Collider> stuckIn = [.. solids.SelectMany(solid => Overlap.With(solid, triggers: Triggers.Ignore))];
        furniture.FindAll(IsInTheWay).ForEach(EntityRemoval.Remove);

        // Walls run into each other at every corner, and do no harm there.
        bool IsInTheWay(InteractableObject own) => own is BuildingPart && restored is BuildingPart
            ? Vector3.Distance(own.Root.Position, restored.Root.Position) < SamePlace
            : stuckIn.Any(solid => solid.Transform.IsWithin(own.Transform));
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

        entity.DestroySelf(0f);
    }
}
