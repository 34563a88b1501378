/*
 * Uploads stickmen, crafts and maps from the editors, the profile and the sandbox catalogue, and
 * checks that they reach other players and leave the author's own files alone. In the two large
 * scenarios WithSharedWorkshop lends one temporary workshop folder to an author's game and then to
 * a visitor's, and PlayAllThree finds the uploads there by the names the author gave them. The
 * smaller ones use a single game, to look at the catalogue, at uploads that follow too closely and
 * at uploads that fail.
 */
namespace Tarnwick.Scenarios;

using _Tarnwick._0._CodeBase.UI.Workshop.NewWorkshop;
using CodeBase.Gameplay.Crafts;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Data;
using Tarnwick.Data.Crafts;
using Tarnwick.Data.Stickmen;
using Tarnwick.Data.Workshop;
using Tarnwick.Engine.Input;
using Tarnwick.Providers;
using Tarnwick.Providers.Mods;
using Tarnwick.Scenarios.MapEditor;
using static StoreMoves;

public sealed class SharingScenarios
{
    [Scenario("workshop-from-editors")]
    public void WhatIsUploadedFromTheEditorsIsPlayedByASecondProfile() => WithSharedWorkshop(options =>
    {
        using (var author = PlayedGame.Start(options))
        {
            Enter(author, SceneTag.StickmansEditor, "New face");
            author.Click("New face");
            author.Click("Dozy.png");
            author.Click("Open");
            author.Run(1f);

            // The second press must not start a second upload from the same folder.
            author.Press(Key.F6);
            author.Press(Key.F6);
            // The angle brackets must not survive: the store's list and the local save are both
            // expected to read "My stickman" later on.
            author.TypeInto("Mod name", "My <stickman>");
            author.Picture("form");

            // Signing in happens on the way, in the browser. Whoever thinks better of it finds the form as it was.
            author.Click("Publish");
            author.Click("Sign in");
            author.Run(1f);
            author.Press(Key.Enter);
            author.WaitOutLoading();
            author.Click("Not now");
            author.Press(Key.Escape);
            author.Click("Publish");
            author.Click("Sign in");
            author.WaitOutLoading();
            author.Click("Agree and join");
            author.WaitFor("Show it");
            author.Click("Show it");
            author.WaitFor("Download", seconds: 20f);
            // The pattern matches a list of exactly one name, so it also shows that the double
            // press above made no second mod. It is waited for because the search may still be
            // running.
            author.RunUntil(() => Listed is ["My stickman"]);
            // Publishing renames the author's local save as well, and does not add another beside
            // it.
            Assert.Equal("My stickman", Assert.Single(StickmanDatabase.LoadSavesFromLocalDirectory()).Name);

            Enter(author, SceneTag.CraftEditor, "Upload");
            author.PutInPlace(BuiltInCrafts.Buggy());
            author.Press(Key.M);
            author.Click("Upload");
            Publish(author, "My craft");

            author.EnterEditor();
            // The map is loaded straight through the scene handler, and Finish runs the game until
            // that is done; the menu is opened only on the complete map.
            author.Finish(author.Service<SceneHandler>().LoadSave(SeedMaps.HedgeMaze().ToRecord()));
            author.Press(Key.M);
            author.Click("Upload");
            Publish(author, "My map");
        }

        PlayAllThree(options);
    });

    [Scenario("workshop-from-profile")]
    public void WhatIsSharedFromTheProfileIsPlayedByASecondProfileAndLeftAsItWas() => WithSharedWorkshop(options =>
    {
        using (var author = PlayedGame.Start(options))
        {
            FileManagementService files = author.Service<FileManagementService>();
            files.CreateLocationSaveFile(SeedMaps.HedgeMaze().ToRecord(), Faces.Named("Bolt"), isMapEditor: true);
            KeepACraftAndAStickman(files);
            // Taken after the saves are made and before anything is shared, so that a difference
            // at the end can only come from the sharing.
            Dictionary<string, string> before = OwnSaves(files);

            author.SignInToWorkshop();
            author.OpenStore();
            author.Click("Profile");
            author.Click("Upload");
            foreach ((string tab, string menu, string name) in new[]
                     { ("Maps", "More", "My map"), ("Stickmen", "More", "My stickman"), ("Crafts", "More", "My craft") })
            {
                author.Click(tab);
                author.Click(menu);
                // Escape must close the menu and nothing more, or the next click would not find
                // its button.
                author.Press(Key.Escape);
                author.Click(menu);
                author.Picture(tab);
                author.Click("Share");
                Publish(author, name);
            }

            // Compares paths and contents, so a file that was added, removed or changed fails
            // alike.
            Assert.Equal(before, OwnSaves(files));
        }

        PlayAllThree(options);
    });

    [Fact]
    public void TheSandboxCatalogueSharesAStickmanAndACraftAndLeavesThemAsTheyWere()
    {
        using var game = PlayedGame.StartIn();
        FileManagementService files = game.Service<FileManagementService>();
        KeepACraftAndAStickman(files);
        Dictionary<string, string> before = OwnSaves(files);
        game.SignInToWorkshop();
        game.EnterSandboxMode();
        game.Press(Key.C);

        game.Click("Stickmen");
        Share("My stickman");
        game.Click("Vehicles");
        game.Click("Crafts");
        Share("My craft");

        Assert.Equal(before, OwnSaves(files));
        // Looks for the mods whose creator is the signed-in user, which leaves the seeds out. The
        // user is null without an account, so signing in has to come first.
        IReadOnlyList<Mod> shared =
            game.Finish(ModClient.Current.Search(new ModQuery { Creators = [ModClient.Current.User!.Id] })).Value!.Mods;
        Assert.All(shared, mod => Assert.Null(game.Finish(ModClient.Current.Subscribe(mod))));
        // Both uploads are installed again as ordinary mods, to show that what was sent can be
        // read back as one craft and one stickman.
        game.RunUntil(() => Installed.Length == 2);
        Assert.Single(files.GetModioVehicleSaveFiles());
        Assert.Single(StickmanDatabase.LoadSavesFromModioLocalDirectory().SelectMany(mod => mod.Saves));

        void Share(string name)
        {
            game.Click("More");
            game.Click("Share");
            Publish(game, name);
        }
    }

    [Fact]
    public void AnUploadThatComesTooSoonIsDroppedAndTheNextGoesThrough()
    {
        using var game = PlayedGame.Start();
        AtomicFile.WriteText(Path.Combine(game.DataFolder, "Staged", "notes.txt"), "Quick.");
        var data = new ModData { Name = "Quick", Logo = Faces.Named("Gasp"), FolderPath = Path.Combine(game.DataFolder, "Staged") };
        UIUploadModWindow window = game.Finish(game.Service<UIService>().OpenWindow<UIUploadModWindow>(data))!;

        // Without an account this press leads to the question about joining, and Back returns to
        // the form without uploading.
        game.Click("Publish");
        game.Click("Back");
        game.SignInToWorkshop();
        game.Click("Publish");
        // This press comes too soon after the form's earlier one and is dropped with a line in the
        // log. The window stays open, so the same form can be used again.
        Assert.Equal(1, game.CountLines("Upload attempted too soon"));
        // Long enough for the next press to be accepted, and for a dropped upload to show that it
        // was not merely put off.
        game.Run(1f);

        Assert.False(window.LastUploadSucceeded);
        game.Click("Publish");
        game.Click("Done");
        Assert.True(window.LastUploadSucceeded);
    }

    [Theory]
    [InlineData(Misbehaviour.Fails, "Publish failed with error:\nThe workshop cannot be reached. Please try again later.")]
    [InlineData(Misbehaviour.Stalls, "Upload timed out after 60 seconds.")]
    public void AnUploadThatFailsEndsInAMessage(Misbehaviour trouble, string message)
    {
        using var game = PlayedGame.Start();
        game.SignInToWorkshop();
        // The stalled case has to sit through a full minute of game time, which takes 600 frames
        // at this length.
        game.FrameLength = 0.1f;
        var data = new ModData { Name = "Lost", Logo = Faces.Named("Gasp"), FolderPath = game.DataFolder };
        UIUploadModWindow window = game.Finish(game.Service<UIService>().OpenWindow<UIUploadModWindow>(data))!;

        // Set only after signing in and opening the form, so that the upload alone meets the
        // trouble.
        Server.Misbehaviour = trouble;
        game.ExpectError("upload");
        game.Click("Publish");
        // Ten seconds more than the upload's own limit of 60, so that its message comes before
        // this wait gives up.
        game.WaitFor("The upload failed", seconds: 70f);
        Assert.Equal(message, window._failPanelMessageInputField.Text);
        game.Click("OK");
        // Both must be false: the window has closed, and it does not report a success.
        Assert.False(window.IsOpen || window.LastUploadSucceeded);
    }

    /// <summary>
    /// Gives the scenario options that point at a fresh workshop folder and deletes it afterwards,
    /// even when an assertion throws. The scenario has to dispose of its games before it returns,
    /// as they work in that folder.
    /// </summary>
    private static void WithSharedWorkshop(Action<GameOptions> play)
    {
        DirectoryInfo workshop = Directory.CreateTempSubdirectory();
        try
        {
            play(new GameOptions { Providers = new ProviderOptions { WorkshopFolder = workshop.FullName } });
        }
        finally
        {
            workshop.Delete(recursive: true);
        }
    }

    /// <summary>
    /// Writes one craft through the file service and one stickman by hand, as a folder with an
    /// entry and a face, which is the form the stickman database reads.
    /// </summary>
    private static void KeepACraftAndAStickman(FileManagementService files)
    {
        files.CreateVehicleSaveFile(BuiltInCrafts.Buggy().ToRecord());
        string stickman = Path.Combine(StickmanDatabase.DirectoryPath, "Mine");
        // The id is the number 7 as 32 hexadecimal digits, 31 zeros and a 7.
        AtomicFile.WriteText(Path.Combine(stickman, "Entry.json"), StickmenContent.EntryText($"{7:x32}", "Mine"));
        AtomicFile.WriteBytes(Path.Combine(stickman, "Face.png"), Faces.Named("Dozy").EncodePng());
    }

    /// <summary>
    /// Maps the full path of each file under the two roots to its contents as text, which lets two
    /// snapshots be compared by value. Both folders must exist, or listing them throws.
    /// </summary>
    private static Dictionary<string, string> OwnSaves(FileManagementService files) =>
        new[] { files.LOCATIONS_SAVES_FOLDER_ROOT_PATH, StickmanDatabase.DirectoryPath }
            .SelectMany(folder => Directory.GetFiles(folder, "*", SearchOption.AllDirectories))
            .ToDictionary(file => file, file => Convert.ToBase64String(File.ReadAllBytes(file)));

    /// <summary>
    /// The landmark is a text that the editor shows once it is up. Choose one that the scene before
    /// does not show, or the wait ends too early.
    /// </summary>
    private static void Enter(PlayedGame game, SceneTag editor, string landmark)
    {
        game.Enter(game.Service<StaticDataService>().GetSceneByTag(editor)!);
        game.WaitFor(landmark);
        game.Run(1f);
    }

    /// <summary>
    /// Fills in the upload form and sends it. The player must be signed in already, or the question
    /// about joining stands between Publish and Done.
    /// </summary>
    private static void Publish(PlayedGame game, string name)
    {
        game.WaitFor("Mod name");
        game.TypeInto("Mod name", name);
        game.Click("Publish");
        game.Click("Done");
        // Uploads that follow each other too closely are dropped, so a little over a second passes
        // before the caller can start the next.
        game.Run(1.1f);
    }

    /// <summary>
    /// Starts a second game on the same workshop and plays the three uploads in turn. The visitor
    /// never signs in, so this also shows that fetching and playing need no account.
    /// </summary>
    private static void PlayAllThree(GameOptions options)
    {
        using var visitor = PlayedGame.Start(options);
        visitor.FrameLength = 0.05f;
        visitor.OpenStore();
        visitor.Click("Recent");
        visitor.Run(0.5f);
        visitor.Picture("recent");

        Play("My stickman", SceneTag.Sandbox);
        Assert.Contains(Scene.FindAll<Humanoid>(), person => person.IsStickman);
        // Playing closes the browser and leaves the menu, so the store is opened anew before the
        // next mod.
        visitor.OpenStore();
        Play("My craft", SceneTag.Sandbox);
        Assert.Single(Scene.FindAll<Chair>());
        visitor.OpenStore();
        Play("My map", SceneTag.MapEditorPlaymode);
        // The map is complete when the scene holds as many blocks as the record that the author
        // loaded.
        visitor.RunUntil(() => Scene.FindAll<PrimitiveInteractable>().Count == SeedMaps.HedgeMaze().ToRecord().PrimitivesSaveData.Count);

        void Play(string name, SceneTag scene)
        {
            visitor.OpenPageOf(name);
            visitor.GetIt();
            visitor.PlayIt(scene);
        }
    }
}
