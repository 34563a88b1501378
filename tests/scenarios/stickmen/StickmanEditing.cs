/*
 * Drives the stickman editor through a played game, from picking a face to saving, playing,
 * importing, uploading and deleting, and checks the folders on disk as well as the screen. The
 * private helpers hold the click sequences that scenarios share, and some scenarios call
 * StickmanDatabase or StickmanSave directly to bring about a particular failure. Stickmen are
 * created over several frames, so a wait on Creator.ActiveStickman usually stands between a click
 * and whatever depends on it.
 */
namespace Tarnwick.Scenarios;

using System.IO.Compression;
using CodeBase.Gameplay.Sandbox;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Stickmen;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Providers.Mods;
using Tarnwick.Toolkit.UI;

public sealed class StickmanEditing
{
    /// <summary>
    /// Looked up again on each use, so it follows the editor through scene changes and through
    /// second visits. Outside the editor there is no creator to find, and the suppressed null shows
    /// up only where it is used.
    /// </summary>
    private static StickmanCreator Creator => Scene.Find<StickmanCreator>()!;

    [Scenario("stickman-editor")]
    public void AFaceBecomesAStickmanWhoIsSavedPlayedListedAndSpawned()
    {
        using PlayedGame game = StartInEditor();
        game.Picture("empty");
        // The name holds slashes, dots and a colon. The save must still become a single folder
        // directly under DirectoryPath, while the name itself survives unchanged, because the
        // catalogue is later clicked by it.
        MakeAndSave(game, "Blinky.png", "../Bob: the/first");
        game.Picture("saved");
        string folder = Assert.Single(Directory.GetDirectories(StickmanDatabase.DirectoryPath));
        Assert.Equal(["Entry.json", "Face.png"], Directory.GetFiles(folder).Select(Path.GetFileName).Order());

        // Kept so that the stickman who is back after Escape can be told from the one who was
        // played.
        Humanoid played = Creator.ActiveStickman!;
        game.Click("Play");
        game.Hold(Key.S, seconds: 1f);
        game.Picture("played");
        // Measured from the origin: a second of walking must have moved him, but not flung him
        // away.
        Assert.InRange(played.Transform.Position.Length(), 1f, 8f);
        game.Press(Key.Escape);
        game.RunUntil(() => Creator.ActiveStickman is { } fresh && fresh != played);

        game.Click("Load");
        game.Click("More");
        game.Picture("saves");

        game.Enter(game.Service<StaticDataService>().GetSceneByTag(SceneTag.Sandbox)!);
        game.WaitUntilPlayable();
        OpenStickmenOfCatalogue(game);
        game.Picture("catalogue");
        game.Click("../Bob: the/first");
        // The click takes effect over later frames, so nothing is spawned until the tool really
        // holds a save.
        game.RunUntil(() => game.Tool<SandboxSpawnerTool>().CurrentResourceEntity is StickmanSave);
        game.WaitFor("Acts by itself");
        game.FlyTo(new Vector3(0f, 2f, -14f), new Vector3(0f, 0f, -10f));
        // Two presses must give two stickmen. The wait below counts only initialised ones, because
        // one of them is knocked out next.
        game.Press(Key.F);
        game.Press(Key.F);
        game.RunUntil(
            () => Scene.FindAll<Humanoid>().Count(person => person is { StickmanName: "../Bob: the/first", IsInitialized: true }) == 2);

        Humanoid spawned = Scene.FindAll<Humanoid>().First(person => person.IsStickman);
        spawned.RagdollKnockout();
        game.Run(1f);
        game.Picture("spawned");
        // A low anchor shows that he lies on the ground, neither standing nor sunk through it. The
        // wait that follows requires his fall to end by itself.
        Assert.InRange(spawned.RagdollAnimator.Anchor.Body.Position.Y, 0f, 0.6f);
        game.RunUntil(() => !spawned.IsRagdollFalling);
    }

    [Fact]
    public void TheKeysAndTheMouseDoWhatTheScreenSaysAndTheListIsFilledOnEveryVisit()
    {
        using var game = PlayedGame.Start();
        EnterFromMenu(game);
        // The keys replace the buttons here: N opens the picker for a new face, and Enter confirms
        // the chosen file.
        game.Press(Key.N);
        game.Click("Whiskers.png");
        game.Press(Key.Enter);
        game.RunUntil(() => Creator.ActiveStickman is not null);

        Vector2 middle = Host.ScreenSize / 2f;
        game.Drag(middle, middle + new Vector2(200f, 0f));
        Assert.InRange(game.View.Angles.Y, 190f, 270f);

        // As on a real keyboard, the press also gives its letter.
        game.Type("s");
        game.Press(Key.Enter);
        // The proposed name comes from the picture, so Whiskers.png gives Whiskers. An exact match
        // also proves that the letter typed with the shortcut did not end up in the name field.
        Assert.Equal("Whiskers", Assert.Single(StickmanDatabase.LoadSavesFromLocalDirectory()).Name);

        game.Press(Key.Escape);
        game.Click("Main menu");
        // The second visit has to list both the local save and what the workshop offers.
        EnterFromMenu(game);
        game.Click("Whiskers");
        game.RunUntil(() => Creator.ActiveStickman?.StickmanName == "Whiskers");
        // The first click only downloads. Once Blinky is installed and the list has stopped
        // showing the download, the second click opens him.
        game.Click("Blinky");
        game.RunUntil(() => StoreMoves.Installed.Contains("Blinky") && !game.Sees("Downloading"));
        game.Click("Blinky");
        game.RunUntil(() => Creator.ActiveStickman?.StickmanName == "Blinky");
    }

    [Fact]
    public void ARefusedDownloadSaysWhyInTheListAndOnItsPage()
    {
        using var game = PlayedGame.Start();
        game.SignInToWorkshop();
        string staged = Path.Combine(game.DataFolder, "Staged");
        AtomicFile.WriteText(Path.Combine(staged, "Entry.json"), "{}");
        Mod mod = game.Finish(ModClient.Current.Publish(new ModDraft("Broken", staged) { Tags = [ModTags.Stickman] })).Value!;
        // Swaps the published archive on the test server for plain text, so the download arrives
        // but cannot be unpacked. Single also makes sure that there is just one archive to spoil.
        File.WriteAllText(Directory.GetFiles(StoreMoves.Server.Folder, "files.zip", SearchOption.AllDirectories).Single(), "No archive.");
        // Taken from the error itself, so the check follows its wording if that changes.
        string reason = new ModError(ModErrorCode.BadArchive).Message;

        // The list does not offer what is the player's own.
        ModClient.Current.SignOut();
        EnterFromMenu(game);
        game.Click("Broken");
        game.WaitFor("Could not be loaded", seconds: 10f);
        // The list shows only that loading failed; a second click on the entry brings up the
        // reason.
        game.Click("Broken");
        game.WaitFor(reason);
        game.Click("OK");

        game.Press(Key.F4);
        game.WaitOutLoading();
        game.OpenPageOf("Broken");
        game.WaitFor(reason);
        // A refused download must not be shown as a finished one.
        Assert.False(game.Sees("100%"));

        game.Press(Key.Escape);
        game.Press(Key.Escape);
        game.Click("Delete stickman");
        // Deleting has to end the subscription as well as remove the failed entry from the list.
        game.RunUntil(() => !mod.IsSubscribed && !game.Sees("Could not be loaded"));
    }

    [Fact]
    public void AnArchiveIsImportedOnceAndBadFilesLeaveNothingBehind()
    {
        using PlayedGame game = StartInEditor();
        byte[] face = Faces.Named("Gasp").EncodePng();
        byte[] entry = System.Text.Encoding.UTF8.GetBytes(StickmenContent.EntryText("00000000000000000000000000000001", "Gasp"));
        Zip("good.zip", ("Entry.json", entry), ("Face.png", face));
        // This one is a complete save apart from its last entry, whose path climbs two folders up.
        // The whole archive has to be refused, not just that entry.
        Zip("hostile.zip", ("Entry.json", entry), ("Face.png", face), ("../../escaped.txt", entry));
        Zip("empty.zip", ("notes.txt", entry));
        // The extension gets it past the picker's filter, so the refusal has to come from reading
        // the picture.
        File.WriteAllText(Path.Combine(FilePicker.Folder, "fake.png"), "No picture.");
        File.WriteAllBytes(Path.Combine(FilePicker.Folder, "photo.jpg"), Faces.Named("Bolt").EncodeJpeg());

        foreach ((string button, string file, string message) in new[]
        {
            ("Import", "hostile.zip", "Failed to load the save."),
            ("Import", "empty.zip", "Failed to load the save."),
            ("New face", "fake.png", "Failed to load the image."),
        })
        {
            Pick(game, button, file);
            game.WaitFor(message);
            game.Click("OK");
        }

        // Checked after all three refusals, so a folder left half written by any of them is
        // caught.
        Assert.Empty(StickmanDatabase.GetAllStickmansSavesDirectoriesPaths());
        Assert.Empty(Directory.GetFiles(game.DataFolder, "escaped.txt", SearchOption.AllDirectories));

        Pick(game, "New face", "photo.jpg");
        game.RunUntil(() => Creator.ActiveStickman?.StickmanName == "photo");
        // The stickman made from the photo is still unsaved, so a question comes before the
        // picker. Pick does not answer questions, which is why the clicks are spelled out.
        game.Click("Import");
        game.Click("Yes");
        game.Click("good.zip");
        game.Click("Open");
        game.RunUntil(() => Creator.ActiveStickman?.StickmanName == "Gasp");
        // The archive counts as a duplicate by its file name: the message says 'good', not Gasp.
        Pick(game, "Import", "good.zip");
        game.WaitFor("Duplicate stickman save 'good'.\nDelete old one first to import new one.");
    }

    [Fact]
    public void APictureDroppedOnThePickerBecomesTheFace()
    {
        using PlayedGame game = StartInEditor();
        string picture = Path.Combine(game.DataFolder, "Desktop", "Dropped.png");
        AtomicFile.WriteBytes(picture, Faces.Named("Bolt").EncodePng());

        game.Click("New face");
        // A file of the picker's folder is on screen, so the picker is open before the drop is
        // reported.
        game.WaitFor("Dozy.png");
        DroppedFiles.Report(picture);
        game.RunUntil(() => Creator.ActiveStickman?.StickmanName == "Dropped");
        game.Click("Save");
        // The first Save opens the name panel, which needs these frames to appear before the
        // second Save can confirm it.
        game.RunFrames(2);
        game.Click("Save");
        game.Run(0.5f);

        string folder = Assert.Single(StickmanDatabase.LoadSavesFromLocalDirectory()).DirectoryPath;
        // Equal bytes mean that the picture was stored as it came and not encoded again.
        Assert.Equal(File.ReadAllBytes(picture), File.ReadAllBytes(Path.Combine(folder, "Face.png")));
    }

    [Fact]
    public void ASaveWithoutAFaceIsPutAsideAndOneWithABadFaceStays()
    {
        using var game = PlayedGame.Start();
        game.ExpectError("Failed to load custom character save from directory.");
        foreach (string name in (string[])["faceless", "garbled"])
            AtomicFile.WriteText(Path.Combine(StickmanDatabase.DirectoryPath, name, "Entry.json"), "{}");
        // Both folders have an entry, but only this one has a face file, though an unreadable one.
        // That difference decides which folder is moved.
        AtomicFile.WriteText(Path.Combine(StickmanDatabase.DirectoryPath, "garbled", "Face.png"), "No picture.");

        Assert.Empty(StickmanDatabase.LoadSavesFromLocalDirectory());
        // The faceless folder has moved into Failed, which is itself listed among the save
        // folders, while the garbled one keeps its place.
        Assert.Equal(["Failed", "garbled"], StickmanDatabase.GetAllStickmansSavesDirectoriesPaths().Select(Path.GetFileName));
        Assert.True(File.Exists(Path.Combine(StickmanDatabase.FailedDirectoryPath, "faceless", "Entry.json")));
    }

    [Fact]
    public void UploadingKeepsTheStickmanAndSharingLeavesTheSaveUntouched()
    {
        using PlayedGame game = StartInEditor();
        game.SignInToWorkshop();
        Pick(game, "New face", "Dozy.png");
        game.RunUntil(() => Creator.ActiveStickman is not null);
        // Nothing has been saved by hand yet, so the single save found after publishing must come
        // from the upload itself.
        game.Click("Upload");
        Publish(game, "Dozy /up:");
        string folder = Assert.Single(StickmanDatabase.LoadSavesFromLocalDirectory()).DirectoryPath;
        // Read before sharing, so that the second publication, under another name, can be shown
        // not to have changed the entry.
        string entry = File.ReadAllText(Path.Combine(folder, "Entry.json"));

        game.Click("Load");
        game.Click("More");
        game.Click("Share");
        Publish(game, "../Dozy again?");
        Assert.Equal(entry, File.ReadAllText(Path.Combine(folder, "Entry.json")));
        Assert.False(Directory.Exists(StickmanDatabase.TempDirectoryPath));
        // Uploading and sharing each publish a mod of their own, hence two by this user.
        Assert.Equal(2, game.Finish(ModClient.Current.Search(new ModQuery { Creators = [ModClient.Current.User!.Id] })).Value!.Total);

        game.Click("More");
        game.Click("Delete");
        // The folder must still stand while the question is open, and go only after Yes.
        Assert.True(Directory.Exists(folder));
        game.Click("Yes");
        Assert.False(Directory.Exists(folder));
        // The request must be granted at once here, with no question in between.
        Host.RequestClose();
        Assert.True(Host.IsQuitRequested);
    }

    [Fact]
    public void AFailedOverwriteKeepsTheOldSaveAndDeletingAnArchiveSparesItsFolder()
    {
        using PlayedGame game = StartInEditor();
        MakeAndSave(game, "Blinky.png", "Bob");
        Humanoid bob = Creator.ActiveStickman!;
        // The archive is written into the same folder that holds Bob's directory save. Deleting it
        // must take the file alone, which the last check of this scenario confirms.
        StickmanSave archive = StickmanSave.MakeArchiveSave(bob, StickmanDatabase.DirectoryPath).Save!;
        StickmanDatabase.Delete(archive);
        Assert.False(File.Exists(archive.FilePath));

        // A file stands where the folder of all stickmen was.
        string stickmen = StickmanDatabase.DirectoryPath, aside = stickmen + " aside";
        Directory.Move(stickmen, aside);
        // No folder can be created under a path that is a file, so the save is bound to fail.
        File.WriteAllText(stickmen, "");
        game.ExpectError("Failed to write complete stickman save data");
        Assert.Null(Creator.Save());
        File.Delete(stickmen);
        Directory.Move(aside, stickmen);

        // Loading from here proves two things at once: neither the failed save nor the deleted
        // archive harmed the older save.
        string kept = StickmanSave.MakeDirectorySaveDirectoryPath(bob, StickmanDatabase.DirectoryPath);
        Assert.Equal("Bob", StickmanSave.LoadFromDirectory(kept).Save?.Name);
    }

    [Fact]
    public void WhoeverReplacesAStickmanIsTheSameToTheMapsThatHoldThem()
    {
        using PlayedGame game = StartInEditor();
        MakeAndSave(game, "Blinky.png", "Dad");
        StickmanSave before = Assert.Single(StickmanDatabase.LoadSavesFromLocalDirectory());
        MakeAndSave(game, "Dozy.png", "Dad");
        // The second save under Dad waits for an answer. Escape turns the question down, Enter
        // submits the name again, and Replace accepts.
        game.Press(Key.Escape);
        game.Press(Key.Enter);
        game.Click("Replace");
        game.Run(0.5f);

        StickmanSave after = Assert.Single(StickmanDatabase.LoadSavesFromLocalDirectory());
        // The identifier is carried over to the new save while the face changes, so whatever
        // refers to the old stickman finds the new one.
        Assert.Equal(before.Entry.Id, after.Entry.Id);
        Assert.NotEqual(before.FaceTexture!.Pixels, after.FaceTexture!.Pixels);

        // Both are to be had at once by whoever got them from the workshop.
        StickmanSave[] both = [before, after];
        // Both saves share one identifier. Going through them twice shows that each gets its own
        // face even after the other was registered in between.
        foreach (StickmanSave save in both.Concat(both))
            Assert.Same(save.FaceTexture, game.Finish(StickmanDatabase.TryRegisterAndCreate(save, default)).Stickman!.FaceTexture);
    }

    [Fact]
    public void ACopyDestroyedBeforeItIsReadyEndsItsCreation()
    {
        using PlayedGame game = StartInEditor();
        MakeAndSave(game, "Blinky.png", "Bob");
        // The task is left running on purpose. Its copy is already in the scene, as the only
        // person besides the creator's own, and is destroyed before another frame runs.
        Task<StickmanDatabase.CreateResult> creation = StickmanDatabase.Create(StickmanDatabase.CreateArgs.Make(Creator.StickmanId));
        Scene.FindAll<Humanoid>().Single(person => person != Creator.ActiveStickman).SceneObject.DestroyNow();

        // Finish needs the task to end, so the creation must report failure and not wait for the
        // lost copy.
        Assert.False(game.Finish(creation).Success);
    }

    [Fact]
    public void OfOverlappingRefreshesOnlyTheLastAddsItsCards()
    {
        using var game = PlayedGame.StartIn();
        OpenStickmenOfCatalogue(game);
        UIEntitiesGrid grid = Scene.Find<CodeBase.UI.UISandboxEntitiesGrid>()!._entitiesGrid;
        ResourceTag[] asked = [ResourceTag.VehicleCraft, ResourceTag.Stickman, ResourceTag.Stickman];
        // All three refreshes are started before any is awaited, so they overlap. Only the last
        // may fill the grid.
        game.Finish(Task.WhenAll(asked.Select(grid.UpdateDynamicEntities)));

        IEnumerable<IResource> saves = grid.ResourceButtons.Select(card => card.Value).Where(resource => resource is not ResourceEntity);
        // Each save appears once, although stickmen were asked for twice, and no craft is left
        // from the first refresh.
        Assert.Equal(["Grumbles", "Sunny"], saves.Select(save => save.Name).Order());
    }

    private static PlayedGame StartInEditor()
    {
        var game = PlayedGame.Start();
        EnterFromMenu(game);
        return game;
    }

    private static void EnterFromMenu(PlayedGame game)
    {
        game.Click("EDITORS");
        game.Click("Stickman editor");
        // The button shows that the editor has opened; the further second lets the screen settle.
        game.WaitFor("New face");
        game.Run(1f);
    }

    /// <summary>
    /// Returns without waiting for the file to be read, so callers wait for the stickman or for the
    /// message they expect.
    /// </summary>
    private static void Pick(PlayedGame game, string button, string file)
    {
        game.Click(button);
        game.Click(file);
        game.Click("Open");
    }

    private static void MakeAndSave(PlayedGame game, string face, string name)
    {
        Pick(game, "New face", face);
        game.RunUntil(() => Creator.ActiveStickman is not null);
        game.Click("Save");
        game.RunFrames(2);
        // The name is set on the panel directly and not typed, so it arrives whole, including
        // characters that a path cannot hold. The panel exists only after the frames above.
        Scene.Find<UICreateSavePanel>()!.SetSaveName(name);
        game.Click("Save");
        game.Run(0.5f);
    }

    /// <summary>
    /// Expects the publishing form to be open already, whether Upload or Share led to it.
    /// </summary>
    private static void Publish(PlayedGame game, string name)
    {
        game.TypeInto("Mod name", name);
        game.TypeInto("Mod description", "A stickman who is very sleepy.");
        game.Click("Publish");
        game.Click("Done");
        game.Run(1.5f);
    }

    private static void OpenStickmenOfCatalogue(PlayedGame game)
    {
        game.EnterSandboxMode();
        game.Press(Key.C);
        game.Click("Stickmen");
        game.Run(0.3f);
    }

    private static void Zip(string name, params (string Name, byte[] Bytes)[] files)
    {
        using ZipArchive archive = ZipFile.Open(Path.Combine(FilePicker.Folder, name), ZipArchiveMode.Create);
        // In Create mode an archive allows one open entry at a time, so each stream is closed
        // before the next begins. Entry names are written as given, even those that climb out of
        // the folder.
        foreach ((string entry, byte[] bytes) in files)
        {
            using Stream stream = archive.CreateEntry(entry).Open();
            stream.Write(bytes);
        }
    }
}
