/*
 * Checks that a map survives being saved, loaded, autosaved, shared and imported, and that no
 * other map is harmed on the way. The scenarios work through the editor's windows and then look at
 * the scene, at the save files, or at both. Several damage something on purpose, such as a save's
 * text, a folder or a registered window, and expect the open map to stay. Describe turns the scene
 * into text, so that the state before a save can be compared with the state after a load.
 */
namespace Tarnwick.Scenarios.MapEditor;

using System.IO.Compression;
using _Tarnwick._0._CodeBase.UI.Workshop.NewWorkshop;
using CodeBase.Gameplay.MapEditor;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Maps;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.UI;
using static EditorMoves;

public sealed class SavingScenarios
{
    [Scenario("map-editor-saving")]
    public void APaintedMapComesBackAsItWasSaved()
    {
        using PlayedGame game = StartEditor();
        // Nothing has been picked yet, so these sliders shape what the editor has chosen on entry.
        game.Slide("Width", 3f);
        game.Slide("Height", 2f);
        PrimitiveInteractable wall = game.PlaceAt<PrimitiveInteractable>(new Vector3(-2f, 0f, 5f));
        game.Pick("Shapes", MapShapes.Stair);
        game.Slide("Depth", 3f);
        PrimitiveInteractable stair = game.PlaceAt<PrimitiveInteractable>(new Vector3(3f, 0f, 5f));

        game.Press(Key.V);
        game.Click("Planks");
        game.AimDownAt(stair.Bounds.Center);
        // Pressed directly rather than through Place, which would wait for a new object, while
        // painting only changes one that is there.
        game.Press(Key.F);
        game.Click("Brick");
        game.Click("One side");
        game.Aim(new Vector3(0f, 3f, -3f), wall.Bounds.Center);
        game.Press(Key.F);
        Assert.All(stair.MaterialsResourcesID.Values, id => Assert.Equal(MapMaterials.Planks.ID, id));
        // After One side is chosen, the brick must be on the side with key 3 and on no other.
        Assert.Equal(3, Assert.Single(wall.MaterialsResourcesID, side => side.Value == MapMaterials.Brick.ID).Key);
        game.Picture("painting");

        game.Press(Key.G);
        game.Click("Grass");
        game.Press(Key.B);
        game.Click("Sunset");
        game.Picture("sky");
        // Taken before saving, so it describes the built map and not one that has been through a
        // file.
        string built = Describe(game);

        game.SaveAs("Yard");
        // Clears the scene and its sky, so that a later match can come only from the save.
        game.Press(Key.F8);
        game.Click("Clear");
        game.RunFrames(2);
        Assert.Empty(Shapes);
        Assert.Equal("Day", Atmosphere.Current.Sky.AssetName);

        game.SaveAs("Yard");
        game.WaitFor("Replace that map?");
        // The first Escape turns the question down and the second closes the save window. Agreeing
        // would put the empty map over the one that is loaded below.
        game.Press(Key.Escape);
        game.Press(Key.Escape);
        game.Press(Key.F3);
        game.Click("More");
        game.Picture("maps");
        game.Press(Key.Escape);
        game.Load("Yard");
        Assert.Equal(built, Describe(game));

        game.EnterEditor();
        Assert.Equal(built, Describe(game));
    }

    /// <summary>
    /// A map is saved empty as Hut and then, with one shape, as hut. The names count as the same,
    /// so the number of shapes in the file tells whether it has been replaced.
    /// </summary>
    [Fact]
    public void ANameIsCheckedAndAMapIsReplacedOrDeletedOnlyAfterAsking()
    {
        using PlayedGame game = StartEditor();
        // A blank name, one that leads out of the folder and the name kept for autosaves must each
        // leave the window open, with nothing saved.
        foreach (string name in (string[])[" ", "../up", "AUTOSAVE"])
        {
            game.SaveAs(name);
            Assert.True(game.Sees("Save map"));
            game.Click("Cancel");
        }

        Assert.Empty(game.SavedMaps);
        game.SaveAs("Hut");
        game.Place<PrimitiveInteractable>();
        game.SaveAs("hut");
        // The question is open but not answered, so the file still holds no shape.
        Assert.Empty(game.SavedMaps[0].GetLocationSaveData().PrimitivesSaveData);
        game.Press(Key.Escape);
        // Escape has refused the replacement. The first Enter now sends the name again, and the
        // second agrees.
        game.Press(Key.Enter);
        game.Press(Key.Enter);
        Assert.Single(Assert.Single(game.SavedMaps).GetLocationSaveData().PrimitivesSaveData);

        game.Press(Key.F3);
        game.Click("More");
        game.Click("Delete");
        // The first click on Delete only asks, so the map must still be there.
        Assert.Single(game.SavedMaps);
        game.Click("Delete map");
        Assert.Empty(game.SavedMaps);
        game.WaitFor("No maps here yet");
    }

    [Fact]
    public void AChangedMapIsGivenUpOnlyWhenThePlayerAgreesAndAnyOtherAtOnce()
    {
        using PlayedGame game = StartEditor();
        game.PlaceAt<PrimitiveInteractable>(Vector3.Zero);
        game.SaveAs("Fort");
        game.PlaceAt<PrimitiveInteractable>(Vector3.Left * 4f);
        game.SaveAs("Hut");
        // Nothing has changed since Hut was saved, so Fort opens without a question, with its one
        // shape against the two of Hut.
        game.Load("Fort");
        Assert.Single(Shapes);

        // Saved again, it goes over itself and not over the map that was saved last.
        game.PlaceAt<PrimitiveInteractable>(Vector3.Right * 4f);
        game.PlaceAt<PrimitiveInteractable>(Vector3.Right * 8f);
        // No name is typed, so the window's own suggestion is used. Fort now has three shapes, and
        // the two found in Hut next show that it was not written over.
        game.Press(Key.F2);
        game.Click("Save map");
        game.Click("Replace");
        game.Load("Hut");
        Assert.Equal(2, Shapes.Count);

        // The new floor makes Hut a changed map, which is why loading Fort now asks. Load comes
        // back with that question open.
        game.Press(Key.G);
        game.Click("Grass");
        game.Load("Fort");
        game.Click("No");
        game.Press(Key.Escape);

        // Even when left from play, it comes back from the autosave, and is still in no other save.
        game.StartPlaying();
        game.Press(Key.Escape);
        game.Click("Main menu");
        ComeBack();
        // The two shapes are those of Hut, and the grass, which was never saved by hand, shows
        // that the autosave was used.
        Assert.Equal((2, "Grass"), (Shapes.Count, game.Editor.Floor.Material!.AssetName));

        game.Load("Fort");
        game.Click("Yes");
        // Load had stopped waiting at the question, so the restore begun by Yes needs a wait of
        // its own. Three shapes mean Fort.
        game.RunUntil(() => Shapes.Count == 3);
        game.Press(Key.Escape);
        game.Click("Main menu");
        ComeBack();
        Assert.Equal(2, game.SavedMaps.Count);
        game.Load("Hut");
        Assert.Equal(2, Shapes.Count);

        void ComeBack()
        {
            // The click on the menu only starts the change of scene, so the main menu must be
            // reached before the editor is entered again.
            game.RunUntil(() => game.ActiveScene is { SceneTag: SceneTag.MainMenu });
            game.EnterEditor();
        }
    }

    [Fact]
    public void TheOpenMapIsAutosavedAgainAndAgainUnlessTheDiskRefuses()
    {
        using PlayedGame game = StartEditor();
        for (int shapes = 1; shapes <= 2; shapes++)
        {
            game.PlaceAt<PrimitiveInteractable>(Vector3.Right * 4f * shapes);
            // Long enough for an autosave to be written. The second round shows that it is written
            // again after a further change.
            game.Run(31f);
            Assert.Equal(shapes, Autosave().GetLocationSaveData().PrimitivesSaveData.Count);
        }

        // Left again before it is restored, it stays as it was.
        game.Enter(MapScenes.Editor);
        game.EnterEditor();
        Assert.Equal(2, Shapes.Count);

        // It has no name yet, and stays when another map is opened and changed.
        game.Enter(MapScenes.Editor, PlayedGame.MapOf("Fort"));
        game.Run(1f);
        game.PlaceAt<PrimitiveInteractable>(Vector3.Left * 4f);
        game.Run(31f);
        // The map called Fort comes first with its one shape, and the unnamed map keeps its own
        // autosave with two.
        Assert.Equal([1, 2], Saves().ConvertAll(map => map.GetLocationSaveData().PrimitivesSaveData.Count));

        game.PlaceAt<PrimitiveInteractable>(Vector3.Left * 8f);
        DirectoryInfo folder = Autosave().Directory;
        folder.Delete(recursive: true);
        // A file now stands where the folder was, so the folder cannot be made again and the next
        // autosave fails.
        File.Create(folder.FullName).Dispose();
        game.StartPlaying();
        game.Press(Key.Escape);
        game.Click("Main menu");
        // With the autosave refused, leaving would lose the last shape, so the game asks. No must
        // keep the player in the running play.
        game.Click("No");
        Assert.True(game.Editor.IsInPlaymode);

        List<LocationSaveFile> Saves() => game.Service<FileManagementService>().GetAllMapEditorSaveFiles();

        // Relies on the list starting with the autosave of the map that is open.
        LocationSaveFile Autosave() => Saves()[0];
    }

    [Fact]
    public void ADamagedMapLeavesTheOpenOneAndAHostileOneLoadsAsFarAsItIsSound()
    {
        using PlayedGame game = StartEditor();
        PrimitiveInteractable mine = game.Place<PrimitiveInteractable>();
        game.SaveAs("Mine");
        // One text breaks off in the middle and the other is sound JSON without any content. Each
        // is written over a valid save, so the map is still listed and fails only on loading.
        foreach ((string name, string text) in new[] { ("Torn", "{\"SaveName\":"), ("Blank", "{}") })
        {
            AtomicFile.WriteText(game.Keep(PlayedGame.MapOf(name)).SaveFile.FullName, text);
            game.Load(name);
            game.Click("OK");
            game.Press(Key.Escape);
            // The same object must live on, which shows that the open map was not cleared before
            // the new one had been read.
            Assert.True(mine.IsAlive());
        }

        // Starts from a sound box and applies the given change, so each entry is wrong only in
        // what its lambda sets.
        PrimitiveSaveData Spoilt(Action<PrimitiveSaveData> spoil)
        {
            PrimitiveSaveData shape = PlayedGame.ShapeOf(MapShapes.Box, Vector3.Zero);
            spoil(shape);
            return shape;
        }

        // Of these seven shapes two are kept: the box whose rotation, offset and materials are
        // bad, and the stair. A wrong type, broken parameters, the id of a sky, and a position
        // that is no number or far too distant each cost the shape itself.
        LocationSaveData hostile = PlayedGame.MapOf("Hostile",
            Spoilt(shape => shape.ParamsType = "Box"),
            Spoilt(shape => shape.ParamsJson = "[1,"),
            Spoilt(shape => shape.ResourceID = MapSkies.Day.ID),
            Spoilt(shape => shape.Position.X = float.NaN),
            Spoilt(shape => shape.Position.Y = 1e15f),
            Spoilt(
                shape => (shape.Rotation, shape.RotationOffset.X, shape.Materials) = (default, float.NaN, ["nothing", MapShapes.Box.ID])),
            PlayedGame.ShapeOf(
                MapShapes.Stair, Vector3.One, new StairParams { StepCount = 1e6f, Width = float.NaN, Height = -4f, Depth = 1e30f }));
        // One id is unknown and the other belongs to a wall material instead of a sky, so floor
        // and sky fall back to Grid and Day.
        hostile.MapEditorSaveData = new MapEditorSaveData { FloorMaterial = "gone", SkyboxMaterial = MapMaterials.Brick.ID };
        // None of these names something that a prop spawner can make; the last is the id of the
        // spawner itself. No spawner may come of them.
        foreach (string id in (string[])["gone", "", MapSpawners.Prop.ID])
            hostile.InteractableObjectsSaveDatas.Add(new() { ResourceID = MapSpawners.Prop.ID, AdditionalData = id });

        game.Keep(hostile);
        game.ExpectError("Unknown primitive type: Box");
        game.Load("Hostile");
        game.Run(0.2f);

        Assert.Equal(2, Shapes.Count);
        Assert.All(Shapes[0].MaterialsResourcesID.Values, id => Assert.Equal(MapMaterials.Basic.ID, id));
        // The stair is kept with its measures brought into range: the width that is no number
        // becomes 1, the height -4 becomes 0.1, the depth 1e30 becomes 10, and a million steps
        // become 20.
        Assert.Equal("""{"Width":1,"Height":0.1,"Depth":10,"StepCount":20}""", FlatJson.Write(Shapes[1].PrimitiveParams!));
        Assert.Empty(Scene.FindAll<MapEditorSpawner>());
        Assert.Equal(("Grid", "Day"), (game.Editor.Floor.Material!.AssetName, Atmosphere.Current.Sky.AssetName));

        // Ten shapes more than a map may hold; the load stops at 200 instead of failing.
        game.Keep(PlayedGame.MapOf("Heap", [.. Enumerable.Repeat(PlayedGame.ShapeOf(MapShapes.Box, Vector3.Zero), 210)]));
        game.Load("Heap");
        Assert.Equal(200, Shapes.Count);
    }

    [Scenario("map-editor-upload")]
    public void AnUploadNeverTouchesAnotherMap()
    {
        using PlayedGame game = StartEditor();
        game.SignInToWorkshop();
        game.SaveAs("Fort");
        // Placed after saving, so the open map has one shape and the saved Fort has none. The
        // counts at the end tell the two apart.
        game.Place<PrimitiveInteractable>();

        game.Press(Key.F6);
        game.WaitFor("Publish");
        game.Picture("upload");
        // Opening the window and closing it again must leave no map behind.
        game.Press(Key.Escape);
        Assert.Equal(["Fort"], game.SavedMaps.Select(map => map.SaveName));

        game.Press(Key.F6);
        // A name that leads out of the folder must fail the upload and again leave just the one
        // save.
        game.TypeInto("Mod name", "../Fort");
        game.Click("Publish");
        game.WaitFor("The upload failed");
        game.Run(1.2f);
        game.Press(Key.Escape);
        Assert.Equal(["Fort"], game.SavedMaps.Select(map => map.SaveName));

        game.Press(Key.F6);
        game.TypeInto("Mod name", "Fort");
        game.Click("Publish");
        game.Click("Done");
        // The taken name gets a number: the upload is kept as Fort 2 with the one shape, and Fort
        // is still empty.
        Assert.Equal(
            [("Fort", 0), ("Fort 2", 1)], game.SavedMaps.Select(map => (map.SaveName, map.GetLocationSaveData().PrimitivesSaveData.Count)));
        Host.RequestClose();
        // The upload has also saved the open map, so closing the game is not held up by a
        // question.
        Assert.True(Host.IsQuitRequested);
    }

    [Fact]
    public void SharingUploadsACopyAndAlwaysClearsUp()
    {
        using PlayedGame game = StartEditor();
        game.SignInToWorkshop();
        game.SaveAs("Fort");
        game.Press(Key.F3);
        game.Click("More");
        game.Click("Share");
        game.TypeInto("Mod name", "Keep");
        game.Click("Publish");
        game.Click("Done");
        Assert.Equal(["Fort"], game.SavedMaps.Select(map => map.SaveName));
        // The copy made for the upload must be gone from the temporary folder once the upload is
        // done.
        Assert.False(Directory.Exists(Path.Combine(game.DataFolder, "Temp", "MAP_EDITOR")));

        // Deletes the files while the card is still shown, so that sharing it fails. The click on
        // the other tab then shows that the window still answers.
        game.SavedMaps[0].Clear();
        game.ExpectError("Failed to share map");
        game.Click("Share");
        game.RunFrames(3);
        game.Click("Downloaded");
    }

    [Fact]
    public void AnUploadWindowThatDoesNotOpenLeavesTheEditorUsable()
    {
        using PlayedGame game = StartEditor();
        game.SaveAs("Fort");
        // The upload window can no longer be created, which makes both ways to it fail: F6 for the
        // open map, and Share for a saved one.
        Assets.ByAddress.Unregister(nameof(UIUploadModWindow));
        game.ToleratesError = error => error.Contains("upload", StringComparison.OrdinalIgnoreCase);

        game.Press(Key.F6);
        game.Run(1f);
        game.Press(Key.F3);
        game.Click("More");
        game.Click("Share");
        game.Run(1f);

        Assert.Equal(1, game.CountLines("Failed to share map"));
        Assert.Equal(["Fort"], game.SavedMaps.Select(map => map.SaveName));
        // The failed share must clear its copy away too, and not only one that went through.
        Assert.False(Directory.Exists(Path.Combine(game.DataFolder, "Temp", "MAP_EDITOR")));
        game.Click("Downloaded");
        game.WaitFor("No maps here yet");
    }

    [Fact]
    public void OfOverlappingListsOnlyTheLastIsShown()
    {
        using PlayedGame game = StartEditor();
        Array.ForEach(["Hut", "Fort", "Yard"], name => game.Keep(PlayedGame.MapOf(name)));
        UIMapEditorLoadSavePanel panel = Scene.FindAll<UIMapEditorLoadSavePanel>(includeInactive: true).Single();

        // Shows the panel three times without a frame in between, so the lists overlap while they
        // fill. If an earlier one also added its cards, names would appear twice.
        for (int list = 0; list < 3; list++)
        {
            panel.Hide();
            panel.Show();
        }

        game.Run(0.5f);
        Assert.Equal(
            ["Fort", "Hut", "Yard"], Scene.FindAll<UIMapEditorLoadButton>().Select(card => card.LocationSaveFile.SaveName).Order());
    }

    [Fact]
    public void AZippedMapIsImportedAndJunkIsRefused()
    {
        using PlayedGame game = StartEditor();
        LocationSaveFile gift = game.Keep(PlayedGame.MapOf("Gift", PlayedGame.ShapeOf(MapShapes.Torus, Vector3.Forward * 4f)));
        (string package, string junk) = (Path.Combine(game.DataFolder, "Gift.zip"), Path.Combine(game.DataFolder, "Junk.zip"));
        ZipFile.CreateFromDirectory(gift.Directory.FullName, package);
        AtomicFile.WriteText(junk, "junk");
        // Removed after zipping, so the map can come back only through the import.
        gift.Clear();

        FilePicker.Folder = game.DataFolder;
        game.Press(Key.F3);
        foreach (string file in (string[])[package, junk])
        {
            game.Click("Import");
            game.Click(Path.GetFileName(file));
            game.Click("Open");
            // The picker has to finish with one file before Import is clicked for the next.
            game.RunUntil(() => !FilePicker.IsBusy);
        }

        // Dismisses the message about the junk file, which would otherwise cover the list. The
        // card of the good package must be there in spite of it.
        game.Click("OK");
        game.Click("GIFT");
        game.RunUntil(() => Shapes.Count == 1);
    }

    /// <summary>
    /// Puts the saved form of the shapes, the materials actually drawn, and the floor, sky and
    /// light into one text. The order of the shapes counts, so a load that shuffled them would not
    /// match.
    /// </summary>
    private static string Describe(PlayedGame game) => string.Join('\n',
    [
        .. Shapes.Select(shape => FlatJson.Write(PrimitivesCreationHelper.ConstructSaveData(shape))),
        .. Shapes.SelectMany(shape => shape.Renderer.Materials).Select(material => material!.AssetName),
        $"{game.Editor.Floor.Material!.AssetName} {Atmosphere.Current.Sky.AssetName} {game.Editor.DirectionalLight.Color}",
    ]);
}
