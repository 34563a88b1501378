/*
 * Plays the older game's spawning page through keys, clicks and camera aim, and checks what the
 * spawner tool and the scene hold afterwards. OpenPage starts the game, opens the page and hands
 * out a function that names spots on the ground. Choose switches the category, while Place and
 * Made trigger a spawn and return the object that was not in the scene before. Keys change modes
 * that last, so the steps of a test build on one another and cannot be reordered freely.
 */
namespace Tarnwick.Scenarios;

using Game.InteractiveSystem;
using Game.Older;
using Tarnwick.Data.Older;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

public sealed class SpawnPageScenarios
{
    /// <summary>
    /// Looked up again at each use, so no reference to a tool from an earlier game is kept; without
    /// a tool in the scene, using the result throws.
    /// </summary>
    private static SpawnerTool Spawner => Scene.Find<SpawnerTool>()!;

    [Scenario("older-spawning")]
    public void APlayerPicksSpawnsTurnsAndDeletes()
    {
        using PlayedGame game = OpenPage(out Func<float, float, Vector3> ground);
        game.Press(Key.E);
        game.LookAt(ground(6f, 0f));
        AwaitCardPictures(game);
        game.Picture("characters");
        game.Press(Key.P);
        game.RunFrames(2);
        game.Press(Key.R);
        // Y changes the team for what is placed next: after this press the person comes out red,
        // and after the second press blue.
        game.Press(Key.Y);
        ICharacter red = Place(game, ground(7f, -2f)).GetInteractive<ICharacter>()!;
        game.Press(Key.Y);
        InteractableObject blue = Place(game, ground(7f, 2f));
        Assert.Contains(TargetTag.RedTeam, red.TargetTags);
        Assert.Contains(TargetTag.BlueTeam, blue.GetInteractive<ITarget>()!.TargetTags);
        game.LookAt(ground(6f, 0f));
        game.Picture("teams");
        game.Press(Key.P);

        Choose(game, "Weapons");
        game.Press(Key.T);
        game.RunUntil(() => game.OlderPlayer.OwnBody!.GetInteractive<ICharacter>()!.HasGrabbable);
        game.LookAt(red.TargetAimRoot.Position);
        // G hands the weapon to whoever the spawner has as its Grabber, so the aim at the red
        // person must have registered before the key is pressed.
        game.RunUntil(() => Spawner.Grabber is not null);
        game.Picture("weapons");
        game.Press(Key.G);
        game.RunUntil(() => red.HasGrabbable);

        Choose(game, "Vehicles");
        game.Press(Key.O);
        // One press of O should turn the vehicle by a quarter; the 3 degrees leave room for it to
        // move a little once it is spawned.
        Assert.Equal(90f, Place(game, ground(2f, -16f)).Root.Rotation.Angles.Y, tolerance: 3f);
        game.RunFrames();
        Transform ghost = Spawner.Ghost!;
        // The bounds' centre is relative to the ghost, so it is rotated and then added to the
        // ghost's position. The camera still aims where a vehicle was just placed, and the empty
        // overlap shows that the ghost has moved clear of it.
        Vector3 middle = ghost.Position + ghost.Rotation * Spawner.EntityBounds.Center;
        Assert.Empty(Overlap.Box(middle, Spawner.EntityBounds.Extents, ghost.Rotation, Spawner._propsLayerMask, Triggers.Ignore));
        game.Press(Key.I);
        game.Press(Key.R);
        Assert.Equal(EntityType.Helicopter, Spawner.SpawningResource!.EntityType);
        // This spot is 4 m behind the place where the page was opened and 22 m to its right, yet
        // the ghost must stay 5 to 30 m from the camera.
        game.LookAt(ground(-4f, 22f));
        Assert.InRange(Vector3.Distance(Spawner.Ghost!.Position, game.View.Position), 5f, 30f);
        AwaitCardPictures(game);
        game.Picture("vehicles");

        Choose(game, "Building");
        InteractableObject lower = Place(game, ground(0f, -3f));
        // The aim is 1.25 m above the lower block's root, but the upper block must land exactly 1
        // m above it, which shows the snapping.
        InteractableObject upper = Place(game, lower.Root.Position + Vector3.Up * 1.25f);
        VectorAssert.Near(lower.Root.Position + Vector3.Up, upper.Root.Position, within: 0.01f);
        game.Picture("blocks");

        game.Press(Key.X);
        game.LookAt(upper.Root.Position + Vector3.Up / 2f);
        game.Picture("deleting");
        game.Press(MouseButton.Left);
        game.RunUntil(() => !upper.IsAlive());
        game.Press(Key.Z);
        game.RunUntil(() => Spawner.Ghost is not null);

        Assert.False(IsLooking(blue));
        game.Press(Key.B);
        Assert.True(IsLooking(blue));
        game.Press(Key.N);
        Assert.False(IsLooking(blue));

        // A fighter counts as looking for a fight while a TargetCollector is found among its
        // children; B should bring that about and N should end it.
        static bool IsLooking(InteractableObject fighter) => fighter.GetInChildren<TargetCollector>() is not null;
    }

    [Fact]
    public void ThePageFoldsHidesAndKeepsItsChoice()
    {
        using PlayedGame game = OpenPage(out _);

        // A person cannot be put into a hand, and still comes as a person, who looks for a fight.
        Assert.Contains(TargetTag.Player, Made(game, () => game.Press(Key.T)).GetInChildren<TargetCollector>()!.AllowedTags);

        game.Press(Key.M);
        game.Click("Props");
        game.WaitFor("STEEL DRUM");
        game.Click("STEEL DRUM");
        Assert.Same(OlderProps.OilDrum, Spawner.SpawningResource);

        // A second click on the same category folds its cards away, and the click on Cards brings
        // them back.
        game.Click("Props");
        Assert.False(game.Sees("STEEL DRUM"));
        game.Click("Cards");
        Assert.True(game.Sees("STEEL DRUM") && !game.Sees("Show the cards"));
        game.Press(Key.H);
        // Hiding leaves the ghost in place but inactive, whereas leaving the page with Tab below
        // takes it away altogether, hence the null check there. The chosen drum has to outlast
        // both.
        Assert.False(game.Sees("STEEL DRUM") || Spawner.Ghost!.SceneObject.IsActive);

        game.Press(Key.Tab);
        game.Run(0.2f);
        Assert.Null(Spawner.Ghost);
        game.Press(Key.Tab);
        game.RunUntil(() => Spawner.Ghost is { SceneObject.IsActive: true });
        Assert.StartsWith(OlderProps.OilDrum.ResourceName, Made(game, () => game.Press(Key.F)).SceneObject.Name);
    }

    [Fact]
    public void EveryEntryHasACardAGhostWithABoxAndIsSavedUnlessItIsAlive()
    {
        using PlayedGame game = OpenPage(out Func<float, float, Vector3> ground);
        UISpawnPanel page = Scene.Find<UISpawnPanel>()!;
        // Each category is opened once before the cards are gathered, and inactive cards are
        // included because the other categories are not showing by then.
        foreach (UIHighlightedButton category in page._spawnSubPanels.Keys)
        {
            category.SimulateClick();
            game.RunUntil(() => category.IsHighlighted);
        }

        List<UIEntityItemButton> cards = page.GetAllInChildren<UIEntityItemButton>(includeInactive: true);
        game.LookAt(ground(25f, 0f));
        // Faults are collected rather than asserted one at a time, so a single run names all the
        // entries that fail.
        List<string> faults = [];
        List<ResourceEntity> entries = Assets.ByPath.LoadAll<ResourceEntity>("StaticData/Entities");
        foreach (ResourceEntity entry in entries.Where(UISpawnWeaponsSubPanel.IsOffered))
        {
            // The wait for a different ghost keeps the checks below from measuring the previous
            // entry's ghost and box.
            Transform? before = Spawner.Ghost;
            Spawner.SetSpawningResource(entry);
            game.RunUntil(() => Spawner.Ghost is { } ghost && ghost != before);
            Vector3 box = Spawner.EntityBounds.Size;
            if (!cards.Exists(card => card.Resource == entry))
                faults.Add($"{entry.ResourceName} has no card");
            // The product is zero as soon as one side is, so a flat box is a fault too.
            if (box.X * box.Y * box.Z <= 0f)
                faults.Add($"{entry.ResourceName} has no box");
            if (entry.Vehicle && Spawner.Ghost!.Position.Y < -0.05f)
                faults.Add($"{entry.ResourceName} is sunk into the ground");
            if (Spawner.Ghost!.GetInChildren<Visual>() is null)
                faults.Add($"{entry.ResourceName} has no ghost");

            InteractableObject made = Made(game, Spawner.SpawnOnPlace);
            game.RunFrames(3);
            LocationSaveData save = game.Service<RuntimeLocationData>().GetSaveLocationData();
            bool isSaved = save.InteractableObjectsSaveDatas.Concat(save.VehicleSaveData).Any(record => record.ResourceID == entry.ID);
            // Living things must not be saved and everything else must be, so equal values mean a
            // fault: an unsaved drum gives false and false, reported as lost, and a saved person
            // gives true and true, reported as saved. Objects already gone after three frames are
            // not judged.
            if (made.IsAlive() && isSaved == (made.HasInteractive<ICharacter>() || made.HasInteractive<ISkibidi>()))
                faults.Add($"{entry.ResourceName} is {(isSaved ? "saved" : "lost")}");
            made.IfAlive()?.Destroy();
            game.RunFrames();
        }

        Assert.True(faults.Count == 0, string.Join(", ", faults));
    }

    /// <summary>Also gives a way to name a spot on the ground, by how far ahead of the camera and how far to its right.</summary>
    private static PlayedGame OpenPage(out Func<float, float, Vector3> ground)
    {
        var game = PlayedGame.StartAt("older-plane");
        game.Run(0.5f);
        game.Press(Key.Tab);
        game.RunUntil(() => Spawner.Ghost is not null);
        game.Hold(Key.W, seconds: 0.3f);

        (Vector3 below, Vector3 forward) = (game.View.Position with { Y = 0f }, (game.View.Forward with { Y = 0f }).Normalized);
        // The camera's place and heading are captured once, so the spots stay put when the camera
        // turns later. The heading is flattened and normalized to make the arguments metres along
        // the ground; ground(7f, -2f) is 7 m ahead and 2 m to the left.
        ground = (ahead, aside) => below + forward * ahead + Vector3.Cross(Vector3.Up, forward) * aside;
        return game;
    }

    /// <summary>
    /// Waits until the chosen resource changes, so the category must be one whose selection
    /// replaces the current resource.
    /// </summary>
    private static void Choose(PlayedGame game, string category)
    {
        ResourceEntity? before = Spawner.SpawningResource;
        game.RunFrames(2);
        // Digit keys follow the order of the categories: index 0 is Digit1 and index 2 is Digit3.
        // The name must exist, as FindIndex gives -1 otherwise.
        game.Press(Key.Digit1 + Scene.Find<UISpawnPanel>()!._categories.FindIndex(one => one.Name == category));
        game.RunUntil(() => Spawner.SpawningResource != before);
        AwaitCardPictures(game);
    }

    /// <summary>A card's picture is ordered when it is first drawn, and a scenario draws only for its own pictures.</summary>
    private static void AwaitCardPictures(PlayedGame game)
    {
        game.RunFrames(3);
        // Without a window nothing is drawn and the textures would not arrive, so waiting for them
        // would not end well.
        if (TestEngine.Window is not null)
            game.RunUntil(() => Scene.FindAll<UIEntityItemButton>().TrueForAll(card => card._avatar.Texture is not null));
    }

    private static InteractableObject Place(PlayedGame game, Vector3 at)
    {
        game.LookAt(at);
        return Made(game, () => game.Press(MouseButton.Left));
    }

    private static InteractableObject Made(PlayedGame game, Action spawn)
    {
        // The list has to be taken before the spawn, since the new object is recognised only by
        // its absence from it. If several appear at once, the first one found is returned.
        List<InteractableObject> before = Scene.FindAll<InteractableObject>();
        spawn();
        game.RunUntil(() => Scene.FindAll<InteractableObject>().Except(before).Any());
        return Scene.FindAll<InteractableObject>().Except(before).First();
    }
}
