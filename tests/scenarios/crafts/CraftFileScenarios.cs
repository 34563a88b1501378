/*
 * Takes crafts through saving, overwriting, export, import, loading, upload and sandbox spawning
 * by clicking captions and typing names as a player would. The outcome is checked on disk, in the
 * parts and links of the scene, and in what the editor shows or still asks. Several tests replace
 * a file or asset with damaged content and check that the refusal leaves the open craft or the
 * editor usable. Steps build on one another within a game, and the waits between them give loads,
 * deletions and windows the time to finish.
 */
namespace Tarnwick.Scenarios;

using CodeBase.Gameplay.Crafts;
using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using CodeBase.UI;
using CodeBase.UI.Crafts;
using Tarnwick.Data.Crafts;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.UI;
using static BuilderMoves;

public sealed class CraftFileScenarios
{
    [Scenario("craft-files")]
    public void ACraftIsSavedOverwrittenClearedExportedImportedAndLoaded()
    {
        using PlayedGame game = OpenEditor();
        FileManagementService files = game.Service<FileManagementService>();
        // Lies inside the game's own data folder and is set before the picker first opens, so
        // export and import find the same place.
        FilePicker.Folder = Directory.CreateDirectory(Path.Combine(game.DataFolder, "Downloads")).FullName;

        // A name that climbs out of the folder must be refused, leaving no save behind.
        game.SaveAs("../fx");
        game.Picture("bad-name");
        Assert.Empty(files.GetAllVehicleSaveFiles());

        // The field is ready for another try.
        game.SaveAs("Mine");
        game.PutInPlace(BuiltInCrafts.Hovercraft());
        game.SaveAs("Mine");
        // Escape backs out of the question about overwriting and Enter raises it again, so that it
        // is answered both ways.
        game.Press(Key.Escape);
        game.Press(Key.Enter);
        game.Click("Overwrite");
        game.RunFrames(2);
        // Single proves that overwriting made no second save, and hands over the one there is to
        // check its preview.
        Assert.NotNull(Assert.Single(files.GetAllVehicleSaveFiles()).PreviewFile);

        game.Press(Key.M);
        game.Click("Clear craft");
        game.Click("Start over");
        game.RunFrames(3);
        // Starting over does not leave an empty editor: the hovers are gone and a craft on four
        // wheels has taken their place.
        Assert.Empty(Scene.FindAll<SimpleHover>());
        Assert.Equal(4, Scene.FindAll<MovingWheel>().Count);

        OpenOwnFiles(game);
        game.Picture("files");
        game.Click("Export");
        game.Click("Save");
        // The export must be complete before its source is deleted, or the import below would have
        // nothing to read.
        game.RunUntil(() => !FilePicker.IsBusy);
        game.Click("Delete file");
        game.Click("Delete it");
        game.WaitFor("No crafts yet");
        game.Click("Import");
        game.Click("Mine.zip");
        game.Click("Open");
        game.WaitFor("MINE");
        game.Click("Open");
        game.RunFrames(3);
        // Four hovers show that it is the exported craft. One link fewer than parts is what a
        // craft has when each part but the first hangs on another by a single link.
        Assert.Equal((4, Parts.Count - 1), (Scene.FindAll<SimpleHover>().Count, Links));

        string noCraft = Path.Combine(game.DataFolder, "Mine.zip");
        // The entry has the right file name but holds JSON that describes no craft. The import has
        // to throw, and the craft already saved must still have its parts.
        AtomicFile.WriteBytes(noCraft, Reliability.Mutator.Zip([("Mine.vtwsave", """{"hello":1}"""u8.ToArray())]));
        Assert.Throws<InvalidDataException>(() => files.ImportVehicleSaveFileFromZip(new FileInfo(noCraft)));
        Assert.NotEmpty(files.GetAllVehicleSaveFiles()[0].GetSaveData().EntitySaveDatas!);

        // The first text breaks off in the middle, so it cannot be parsed. The second is valid
        // JSON but names a part that does not exist. Both must end in the same message and leave
        // the open craft whole.
        foreach (string damaged in (string[])["{ \"EntitySaveDatas\": [ {", "{ \"EntitySaveDatas\": [ { \"ResourceEntityID\": \"gone\" } ] }"])
        {
            File.WriteAllText(files.GetAllVehicleSaveFiles()[0].SaveFilePath!, damaged);
            OpenOwnFiles(game);
            game.Click("Open");
            game.WaitFor("Failed to load vehicle craft save file.");
            game.Click("OK");
            Assert.Equal((4, Parts.Count - 1), (Scene.FindAll<SimpleHover>().Count, Links));
        }
    }

    [Fact]
    public void AChangedCraftIsGivenUpOnlyWhenThePlayerAgreesAndAnyOtherAtOnce()
    {
        using PlayedGame game = OpenEditor();
        LoadReadyMade("Hovercraft");
        // A test drive does not count as a change. The load that follows gives no answer to any
        // question, so if one came up the hovers would still be there.
        game.StartDrive();
        game.EndDrive();
        LoadReadyMade("Buggy");
        Assert.Empty(Scene.FindAll<SimpleHover>());

        game.AimFrom(Seat.Transform.Position + new Vector3(2f, 3f, 2f), Scene.Find<MovingWheel>()!.Transform.Position);
        game.Press(Key.X);
        game.RunFrames(2);
        // Pointing at a wheel and pressing X has changed the craft. This count is what it must
        // still have after each No.
        int parts = Parts.Count;
        LoadReadyMade("Hovercraft");
        game.Click("No");
        Host.RequestClose();
        game.Click("No");
        // Two ways lead to the main menu, and both must ask. After the No, Escape closes the menu
        // so that the next round can open it afresh with M.
        foreach (string[] road in (string[][])[["Options", "Main menu"], ["Menu", "Main menu"]])
        {
            game.Press(Key.M);
            Array.ForEach(road, game.Click);
            game.Click("No");
            game.Press(Key.Escape);
            Assert.Equal(parts, Parts.Count);
        }

        // The open craft is saved under its own name, and not over the one that was saved last.
        game.Press(Key.F2);
        game.Click("Confirm save");
        Assert.Equal("Buggy", Assert.Single(game.Service<FileManagementService>().GetAllVehicleSaveFiles()).SaveName);
        // With the change saved there is nothing left to ask, so the request that needed an answer
        // above now quits at once.
        Host.RequestClose();
        Assert.True(Host.IsQuitRequested);

        // Clicks the name in capitals, as the window shows it. It answers no question about
        // unsaved changes; where one is expected, the caller has to do that.
        void LoadReadyMade(string name)
        {
            game.Press(Key.F3);
            game.Click("Ready-made");
            game.Click(name.ToUpperInvariant());
            game.Run(0.5f);
        }
    }

    [Scenario("craft-in-sandbox")]
    public void ASavedCraftSpawnsInTheSandboxAndIsDriven()
    {
        using PlayedGame game = OpenEditor();
        game.SaveAs("Racer");
        VehicleCraftSaveFile saved = Assert.Single(game.Service<FileManagementService>().GetAllVehicleSaveFiles());
        // The lower bound rules out a blank icon and the upper one an icon filled from edge to
        // edge.
        Assert.InRange(game.Finish(saved.LoadIcon())!.Texture!.Pixels.Count(pixel => pixel.A > 0), 20_000, 200_000);

        game.Enter(game.Service<StaticDataService>().GetAllSandboxScenesData().Single(scene => scene.Name == "Plane"));
        game.WaitForPlayer();
        game.WaitUntilPlayable();
        game.FlyTo(new Vector3(2.4f, 4f, -14f), new Vector3(2.4f, 0f, -9f));
        game.Press(Key.C);
        game.Click("Vehicles");
        game.Click("Crafts");
        game.WaitFor("RACER");
        game.Run(0.5f);
        game.Picture("catalogue");
        game.Click("RACER");
        game.Press(Key.C);
        game.Run(0.5f);
        game.Click("RACER");
        game.RunFrames(3);
        // The craft has been clicked twice by now but may take up just one quick-spawn slot.
        Assert.Single(Scene.Find<UIQuickSpawnPanel>()!.Buttons, slot => slot.CurrentResourceEntity?.Name == saved.Name);
        game.Press(Key.F);
        game.Run(1f);
        game.Press(Key.Tab);
        game.Run(1f);

        // Round the front wheel, which would be pushed along.
        game.WalkTo(Seat.Transform.Position + Vector3.Left * 3.5f, within: 0.4f);
        game.WalkTo(Seat.Transform.Position, within: 1.4f);
        game.WaitFor("DRIVER'S SEAT");
        game.Press(Key.G);
        // Getting in takes time, so the test waits until control has passed to a seat that has its
        // driver.
        game.RunUntil(() => game.Controlled is Chair { HasDriver: true });
        game.Hold(Key.S, 2f);
        game.Look(yaw: 120f);
        game.Picture("seated");
        // The craft was placed where the player aimed, at about z = -9, so S must have backed it
        // up by some four metres.
        Assert.True(Seat.Transform.Position.Z < -13f);
        game.Run(2f);
        game.Press(Key.F);
        game.Run(1f);
        Assert.Same(game.Player, game.Controlled);

        game.Service<SceneHandler>().ClearLocation();
        game.RunFrames(3);
        Assert.Equal((0, 0, null), (Links, Scene.FindAll<MovingWheel>().Count, Scene.Find<Chair>()));

        VehicleCraftSaveData craft = saved.GetSaveData();
        // Writes the same craft back without its seat part. The spawn that follows must read the
        // changed file and refuse it with the craft's name in the message.
        EntitySaveData?[] seatless = Array.FindAll(craft.EntitySaveDatas!, part => part!.ResourceEntityID != CraftParts.Seat.ID);
        File.WriteAllText(saved.SaveFilePath!, CraftJson.Write(craft with { EntitySaveDatas = seatless }));
        game.FlyTo(new Vector3(2.4f, 4f, -14f), new Vector3(2.4f, 0f, -9f));
        game.Press(Key.F);
        game.WaitFor("This craft cannot be spawned. The craft \"Racer\" has no driver's seat.");
        game.Picture("refused");
        game.Click("OK");
    }

    [Scenario("craft-upload")]
    public void AnUploadLeavesThePlayersOwnCraftsAlone()
    {
        using PlayedGame game = OpenEditor();
        FileManagementService files = game.Service<FileManagementService>();
        game.SaveAs("Vehicle");
        game.SaveAs("_A_B");
        // Just the craft to be uploaded has hovers, so the hover ID in a file tells which saves
        // the upload has written.
        game.PutInPlace(BuiltInCrafts.Hovercraft());
        game.SignInToWorkshop();

        game.Press(Key.M);
        game.Click("Upload");
        game.Click("Mod name");
        // Selects the name already in the field, so that typing replaces it.
        game.Press(Key.LeftCtrl, Key.A);
        game.Type("../A:B");
        game.Picture("form");
        game.Click("Publish");
        game.Click("Done");
        game.RunFrames(3);

        // "../A:B" becomes "_A_B" as a file name, which is already taken, so the upload gets "_A_B
        // 2". Both older saves must still be without hovers.
        Assert.Equal(
            [("Vehicle", false), ("_A_B", false), ("_A_B 2", true)],
            files.GetAllVehicleSaveFiles().Select(
                craft => (craft.Name, File.ReadAllText(craft.SaveFilePath!).Contains(CraftModules.Hover.ID))));
        Assert.False(Directory.Exists(files.VEHICLES_TEMP_SAVES_FOLDER_ROOT_PATH));
        Assert.Equal("_A_B 2", Scene.Find<VehicleBuildingDataSaver>()!.SavedName);
    }

    [Scenario("craft-menus")]
    public void TheEditorOpensFromTheMenuAndItsOwnMenuLeadsBack()
    {
        using var game = PlayedGame.Start();
        game.Click("EDITORS");
        game.Click("Craft editor");
        game.WaitForBuilder();

        Seat.DestroySelf();
        game.RunFrames();
        game.SaveAs("Seatless");
        game.Press(Key.P);
        game.Click("OK");
        // The refused drive leaves the player in the editor, with the clock still held.
        Assert.True(Clock.IsHeld && game.Controlled is VehicleBuilding);

        game.Press(Key.F3);
        game.Click("Ready-made");
        game.Run(0.5f);
        game.Picture("load");
        Assert.All(
            game.Service<StaticDataService>().GetUnlockedVehicleCraftEntities(),
            craft => Assert.Contains(craft.GetOrLoadSave()!.IconTexture!.Pixels, pixel => pixel.A > 0));
        game.Click("LUMBERJACK");
        // Each load is recognised by what sets its craft apart: the lumberjack has a saw, and the
        // seatless craft has no chair.
        game.RunUntil(() => Scene.Find<CircularSaw>() is not null);
        game.Press(Key.F3);
        game.Click("Mine");
        game.Click("SEATLESS");
        game.RunUntil(() => Scene.Find<Chair>() is null);

        game.Press(Key.M);
        game.Click("Options");
        game.Click("Settings");
        game.Click("Lower Frame rate");
        game.WaitFor("UNLIMITED");
        game.Picture("settings");
        game.Press(Key.Escape);
        game.Click("Main menu");
        game.WaitFor("PLAY");
        // Leaving the editor must release the clock, or the game would stand still afterwards.
        Assert.False(Clock.IsHeld);
        Host.RequestClose();
        Assert.True(Host.IsQuitRequested);
    }

    [Fact]
    public void PartsThatAFilePutsInsideEachOtherLieStill()
    {
        const int Side = 6;

        using var game = PlayedGame.StartIn();
        var plan = new CraftPlan("Lump");
        List<CraftPlan.Part> parts = [plan.Seat];
        // Cell 0 is taken by the seat, so counting starts at 1 and gives 215 further parts, 216 in
        // all.
        for (int index = 1; index < Side * Side * Side; index++)
        {
            // Spreads the index over a cube of six by six by six. Index 47 gives x = 5, y = 1 and
            // z = 1, which at a spacing of 0.3 is (1.5, 0.3, 0.3).
            var cell = new Vector3(index % Side, index / Side / Side, index / Side % Side);
            parts.Add(plan.Add(CraftModules.SteeringWheel, parts[^1], cell * 0.3f, Vector3.Right));
        }

        SceneObject lump = game.Finish(game.Service<EntityFactory>().CreateCraft(plan.ToRecord(), SandboxMoves.Spot, Quaternion.Identity));
        game.Run(1f);
        // Overlapping parts that pushed each other apart would fly off, so even after a second no
        // body may be faster than 5.
        Assert.All(lump.GetAllInChildren<Body>(), part => Assert.InRange(part.Velocity.Length(), 0f, 5f));
    }

    [Fact]
    public void ANameWhoseFolderIsTakenIsAskedAboutEvenIfNoCraftHasIt()
    {
        // A disk that ignores letter case shows "car" the folder of "Car" in just this way.
        using PlayedGame game = OpenEditor();
        FileManagementService files = game.Service<FileManagementService>();
        game.SaveAs("Car");
        DirectoryInfo folder = files.GetAllVehicleSaveFiles()[0].Directory!;
        Directory.CreateDirectory(Path.Combine(folder.Parent!.FullName, "car"));

        game.SaveAs("car");

        // The question is left unanswered, so the save named "Car" must still be the only one.
        Assert.True(game.Sees("Overwrite"));
        Assert.Equal("Car", Assert.Single(files.GetAllVehicleSaveFiles()).Name);
    }

    [Fact]
    public void ADamagedDefaultCraftStillUncoversTheEditor()
    {
        using var game = PlayedGame.Start();
        // The default craft is swapped for broken JSON before the editor opens, because the editor
        // loads it on the way in.
        Assets.ByPath.Unregister(FileManagementService.DefaultCraftPath);
        Assets.ByPath.Register(FileManagementService.DefaultCraftPath, () => "{ \"EntitySaveDatas\": [ {");
        game.ToleratesError = error => error.Contains("craft", StringComparison.OrdinalIgnoreCase);
        game.Click("EDITORS");
        game.Click("Craft editor");
        game.RunUntil(() => Scene.Find<UIVehicleBuildingWindow>() is not null);
        game.Run(2f);
        // No part of the broken craft may remain, and the steps below show that another one can
        // still be loaded.
        Assert.Empty(Parts);

        game.Press(Key.F3);
        game.Click("Ready-made");
        game.Click("LUMBERJACK");
        game.RunUntil(() => Scene.Find<CircularSaw>() is not null);
    }

    /// <summary>
    /// Waits for the caption "MINE", so it serves just those tests that have a save named "Mine".
    /// </summary>
    private static void OpenOwnFiles(PlayedGame game)
    {
        game.Press(Key.F3);
        game.Click("My files");
        game.WaitFor("MINE");
    }
}
