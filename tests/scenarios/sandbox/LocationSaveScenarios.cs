/*
 * Checks what a location's saves hold, when an autosave is written, and what restoring brings
 * back. Most tests spawn things near Spot, save or leave the scene, and then either read the file
 * through SavedIds or count entities after loading. Leaving a scene, pausing the host and taking
 * its focus away are all moments at which an autosave may be written, and the tests use them on
 * purpose. Entering the active scene again counts as leaving it. Saves belong to a location and
 * are found by name, so the names below matter as much as the contents.
 */
namespace Tarnwick.Scenarios;

using CodeBase.Gameplay.Entities._Base;
using CodeBase.Gameplay.Helpers;
using CodeBase.Gameplay.Sandbox;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.Player;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Data;
using Tarnwick.Data.Building;
using Tarnwick.Data.Characters;
using Tarnwick.Data.Props;
using Tarnwick.Data.Vehicles;
using Tarnwick.Data.Weapons;
using Tarnwick.Data.Weapons.Gadgets;
using Tarnwick.Engine.Input;
using Tarnwick.Providers;
using static SandboxMoves;

public sealed class LocationSaveScenarios
{
    private const string Autosave = FileManagementService.AUTOSAVE_FILE_PREFIX;
    /// <summary>
    /// Name given to an autosave that has to make room for a newer one. Further ones are numbered
    /// from 2, as in "Earlier autosave 2".
    /// </summary>
    private const string Kept = "Earlier autosave";
    /// <summary>
    /// Holds what was built on a save when that same save is loaded again.
    /// </summary>
    private const string GivenUp = "Before last load";

    [Scenario("sandbox-saves")]
    public void TenRoundsOfSavingAndLoadingMoveNothing()
    {
        using var game = PlayedGame.StartIn();
        game.Spawn(Ball, Spot, yaw: 40f);
        game.Spawn(game.FirstTagged(ResourceTag.Weapon), Spot + Vector3.Right * 2f);
        // Both things must be at rest before they are recorded, or their fall would look like an
        // error of the saves.
        game.Run(4f);
        List<(string, Pose)> first = Loose();
        Assert.Equal(2, first.Count);

        // Each round saves what the round before restored, so even a tiny shift per load would add
        // up and show after ten.
        for (int round = 0; round < 10; round++)
        {
            Assert.True(game.Service<SceneHandler>().MakeSave("Yard").IsSaved);
            game.LoadSave("Yard");
        }

        // Compared pair by pair in order. A rotation and its negative are the same turn, hence the
        // absolute value, and 0.999 allows about 5 degrees.
        Assert.Equal(first, Loose(), (a, b) => a.Item1 == b.Item1 && Vector3.Distance(a.Item2.Position, b.Item2.Position) < 0.03f
            && MathF.Abs(Quaternion.Dot(a.Item2.Rotation, b.Item2.Rotation)) > 0.999f);
        game.Overview(Spot);
        game.Picture("restored");
    }

    [Fact]
    public void LeavingAndClosingBothAutosaveAllButThePlayerAndTheFurnishings()
    {
        using var game = PlayedGame.StartIn(furnished: true);
        game.Spawn(Ball, Spot);
        // Pausing the host stands for the player leaving the app, and must write the autosave by
        // itself.
        Host.SetPaused(true);
        Host.SetPaused(false);
        Assert.Equal([Ball.ID], SavedIds(game));

        // With nothing bound, the rest is saved all the same.
        game.Overview(Spot);
        game.Service<PlayerManager>().ReleaseInteractable();
        game.Spawn(Ball, Spot + Vector3.Right * 2f);
        game.Enter(game.ActiveScene!);
        Assert.Equal([Ball.ID, Ball.ID], SavedIds(game));
    }

    [Fact]
    public void TheLocationsOwnThingsGiveWayToWhatThePlayerHasPutInTheirPlace()
    {
        using var game = PlayedGame.StartIn(furnished: true);
        List<InteractableObject> pile = PlayedGame.EntitiesOf(Breakables.Crate.ID);
        // The positions are noted before the crates are removed, so that new crates can be put
        // exactly there.
        List<Vector3> places = pile.ConvertAll(crate => crate.Root.Position);
        pile.ForEach(EntityRemoval.Remove);
        InteractableObject parked = Assert.Single(PlayedGame.EntitiesOf(Cars.Sports.ID));
        EntityRemoval.Remove(parked);
        game.RunFrames();
        // Gives -1, 0 and 1: three crates in a row along the car's length, filling the place where
        // it was parked.
        places.AddRange(Enumerable.Range(-1, 3).Select(crate => parked.Root.Position + parked.Root.Forward * crate));
        places.ForEach(place => game.Spawn(Breakables.Crate, place));
        game.Run(1f);

        game.Service<SceneHandler>().MakeSave("Pile");
        game.LoadSave("Pile");
        game.Run(2f);
        // Equal counts show that no crate of the location came back on top of the player's, and
        // that none of the player's was dropped in its favour.
        Assert.Equal(places.Count, PlayedGame.EntitiesOf(Breakables.Crate.ID).Count);
        Assert.Empty(PlayedGame.EntitiesOf(Cars.Sports.ID));
    }

    [Fact]
    public void WhatStandsOnTheLocationsOwnThingsComesBackAndSoDoThey()
    {
        using var game = PlayedGame.StartIn("Town", furnished: true);
        List<InteractableObject> own = OwnThings();
        // Each duck is put above its thing by that thing's height and 0.1 more, so it rests on it
        // without taking its place. This is the opposite case to the crates in the test above.
        own.ForEach(thing => game.Spawn(SpawnerGuns.Duck, thing.Root.Position + Vector3.Up * (thing.Bounds.Size.Y + 0.1f)));
        game.Spawn(Cars.Hatchback, PlayedGame.EntitiesOf(Cars.Taxi.ID)[0].Root.Position + new Vector3(-0.3f, 1.8f, 0f));
        game.Run(2f);

        game.Service<SceneHandler>().MakeSave("Ducks");
        game.LoadSave("Ducks");
        Assert.Equal(own.Count, PlayedGame.EntitiesOf(SpawnerGuns.Duck.ID).Count);
        Assert.Equal(own.Select(thing => thing.ResourceID), OwnThings().Select(thing => thing.ResourceID));

        // Asks the spawners for what they have made and is still alive, so the ducks and the
        // hatchback, spawned by the test, are not among them.
        static List<InteractableObject> OwnThings() => [.. Scene.FindAll<GameplayEntitySpawner>()
            .SelectMany(spawner => spawner.SpawnedEntities).OfType<InteractableObject>().Where(thing => thing.IsAlive())];
    }

    [Fact]
    public void AHeapComesBackWhole()
    {
        using var game = PlayedGame.StartIn();
        // While paused, the hundred crates stay inside one another at a single point. If restoring
        // took a crate already put back for an obstacle, fewer than a hundred would return.
        game.Sandbox.SetPause(true);
        for (int crate = 0; crate < 100; crate++)
            game.Spawn(Breakables.Crate, Spot);

        game.Service<SceneHandler>().MakeSave("Heap");
        game.LoadSave("Heap");
        Assert.Equal(100, PlayedGame.EntitiesOf(Breakables.Crate.ID).Count);
    }

    [Fact]
    public void APersonIsSavedWhereTheyHaveWalkedTo()
    {
        using var game = PlayedGame.StartIn();
        Humanoid walker = game.Spawn<Humanoid>(game.FirstTagged(ResourceTag.Human), Spot);
        game.TakeControlOf(walker);
        game.Hold(Key.D, 2f);
        game.TakeControlOf(game.Player);
        game.Service<SceneHandler>().MakeAutosave();

        Vector3 saved = Assert.Single(game.ReadSave(Autosave).InteractableObjectsSaveDatas).Position;
        // At least 2 units away proves that the walk took place. Otherwise a save of the spawn
        // point would pass the next check as well.
        Assert.InRange(Vector3.Distance(saved, Spot), 2f, 15f);
        Assert.InRange(Vector3.Distance(saved, PlayedGame.PositionOf(walker)), 0f, 0.1f);
    }

    /// <summary>
    /// Covers the frames between entering a scene and the ball's return, when the scene is still
    /// empty. An autosave written then would replace the good save with nothing.
    /// </summary>
    [Fact]
    public void NothingIsWrittenWhileASaveWaitsToBeRestored()
    {
        using var game = PlayedGame.StartIn();
        EnterWithAutosaveOfOneBall(game);
        // Tries again in every frame until the ball is back. The 600 frames only keep a failed
        // restore from looping for ever, and the last assertion then reports it.
        for (int frame = 0; Balls.Count == 0 && frame < 600; frame++)
        {
            Host.SetFocus(false);
            Host.SetFocus(true);
            Assert.False(game.Service<SceneHandler>().MakeSave("Yard").IsSaved);
            Assert.Single(SavedIds(game));
            game.RunFrames();
        }

        Assert.Single(Balls);
    }

    /// <summary>
    /// Each obstacle keeps the save from being restored for another reason, and each must end the
    /// same way: an empty scene and an untouched file.
    /// </summary>
    [Theory]
    [InlineData("no ads")]
    [InlineData("tutorial")]
    [InlineData("skip")]
    public void ASaveThatIsNotRestoredIsDroppedAndItsFileIsKept(string obstacle)
    {
        using var game = PlayedGame.StartIn();
        ((LocalProviders)OutsideServices.Current).Ads.Rewarded.HasFill = obstacle != "no ads";
        GameScenesService scenes = game.Service<GameScenesService>();
        game.Service<PersistentDataService>().SaveTutorialState(TutorialPhase.Spawning, obstacle != "tutorial");
        EnterWithAutosaveOfOneBall(game, skipsAd: obstacle == "skip");

        float start = Clock.RealTime;
        game.RunUntil(() => !game.Service<SceneHandler>().IsRestoring, seconds: 30f);
        // Compares two truths, so it checks both directions: without an ad to show the wait must
        // exceed 8.5 seconds, and in the other cases it must not.
        Assert.Equal(obstacle == "no ads", Clock.RealTime - start > 8.5f);
        Assert.Equal(obstacle == "tutorial", game.Sees("Your save is kept. It can be loaded once the tutorial is finished or skipped"));
        // Leaves time for a ball that is restored late, after the handler has said it is done.
        game.Run(3f);
        Assert.Empty(Balls);
        Assert.Equal([Ball.ID], SavedIds(game));

        game.Spawn(Breakables.Crate, Spot);
        Host.SetPaused(true);
        Host.SetPaused(false);
        game.Enter(game.ActiveScene!);
        Assert.Equal([Breakables.Crate.ID], SavedIds(game));
        // The first autosave of the new scene takes the name, so the save that was never restored
        // has to move aside instead of being overwritten.
        Assert.Equal([Ball.ID], SavedIds(game, Kept));
    }

    /// <summary>
    /// The number of balls tells the scenes apart, and no two of those compared at one time hold
    /// the same number. Each step builds on the files the last one left, so changing one count
    /// changes the expected lists after it.
    /// </summary>
    [Fact]
    public void ScenesWithoutANameAreKeptUntilFiveOthersHaveBeenLeft()
    {
        using var game = PlayedGame.StartIn();
        Assert.True(game.Service<SceneHandler>().MakeSave("Yard").IsSaved);
        BuildAndLeave(balls: 1);
        BuildAndLeave(balls: 2);
        // The scene with two balls became the autosave when it was left, and pushed the one with a
        // single ball to the first kept name.
        AssertKept((Autosave, 2), (Kept, 1));

        // The save for which a scene is left stays as it is.
        BuildAndLeave(balls: 3, next: Autosave);
        // The autosave with two is the one being loaded, so it keeps its name and the scene with
        // three goes to the next free number.
        AssertKept((Autosave, 2), (Kept, 1), (Kept + " 2", 3));

        // The autosave is carried on.
        BuildAndLeave(balls: 2, next: "Yard");
        // The scene began as the autosave with two, and two more make four under the same name.
        // Nothing had to move.
        AssertKept((Autosave, 4), (Kept, 1), (Kept + " 2", 3));

        // Whoever loads the same save again starts over.
        BuildAndLeave(balls: 4, next: "Yard");
        BuildAndLeave(balls: 5, next: "Yard");
        // Both scenes began from "Yard" and were left for it again, so the five replaced the four
        // as given up, and the autosave was not touched.
        AssertKept((Autosave, 4), (GivenUp, 5), (Kept, 1), (Kept + " 2", 3));

        // What an earlier scene has become leaves its place to the next.
        game.LoadSave(Kept);
        BuildAndLeave(balls: 5, next: Kept + " 2");
        // The kept scene of one grew by five and became the autosave with six. The former autosave
        // with four took over the name that this set free.
        AssertKept((Autosave, 6), (GivenUp, 5), (Kept, 4), (Kept + " 2", 3));

        // Clear all begins another scene, and an emptied one replaces none.
        game.Press(Key.F8);
        game.LoadSave(Autosave);
        game.Press(Key.F8);
        BuildAndLeave(balls: 7, next: GivenUp);
        // The cleared scene counts as new, so its seven became the autosave and the six moved to
        // number 3. The emptied scene left just before wrote nothing.
        AssertKept((Autosave, 7), (GivenUp, 5), (Kept, 4), (Kept + " 2", 3), (Kept + " 3", 6));

        // What was given up is a scene like any other once it is loaded. At last the oldest has to go.
        BuildAndLeave(balls: 3, next: GivenUp);
        BuildAndLeave(balls: 4, next: GivenUp);
        // Five given-up balls grew to eight, then from the same save to nine. The seven went to
        // number 4, and the eight took number 2 from the three balls, the oldest scene left.
        AssertKept((Autosave, 9), (GivenUp, 5), (Kept, 4), (Kept + " 2", 8), (Kept + " 3", 6), (Kept + " 4", 7));

        // What gets a name needs no autosave.
        game.LoadSave(Autosave);
        Assert.True(game.Service<SceneHandler>().MakeSave("Hall").IsSaved);
        // The nine balls now live in "Hall", so their autosave is gone while the kept ones stay.
        AssertKept((GivenUp, 5), (Kept, 4), (Kept + " 2", 8), (Kept + " 3", 6), (Kept + " 4", 7), ("Hall", 9));

        // Starting over takes no place from the others, though the window was left meanwhile.
        Build(balls: 1);
        Host.SetFocus(false);
        Host.SetFocus(true);
        // Losing focus has already written the nine and the new one as an autosave.
        Assert.Equal(10, SavedIds(game).Count());
        game.LoadSave("Hall");
        // Loading "Hall" again gives those ten up: they leave the autosave's name and replace the
        // five, so no kept scene is pushed out.
        AssertKept((GivenUp, 10), (Kept, 4), (Kept + " 2", 8), (Kept + " 3", 6), (Kept + " 4", 7), ("Hall", 9));

        void Build(int balls)
        {
            for (int ball = 0; ball < balls; ball++)
            {
                game.Choose(Ball, Spot + Vector3.Right * 2f * ball);
                game.PressAndSpawn();
            }
        }

        // The save to load is read before the scene is left, so it holds what the file held before
        // leaving could change it. Without a name the location is entered afresh.
        void BuildAndLeave(int balls, string? next = null)
        {
            Build(balls);
            game.Enter(game.ActiveScene!, next is null ? null : game.ReadSave(next));
            game.WaitUntilPlayable();
        }

        // Expects the full list in the order the service gives it. "Yard" was saved empty at the
        // start and closes every list.
        void AssertKept(params (string Name, int Balls)[] saves) => Assert.Equal(
            [.. saves, ("Yard", 0)],
            game.Service<FileManagementService>().GetLocationSaveFiles(game.ActiveScene!.ID)
                .Select(save => (save.SaveName, SavedIds(game, save.SaveName).Count())));
    }

    /// <summary>
    /// The new wall has the same ID and place as the saved one, and only its yaw differs. If
    /// turning did not count as a change, no autosave would be written.
    /// </summary>
    [Fact]
    public void AWallThatIsRebuiltTheOtherWayRoundIsAutosaved()
    {
        using var game = PlayedGame.StartIn();
        game.Spawn(Fixtures.Barrier, Spot);
        game.Service<SceneHandler>().MakeSave("Wall");
        EntityRemoval.Remove(Assert.Single(PlayedGame.EntitiesOf(Fixtures.Barrier.ID)));
        game.RunFrames();
        game.Spawn(Fixtures.Barrier, Spot, yaw: 90f);
        game.Enter(game.ActiveScene!);
        Assert.Equal([Fixtures.Barrier.ID], SavedIds(game));
    }

    [Fact]
    public void WhenTheDiskRefusesTheAutosaveThePlayerStaysUntilTheyChooseToLoseIt()
    {
        using var game = PlayedGame.StartIn();
        string saves = game.Service<FileManagementService>().LOCATIONS_SAVES_FOLDER_ROOT_PATH;
        // A plain file occupies the autosave's path, so writing it must fail. It is closed at
        // once, so that no open handle is the cause.
        File.Create(Path.Combine(saves, game.ActiveScene!.ID, Autosave)).Dispose();
        game.Spawn(Ball, Spot);
        game.Press(Key.Escape);
        game.Click("Main menu");
        game.Click("No");
        game.Run(1f);
        Assert.Single(Balls);

        // Closing the window goes through the same question as the menu, and declining must cancel
        // the quit.
        Host.RequestClose();
        game.Click("No");
        Assert.False(Host.IsQuitRequested);

        game.Click("Main menu");
        game.Click("Yes");
        game.WaitFor("PLAY");
    }

    [Fact]
    public void ADriverComesBackBesideTheVehicleAndAHooliganWithOneBat()
    {
        using var game = PlayedGame.StartIn();
        Vehicle chair = game.Spawn<Vehicle>(RocketChair.Entry, Spot);
        game.Run(1f);
        game.Choose(CharactersContent.Citizen, chair.Root.Position + Vector3.Up * 0.5f).SpawnWithAI = false;
        game.PressAndSpawn();
        game.RunUntil(() => chair.Driver is not null);
        // Far from the chair, so that the hooligan has no part in what happens there.
        game.Spawn(CharactersContent.Hooligan, Spot + Vector3.Right * 60f);
        // The list pattern matches only when there is exactly one bat and someone holds it.
        game.RunUntil(() => PlayedGame.EntitiesOf(MeleeWeapons.Bat.ID) is [MeleeWeapon { IsGrabbed: true }]);

        game.Service<SceneHandler>().MakeSave("Yard");
        Vector3 driver = game.ReadSave("Yard").InteractableObjectsSaveDatas
            .Single(saved => saved.ResourceID == CharactersContent.Citizen.ID).Position;
        // Height is left out, so only the distance on the ground counts. At least 0.9 means beside
        // the chair and not in it.
        Assert.InRange(Vector3.Distance(driver with { Y = 0f }, Spot), 0.9f, 3f);

        game.LoadSave("Yard");
        game.Run(1f);
        // An upward axis of 0.95 allows a tilt of about 18 degrees. A driver restored inside the
        // chair would push it over.
        Assert.InRange(Scene.Find<Vehicle>()!.Root.Up.Y, 0.95f, 1.01f);
        // The hooligan brings a bat of his own, so one saved separately as well would make two.
        Assert.Single(PlayedGame.EntitiesOf(MeleeWeapons.Bat.ID));
    }

    /// <summary>
    /// Of six records five must be skipped: an unknown ID, none at all, the ID of a scene, a
    /// position near the limit of a float, and the player. Only the ball at x = 4 is left.
    /// </summary>
    [Fact]
    public void RecordsThatMakeNoSenseAreSkippedAndTheRestIsRestored()
    {
        using var game = PlayedGame.StartIn();
        LocationSaveData save = FlatJson.Read<LocationSaveData>($$"""
            { "InteractableObjectsSaveDatas": [
                { "ResourceID": "no such thing" }, { }, { "ResourceID": "{{game.ActiveScene!.ID}}" },
                { "ResourceID": "{{Ball.ID}}", "Position": { "x": 3e38, "y": 0, "z": 0 } },
                { "ResourceID": "{{Ball.ID}}", "Position": { "x": 4, "y": 1, "z": -20 } },
                { "ResourceID": "{{game.Player.ResourceID}}", "Position": { "x": 8, "y": 0, "z": -20 } } ] }
            """);

        game.Finish(game.Service<SceneHandler>().LoadSave(save));
        game.Run(0.5f);

        Assert.Equal(5, game.CountLines("[SceneHandler] SKIP"));
        Assert.Equal(1, game.CountLines("1/6 spawned"));
        Assert.Equal(4f, Assert.Single(Balls).Root.Position.X, 0.01f);
    }

    [Fact]
    public void HostileNamesAndAnUnwritableFolderAreReportedAndChangeNoSave()
    {
        using var game = PlayedGame.StartIn();
        SceneHandler handler = game.Service<SceneHandler>();
        string saves = game.Service<FileManagementService>().LOCATIONS_SAVES_FOLDER_ROOT_PATH;
        handler.MakeAutosave();
        handler.MakeSave("Good");
        File.Create(Path.Combine(saves, game.ActiveScene!.ID, "Blocked")).Dispose();
        game.Spawn(Ball, Spot);
        // Taken after the ball was added, so the scene differs from both saves and a write that
        // should not happen would change their contents.
        Dictionary<string, string> before = Snapshot();

        // Covers empty and blank names, paths that lead elsewhere, the game's own names in any
        // case, a device name of Windows, one that is too long, and one whose path is taken by a
        // file.
        foreach (string name in new[] { "", "  ", "..", "../x", "a/b", @"a\b", "AUTOSAVE", "autosave", "earlier autosave 2", GivenUp, "CON", new('x', 300), "Blocked" })
            Assert.False(string.IsNullOrEmpty(handler.MakeSave(name).Problem), $"\"{name}\" was saved.");

        Assert.Equal(before, Snapshot());

        // Maps each path to its text, so a new, missing or altered file makes the two snapshots
        // differ.
        Dictionary<string, string> Snapshot() =>
            Directory.GetFiles(saves, "*", SearchOption.AllDirectories).ToDictionary(path => path, File.ReadAllText);
    }

    /// <summary>
    /// Loads the scene directly and returns as soon as the old one is gone, without waiting for the
    /// restore, so callers can watch or hinder it.
    /// </summary>
    private static void EnterWithAutosaveOfOneBall(PlayedGame game, bool skipsAd = false)
    {
        game.Spawn(Ball, Spot);
        game.Service<SceneHandler>().MakeAutosave();

        // Given up for the autosave, and so no part of it.
        game.Spawn(Breakables.Crate, Spot + Vector3.Right * 3f);
        // Fetched before loading, because afterwards the service would be that of the new scene
        // and its end could not be awaited.
        SceneHandler left = game.Service<SceneHandler>();
        game.Service<GameScenesService>().LoadSceneByID(game.ActiveScene!.ID, save: game.ReadSave(Autosave), skipsAd: skipsAd);
        game.RunUntil(() => !left.IsAlive());
    }

    /// <summary>
    /// Reads the file anew on each call, so it shows what is on disk at that moment and not what
    /// the scene holds.
    /// </summary>
    private static IEnumerable<string?> SavedIds(PlayedGame game, string saveName = Autosave) =>
        game.ReadSave(saveName).InteractableObjectsSaveDatas.Select(saved => saved.ResourceID);

    /// <summary>
    /// Leaves out people, who move by themselves, and clothes, so that only things expected to lie
    /// still are compared.
    /// </summary>
    private static List<(string, Pose)> Loose() =>
    [
        .. Scene.FindAll<InteractableObject>()
            .Where(entity => entity is not (Humanoid or Cloth))
            .Select(entity => (entity.ResourceID, entity.Root.Pose)),
    ];
}
