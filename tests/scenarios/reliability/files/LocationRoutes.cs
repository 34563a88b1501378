/*
 * Feeds spoilt location saves to the running game by way of its load window. Feed spoils either
 * the save or its picture, writes both to the Plane location's folder, and Load then opens the
 * window, picks the entry and runs the save. The archive variant sends the same pair through the
 * import picker and ends in the same Load. Feed gives false when the game turned the file down.
 */
namespace Tarnwick.Scenarios.Reliability;

using CodeBase.Infrastructure.Services;
using CodeBase.UI.Windows;

/// <summary>A location's save or its picture, listed in the load window and loaded.</summary>
internal class LocationRoute : FileRoute
{
    protected string Folder => Path.Combine(Files.LOCATIONS_SAVES_FOLDER_ROOT_PATH, SoundFiles.Plane(Game).ID, SoundFiles.Name);

    protected string SoundText => FlatJson.Write(SoundFiles.Location(Game));

    protected override void Prepare() => EnterPlane();

    protected override bool Feed()
    {
        bool spoilsPicture = Mutator.OneIn(8);
        Put(Path.Combine(Folder, SoundFiles.SaveName), spoilsPicture ? SoundFiles.Utf8(SoundText) : Mutator.Json(SoundText));
        Put(Path.Combine(Folder, SoundFiles.PreviewName), spoilsPicture ? Mutator.Picture(SoundFiles.Png) : SoundFiles.Png);
        return Load();
    }

    protected bool Load()
    {
        string locationId = SoundFiles.Plane(Game).ID;
        UIService windows = Game.Service<UIService>();
        Game.Finish(windows.OpenWindow<UILoadLocationWindow>(locationId));
        Game.Click(SoundFiles.Name);
        LocationSaveData? save = Game.Sees("This save cannot be loaded") ? null
            : Files.GetLocationSaveFiles(locationId).Single(file => file.SaveName == SoundFiles.Name).GetLocationSaveData();
        // A save that names another scene than the active one must go through the button, which
        // changes scenes; the short way below restores into the scene that is already there. One
        // in twenty of the others takes the long way too.
        if (save is not null && (save.LocationResourceID != Game.ActiveScene!.ID || Mutator.OneIn(20)))
            return LoadWithItsScene();

        windows.CloseWindow(typeof(UILoadLocationWindow));
        if (save is null)
            return false;

        // What the loader does once the scene is there. Changing scenes for every file would take ten times as long.
        Game.Finish(Game.Service<SceneHandler>().LoadSave(save));
        Simulate();
        Game.Service<SceneHandler>().ClearLocation();
        return true;
    }

    private bool LoadWithItsScene()
    {
        // Counted before the click, so that the line of an earlier load does not end the wait.
        int loads = Game.CountLines("LoadSave finished");
        Game.Click("Load");
        Game.RunUntil(() => Game.CountLines("LoadSave finished") > loads, seconds: 30f);
        Simulate();
        EnterPlane();
        return true;
    }
}

/// <summary>A location's save in an archive, imported and loaded.</summary>
internal sealed class LocationArchiveRoute : LocationRoute
{
    protected override bool Feed()
    {
        Files.DeleteAllSaveFiles();
        Task<SaveImport<LocationSaveFile>> import = Files.ImportLocationSaveFileByPicker();
        Pick("Sample.zip", Mutator.Archive((SoundFiles.SaveName, SoundFiles.Utf8(SoundText)), (SoundFiles.PreviewName, SoundFiles.Png)));
        if (Game.Finish(import).Save is not { } save)
        {
            Assert.InRange(Game.Finish(import).Problem!.Length, 10, 400);
            return false;
        }

        // A spoilt archive may come in under another name or folder, where Load would not find it.
        // Such an import counts as taken, but is not loaded.
        return save.SaveName != SoundFiles.Name || save.Directory.FullName != Path.GetFullPath(Folder) || Load();
    }
}
