namespace CodeBase.Gameplay.MapEditor;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.UI;

/// <summary>Stands for a stickman, which a save knows by the id of its entry.</summary>
public sealed class MapEditorStickmanSpawner : MapEditorSpawner
{
    private StickmanSave _stickmanSave = null!;

    public void InitSpawner(StickmanSave stickmanSave, Sprite? icon)
    {
        _stickmanSave = stickmanSave;
        InitSpawner(stickmanSave.Entry.Id, icon);
    }

    protected override IResource? Resolve(string entityID) =>
        _stickmanSave = KnownStickmen().FirstOrDefault(save => save.Entry.Id == entityID)!;

    protected override async Task<InteractableObject?> Create(Transform spawnPoint) =>
        await EntityFactory.CreateStickman(_stickmanSave, spawnPoint.Position, spawnPoint.Rotation);

    /// <summary>All that the catalogue offers, the player's own first.</summary>
    private static IEnumerable<StickmanSave> KnownStickmen() => StickmanDatabase.LoadSavesFromLocalDirectory()
        .Concat(StickmanDatabase.LoadUnlockedSavesFromStaticData(all: true))
        .Concat(StickmanDatabase.LoadSavesFromModioLocalDirectory().SelectMany(mod => mod.Saves));
}
