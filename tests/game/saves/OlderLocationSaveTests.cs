/*
 * Saves the "older-plane" location and brings it back through the running game. Most tests give a
 * LocationSaveData to Restore, which sets LoadFromSave, reloads the location and waits until the
 * new scene's LocationLoader has rebuilt the objects. The records come from the autosave, from the
 * current RuntimeLocationData or from Record. The last two tests leave that path and check
 * LocationDataManager and the list of gameplay scenes.
 */
namespace Tarnwick.Gameplay.Tests;

using CodeBase.Infrastructure.Services;
using Tarnwick.Data.Older;
using LocationLoader = Game.Older.LocationLoader;

public sealed class OlderLocationSaveTests : IDisposable
{
    private readonly PlayedGame _game = PlayedGame.StartAt("older-plane");

    public void Dispose() => _game.Dispose();

    private LocationsService Locations => _game.Service<LocationsService>();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void LosingFocusOrClosingSavesWhatWasSpawnedAndItComesBackWhereItWas(bool closes)
    {
        // Frozen 2 units up, so the later check of its place also proves that it came back frozen;
        // otherwise it would have fallen during the run.
        _game.SpawnProp(OlderProps.Anvil, new Vector3(3f, 2f, 5f)).Freeze();
        _game.SpawnProp(OlderProps.Crate, new Vector3(-3f, 0.1f, 5f));
        // Destroyed before the save, so it must not appear among the restored objects.
        _game.SpawnProp(OlderProps.OilDrum, new Vector3(0f, 0.1f, 8f)).Destroy();
        // Each case changes one state only: false takes the focus away without a pause, and true
        // pauses while the focus stays.
        Host.SetPaused(closes);
        Host.SetFocus(closes);

        List<LocationObject> restored = Restore(ReadAutosave());
        _game.Run(1f);

        // The restored list follows the order of spawning: first the frozen anvil, then the loose
        // crate.
        Assert.Equal([true, false], restored.Select(prop => prop.IsFreezed));
        Assert.InRange(Vector3.Distance(restored[0].Root.Position, new Vector3(3f, 2f, 5f)), 0f, 0.05f);
        Assert.True(restored[1].Bodies[0] is { UsesGravity: true, DetectsCollisions: true });
        // Restored objects must be known to the next save, once each, or a second reload would
        // lose or double them.
        Assert.Equal(2, _game.Service<RuntimeLocationData>().GetSaveLocationData().InteractableObjectsSaveDatas.Count);
    }

    [Fact]
    public void ARecordThatCannotBeRestoredIsSkippedAndTheRestComesAlive()
    {
        // Leaves the oil drum with a known ID but nothing to load, which is a different failure
        // from an unknown ID.
        Assets.ByAddress.Unregister(OlderProps.OilDrum.InteractableObjectReference.Address!);
        LocationSaveData save = _game.Service<RuntimeLocationData>().GetSaveLocationData();
        // Only the crate and the ball can be restored. Between them stand an unknown ID, the drum
        // without its asset, a creature and a position that is not a number, so a failure must not
        // end the loop.
        save.InteractableObjectsSaveDatas =
        [
            Record(OlderProps.Crate.ID, new Vector3(0f, 3f, 5f)), Record("unknown", Vector3.Zero),
            Record(OlderProps.OilDrum.ID, Vector3.One), Record(OlderCreatures.Hen.ID, -Vector3.One),
            Record(OlderProps.Anvil.ID, new Vector3(float.NaN)), Record(Data.Sandbox.TestBalls.Ball.ID, new Vector3(4f, 3f, 5f)),
        ];

        List<LocationObject> restored = Restore(save);
        _game.Run(2f);

        Assert.Equal(2, restored.Count);
        // Both start 3 units up. Being below 1.5 after two seconds shows that their physics runs,
        // and the lower bound shows that the ground holds them.
        Assert.All(restored, prop => Assert.InRange(prop.Bodies[0].Position.Y, -0.1f, 1.5f));
    }

    [Fact]
    public void ABlackHoleComesBackAtItsOwnHeight()
    {
        Transform hole = _game.SpawnProp(OlderHazards.BlackHole, new Vector3(0f, 0f, 40f)).Root;
        // Lets the hole reach its resting height before that is recorded. If restoring raised it
        // again from there, the comparison would fail.
        _game.Run(3f);
        float height = hole.Position.Y;

        LocationObject restored = Assert.Single(Restore(_game.Service<RuntimeLocationData>().GetSaveLocationData()));
        _game.Run(3f);

        Assert.Equal(height, restored.Root.Position.Y, 0.1f);
    }

    [Fact]
    public void ASaveOfAnotherLocationIsNotRestored()
    {
        // The crate's record is good in itself, so the foreign location ID is the only reason for
        // the list to stay empty.
        Locations.LoadFromSave = new LocationSaveData
        {
            LocationResourceID = "elsewhere",
            InteractableObjectsSaveDatas = [Record(OlderProps.Crate.ID, Vector3.One)],
        };
        Locations.ReloadLocation();
        _game.Run(1f);

        Assert.Empty(Scene.Find<LocationLoader>()!.RestoredInteractableObjects);
    }

    [Fact]
    public void TheOldestStoreReadsBackWhatItWroteAndRefusesANameThatLeavesItsFolder()
    {
        var places = new LocationData { InteractiveObjectPlaces = [new InteractiveObjectData(7, Vector3.One, Quaternion.Identity)] };
        var yard = new LocationDescriptor(1, "Yard", places);
        // A location that was never saved gives null and not an exception.
        Assert.Null(LocationDataManager.LoadLocationData(yard));

        LocationDataManager.SaveLocationData(yard);

        InteractiveObjectData place = Assert.Single(LocationDataManager.LoadLocationData(yard)!.InteractiveObjectPlaces);
        Assert.Equal((7, Vector3.One), (place.ResourceID, place.Position));
        // The first name climbs out of the folder. The second stays inside it and has to be
        // refused all the same.
        foreach (string name in (string[])["../Yard", "preferences"])
            Assert.Throws<IOException>(() => LocationDataManager.SaveLocationData(new LocationDescriptor(2, name, places)));
    }

    [Fact]
    public void TheOldestListNamesScenesThatExist()
    {
        IEnumerable<GameplayScene> scenes =
            Assets.ByPath.Load<LocationDesctiptorsContainer>(LocationDesctiptorsContainer.Path)!.GameplayScenes;

        // Also shows that the list is not empty, since Assert.All passes on an empty one.
        Assert.Contains(scenes, scene => scene.SceneName == "Plane");
        Assert.All(scenes, scene => Assert.NotNull(Assets.ByAddress.Load<SceneAsset>(scene.Scene.Address!)));
    }

    /// <summary>
    /// The rotation is set because a default quaternion is all zeros, which is no rotation. Scale
    /// is left unset.
    /// </summary>
    private static InteractableObjectSaveData Record(string id, Vector3 position) =>
        new() { ResourceID = id, Position = position, Rotation = Quaternion.Identity };

    /// <summary>
    /// Assert.Single also checks that the location has exactly one save.
    /// </summary>
    private LocationSaveData ReadAutosave() =>
        Assert.Single(_game.Service<FileManagementService>().GetLocationSaveFiles(Locations.CurrentLocation!.ID)).GetLocationSaveData();

    private List<LocationObject> Restore(LocationSaveData save)
    {
        Locations.LoadFromSave = save;
        Locations.ReloadLocation();
        // The reload needs some frames to bring in the new scene, so the loader is looked up only
        // after them and then awaited until it has finished.
        _game.RunFrames(3);
        LocationLoader loader = Scene.Find<LocationLoader>()!;
        _game.RunUntil(() => !loader.IsRestoring);
        return loader.RestoredInteractableObjects;
    }
}
