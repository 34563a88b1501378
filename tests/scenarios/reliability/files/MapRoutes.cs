/*
 * Feeds spoilt maps to the map editor and to the main menu's list of maps. PutSpoiltMap writes a
 * map, its picture and the craft it names, with one of the three spoilt, and Load opens the map in
 * the editor. The archive variant replaces the writing with an import, and the played variant
 * replaces Load with a start from the menu. Feed gives false when the player was told of a problem
 * in place of getting the map.
 */
namespace Tarnwick.Scenarios.Reliability;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Data.Maps;
using Tarnwick.Engine.Input;
using Tarnwick.Scenarios.MapEditor;

/// <summary>A map, opened in the editor and now and then played there.</summary>
internal class MapRoute : FileRoute
{
    /// <summary>
    /// Each read draws two shapes afresh, so two reads differ and both move the random sequence on.
    /// Read it once for each file.
    /// </summary>
    protected string SoundText => FlatJson.Write(SoundFiles.Map(Mutator.Any(MapShapes.All), Mutator.Any(MapShapes.All)));

    protected override void Prepare() => Game.EnterEditor();

    protected override bool Feed()
    {
        PutSpoiltMap();
        Game.Press(Key.F3);
        return Load();
    }

    /// <summary>Spoils the map, its picture, or the craft that one of its spawners names.</summary>
    protected void PutSpoiltMap()
    {
        string folder = Path.Combine(Files.MAP_EDITOR_SAVES_FOLDER_ROOT_PATH, MapScenes.Editor.ID, SoundFiles.Name);
        // Six of the eight entries are "map", so the map is spoilt three times in four, and the
        // picture and the craft one time in eight each.
        string spoilt = Mutator.Any(["map", "map", "map", "map", "map", "map", "picture", "craft"]);
        string craft = SoundFiles.Craft(Mutator);
        Put(Path.Combine(folder, SoundFiles.SaveName), spoilt == "map" ? Mutator.Json(SoundText) : SoundFiles.Utf8(SoundText));
        Put(Path.Combine(folder, SoundFiles.PreviewName), spoilt == "picture" ? Mutator.Picture(SoundFiles.Png) : SoundFiles.Png);
        Put(CraftRoute.PathOf(Files, SoundFiles.CraftName), spoilt == "craft" ? Mutator.Json(craft) : SoundFiles.Utf8(craft));
    }

    protected bool Load()
    {
        Game.Click(SoundFiles.Name.ToUpperInvariant());
        Game.RunUntil(() => !Game.Service<SceneHandler>().IsRestoring);
        if (WasTold())
        {
            Game.Press(Key.Escape);
            return false;
        }

        if (Mutator.OneIn(4))
        {
            Game.Press(Key.F5);
            Game.WaitFor("Stop");
            Simulate();
            // The answer is dropped: a message during play does not turn an opened map into a
            // refused one.
            WasTold();
            Game.Press(Key.F5);
            Game.RunUntil(() => !Game.Editor.IsInPlaymode);
            Game.RunFrames(3);
        }

        return true;
    }
}

/// <summary>A map in an archive, imported in the editor and opened.</summary>
internal sealed class MapArchiveRoute : MapRoute
{
    protected override bool Feed()
    {
        // With no maps left over, the count after the import tells its outcome: none if it was
        // refused, one if it was taken.
        Game.SavedMaps.ForEach(map => map.Clear());
        Game.Press(Key.F3);
        Game.Click("Import");
        Pick("Sample.zip", Mutator.Archive((SoundFiles.SaveName, SoundFiles.Utf8(SoundText)), (SoundFiles.PreviewName, SoundFiles.Png)));
        bool wasRefused = WasTold();
        Assert.Equal(wasRefused ? 0 : 1, Game.SavedMaps.Count);
        if (Game.SavedMaps is [{ SaveName: SoundFiles.Name }])
            return Load();

        Game.Press(Key.Escape);
        return !wasRefused;
    }
}

/// <summary>A map, played from the main menu.</summary>
internal sealed class PlayedMapRoute : MapRoute
{
    public override int FilesPerRound => 15;

    /// <summary>
    /// Stays empty so that the editor is not entered. Feed starts from the main menu and goes back
    /// there at its end, ready for the next file.
    /// </summary>
    protected override void Prepare()
    {
    }

    protected override bool Feed()
    {
        PutSpoiltMap();
        Game.Click("PLAY");
        Game.Click("My maps");
        Game.Click(SoundFiles.Name.ToUpperInvariant());
        bool wasRefused = WasTold();
        if (!wasRefused)
        {
            Game.RunUntil(() => Game.ActiveScene == MapScenes.Playmode);
            Game.WaitUntilPlayable();
            Simulate();
        }

        Enter(SceneTag.MainMenu);
        return !wasRefused;
    }
}
