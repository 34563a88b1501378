/*
 * Takes one mod into play by choosing a route from its tags. Play and PlayMapAfterPause both run
 * inside Guarded, which logs an exception and shows the player a message, so a failed route does
 * not throw to the caller. A map is first sought among the workshop scenes by id or name; if none
 * fits, its save file is read from the mod's folder. Services are resolved when the object is
 * constructed, so a scene container must exist by then.
 */
namespace CodeBase.UI;

using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Windows;
using Tarnwick.Providers.Mods;

/// <summary>
/// The way from an installed mod into the game. It belongs to no card, since the browser goes with the scene that it leaves.
/// </summary>
/// <param name="owner">Who is named in the log.</param>
public sealed partial class ModPlayRoad(Mod mod, string owner)
{
    private const float MapPauseSeconds = 0.5f;

    /// <summary>
    /// Order decides the route, because Play takes the first of these that the mod carries: a mod
    /// tagged both Map and Craft is played as a map.
    /// </summary>
    private static readonly string[] PlayableTags = [ModTags.Map, ModTags.Stickman, ModTags.Craft, ModTags.Monsters, ModTags.Monster];

    /// <summary>Those of the scene in which the road began.</summary>
    private readonly UIService _uiService = Resolve<UIService>();
    private readonly StaticDataService _staticData = Resolve<StaticDataService>();
    private readonly GameScenesService _scenes = Resolve<GameScenesService>();
    private readonly FileManagementService _files = Resolve<FileManagementService>();

    private bool CanBePlayed => mod.File.State == ModFileState.Installed;

    public static bool IsPlayable(Mod mod) => PlayableTags.Any(mod.Tags.Contains);

    /// <summary>
    /// Drops whitespace and case, so "My Map" and "mymap" both become MYMAP; null becomes an empty
    /// string.
    /// </summary>
    public static string NormalizeModName(string? name) =>
        string.Concat((name ?? "").Where(letter => !char.IsWhiteSpace(letter))).ToUpperInvariant();

    /// <summary>The map that carries the mod's id, or else the only one that has its name.</summary>
    public static WorkshopMapEntity? FindWorkshopSceneEntity(IEnumerable<WorkshopMapEntity> maps, long modId, string modName)
    {
        List<WorkshopMapEntity> candidates = [.. maps.Where(map => map.IsFromModIo)];
        // An id match wins outright. By name, exactly one candidate must match: with two maps of
        // the same name the list pattern fails and the result is null.
        return candidates.Find(map => map.ModId == $"{modId}")
            ?? (candidates.FindAll(map => NormalizeModName(map.Name) == NormalizeModName(modName)) is [var only] ? only : null);
    }

    public Task Play() => Guarded(() => Array.Find(PlayableTags, mod.Tags.Contains) switch
    {
        ModTags.Map => PlayMapMod(),
        ModTags.Stickman => PlayStickmanMod(),
        ModTags.Craft => PlayCraftMod(),
        ModTags.Monsters or ModTags.Monster => PlayMonsterMod(),
        _ => Task.CompletedTask,
    });

    /// <summary>Shows the loading window for a moment first.</summary>
    public Task PlayMapAfterPause() => Guarded(async () =>
    {
        await _uiService.OpenWindow<UILoadingWindow>();
        await Wait.RealSeconds(MapPauseSeconds);
        _uiService.CloseWindow<UILoadingWindow>();
        // The mod's state may change during the pause, so it is read only now; unless the mod is
        // installed, nothing starts and no message appears.
        if (CanBePlayed)
            await PlayMapMod();
    });

    private static T Resolve<T>() where T : class => SceneDirector.SceneContainer.Resolve<T>();

    private static void TellPlayer() =>
        Resolve<UIFactory>().CreateMessageWindow("This mod is damaged or incomplete, and cannot be played.").Unawaited();

    private static async Task Guarded(Func<Task> road)
    {
        try
        {
            await road();
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            TellPlayer();
        }
    }

    private async Task PlayMapMod()
    {
        if (FindWorkshopSceneEntity(_staticData.GetAllWorkshopScenesData(), mod.Id, mod.Name) is not { } map)
        {
            await PlaySavedMap();
        }
        else if (_files.IsLocationHaveSaves(map.ID))
        {
            // Where saves exist, the load window opens for this map and no scene is loaded from
            // here.
            await _uiService.OpenWindow<UILoadLocationWindow>(map.ID);
        }
        else
        {
            await _uiService.OpenWindow<UILoadingWindow>(map.ID);
            _scenes.LoadSceneByID(map.ID);
        }
    }

    private async Task PlaySavedMap()
    {
        string folder = ModioUtility.GetPath(mod);
        if (_files.GetLocationSaveFileFromFolder(new DirectoryInfo(folder)) is not { } file)
        {
            await GiveUp($"No save file found in mod directory: {folder}");
            return;
        }

        LocationSaveData save = file.GetLocationSaveData();
        await _uiService.OpenWindow<UILoadingWindow>();
        _scenes.LoadSceneByTag(SceneTag.MapEditorPlaymode, save: save);
    }

    private Task GiveUp(string reason)
    {
        Log.Error($"[{owner}] {reason}");
        TellPlayer();
        return Task.CompletedTask;
    }
}
