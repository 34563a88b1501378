namespace Tarnwick.Scenarios;

using CodeBase.Gameplay.Entities.Building;
using CodeBase.Gameplay.Sandbox;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Physics;
using static SandboxMoves;

/// <summary>Reads the catalogue, so that whatever is added to the game is put through its whole life here.</summary>
public sealed class WholeCatalogueScenario
{
    private const int Columns = 16;
    private const float Spacing = 14f;

    private static readonly ResourceTag[] Shelves =
    [
        ResourceTag.Creature, ResourceTag.Human, ResourceTag.Animal, ResourceTag.Monster, ResourceTag.Stickman, ResourceTag.Vehicle,
        ResourceTag.VehicleCraft, ResourceTag.Weapon, ResourceTag.Cloth, ResourceTag.Prop, ResourceTag.BuildingPart,
        ResourceTag.StaticProp, ResourceTag.Trap,
    ];

    [Scenario("sandbox-whole-catalogue")]
    public void EveryEntryIsSpawnedRunSavedLoadedAndDeletedWithoutATrace()
    {
        using var game = PlayedGame.StartIn();
        List<ResourceEntity> catalogue =
            [.. Shelves.SelectMany(game.Service<StaticDataService>().GetEntitiesByTag).Where(entry => !entry.Excluded).Distinct()];
        game.Overview(Spot);
        List<string> bareWorld = PhysicalThings();

        // Their minds are off, and they stand apart, so that nobody is shot or run over before being counted.
        foreach ((int index, ResourceEntity entry) in catalogue.Index())
        {
            Vector3 place = new((index % Columns - Columns / 2) * Spacing, 0f, -70f - index / Columns * Spacing);
            game.Choose(entry, place).SpawnWithAI = false;
            game.PressAndSpawn();
            Assert.True(entry is ShippedSaveEntity || PlayedGame.EntitiesOf(entry.ID).Count > 0, $"{entry.Name} did not appear.");
        }

        game.FlyTo(new Vector3(-100f, 12f, -50f), new Vector3(-80f, 0f, -75f));
        game.Run(3f);
        game.Picture("spawned");
        Assert.All(Scene.FindAll<InteractableObject>(), entity => Assert.True(
            entity.Root.Position is { AllFinite: true, Y: > -1f }, $"{entity} has left the world: {entity.Root.Position}."));

        Assert.True(game.Service<SceneHandler>().MakeSave("Everything").IsSaved);
        List<string?> saved = [.. game.ReadSave("Everything").InteractableObjectsSaveDatas.Select(record => record.ResourceID)];
        Assert.Empty(catalogue.Where(entry => IsSaveable(entry) && !saved.Contains(entry.ID)).Select(entry => entry.Name));

        game.LoadSave("Everything");
        Assert.Equal(1, game.CountLines($"{saved.Count}/{saved.Count} spawned."));
        game.Overview(Spot);

        // Half go one by one, as under the delete key, and the rest are cleared.
        foreach (InteractableObject entity in Scene.FindAll<InteractableObject>().Where(IsSpawned).Where((_, index) => index % 2 == 0))
            EntityRemoval.Remove(entity);

        game.Run(0.5f);
        game.Service<SceneHandler>().ClearLocation();
        game.Run(1f);
        game.Service<SceneHandler>().ClearLocation();
        game.RunUntil(() => PhysicalThings().Count <= bareWorld.Count, seconds: 30f);
        Assert.Equal(bareWorld, PhysicalThings());

        bool IsSpawned(InteractableObject entity) => entity.Transform.Parent is null && entity != game.Sandbox.LastBindedInteractable;
    }

    /// <summary>Clothes and crafts are never saved, and a building part that cannot stand alone is not saved once it has fallen.</summary>
    private static bool IsSaveable(ResourceEntity entry) => entry is not (ClothEntity or ShippedSaveEntity)
        && PlayedGame.EntitiesOf(entry.ID).Exists(entity => entity is not BuildingPart { IsDynamic: true });

    /// <summary>The roots under which anything can still be touched or is an entity, seen or not.</summary>
    private static List<string> PhysicalThings() =>
    [
        .. Scene.Roots
            .Where(root => root.GetInChildren<Collider>() is not null || root.GetInChildren<InteractableObject>(true) is not null)
            .Select(root => root.Name)
            .Order(),
    ];
}
