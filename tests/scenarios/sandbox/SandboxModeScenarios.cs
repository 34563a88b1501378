/*
 * Checks the sandbox's rules in a running game: flight, spawning, handing things over, taking
 * control, resetting the player and clearing the location. A test usually aims the camera with
 * Choose or Overview, presses a key and looks at the resulting objects, since the spawn, delete
 * and control keys act on what lies under the view. Choose activates the spawn tool, while
 * PointControlToolAt swaps it for the control tool. PressAndSpawn returns only after the tool has
 * reported the end of a spawn, so the new object can be looked up at once.
 */
namespace Tarnwick.Scenarios;

using CodeBase.Gameplay.Entities.Building;
using CodeBase.Gameplay.GameplayControllers;
using CodeBase.Gameplay.Sandbox;
using CodeBase.Infrastructure.Installers;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.Player;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Data;
using Tarnwick.Data.Building;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Providers;
using static SandboxMoves;

public sealed class SandboxModeScenarios
{
    /// <summary>
    /// Read from the main camera on each access, so comparisons use its present position.
    /// </summary>
    private static Transform View => Camera.Main!.Transform;

    [Scenario("sandbox-flight")]
    public void TabTakesOffAndTheCameraFliesAlsoWhileTimeStandsStill()
    {
        using var game = PlayedGame.StartIn();
        IInteractable? body = game.Controlled;
        game.Press(Key.Tab);
        // The second Tab follows at once and must not undo the first: the player still ends up in
        // sandbox mode.
        game.Press(Key.Tab);
        Assert.IsType<SandboxInteractable>(game.Controlled);

        game.FlyTo(new Vector3(0f, 10f, -40f), new Vector3(0f, 10f, 0f));
        game.Run(1f);
        game.Hold(Key.W, 1f);
        game.Hold(Key.E, 0.5f);
        // The view is level along Z, so one second of W leads from -40 to -32 and half a second of
        // E from 10 to 14, which is 8 units per second both ways.
        Assert.InRange(Vector3.Distance(new Vector3(0f, 14f, -32f), View.Position), 0f, 0.5f);
        game.Picture("flying");

        InteractableObject ball = game.Spawn(Ball, new Vector3(0f, 20f, -20f));
        game.Sandbox.SetSlow(true);
        game.Run(0.5f);
        Assert.Equal(TimeService.SlowScale, Clock.Scale);
        game.Press(Key.Slash);
        // Pausing replaces slow motion; the two states don't hold together.
        Assert.Equal((true, false), (game.Sandbox.IsPaused, game.Sandbox.IsSlowed));

        float height = ball.Root.Position.Y;
        game.Hold([Key.LeftShift, Key.S], 0.5f);
        Assert.InRange(View.Position.Z, 7f, 14f);
        // The ball was falling, so an unchanged height proves that time stood still while the
        // camera moved.
        Assert.Equal(height, ball.Root.Position.Y, 0.02f);

        game.Press(Key.Tab);
        Assert.Same(body, game.Controlled);
        // Leaving the sandbox ends the pause as well, without another press of Slash.
        Assert.Equal(1f, Clock.Scale);
    }

    [Scenario("sandbox-spawn")]
    public void FSpawnsOneThingAtTheMarkerIAndOTurnItAndXDeletesIt()
    {
        using var game = PlayedGame.StartIn();
        SandboxSpawnerTool tool = game.Choose(Ball, Spot);
        // Pausing, slowing and activating over and over must not make the tool listen to its keys
        // several times. If it did, the turns below would miss 90 degrees or one F would spawn
        // several balls.
        for (int toggle = 0; toggle < 6; toggle++)
        {
            game.Press(Key.Slash);
            game.Sandbox.SetSlow(toggle % 2 == 0);
            tool.Activate();
        }

        game.Sandbox.SetPause(false);
        game.Press(Key.O);
        game.Press(Key.O);
        game.Press(Key.I);
        game.Run(1f);
        game.Picture("marker");
        Assert.Same(game.Finish(Ball.LoadIcon())!.Texture, tool._itemIconRenderer.Material!.Texture);
        game.PressAndSpawn();
        InteractableObject ball = Assert.Single(Balls);
        // An entity's own SpawnOffset is added to the aimed point, so the ball isn't expected
        // exactly at Spot.
        Assert.InRange(Vector3.Distance(Spot + Ball.SpawnOffset, ball.Root.Position), 0f, 0.05f);
        Assert.Equal(90f, ball.Root.Forward.Yaw, 1f);
        game.Run(0.15f);
        game.Picture("spawned");

        game.Press(Key.X);
        game.RunFrames();
        Assert.Empty(Balls);

        // From here the camera looks steeply up into the air, where there is nothing to stand on.
        // A plain key press with a fixed wait is used because PressAndSpawn would run on until a
        // spawn ends.
        game.FlyTo(Spot + Overlook, Spot + Vector3.Up * 50f);
        game.Press(Key.F);
        game.Run(0.2f);
        Assert.Empty(Balls);

        var own = (Humanoid)game.Sandbox.LastBindedInteractable!;
        game.Overview(own.Root.Position + Vector3.Up);
        game.Press(Key.X);
        game.RunFrames();
        // X spares the player's own body even when aimed straight at it.
        Assert.True(own.IsAlive());
    }

    [Fact]
    public void AScenePutTogetherInPauseHangsThereUntilTimeRunsAgain()
    {
        using var game = PlayedGame.StartIn();
        ResourceEntity weapon = game.FirstTagged(ResourceTag.Weapon);
        game.Press(Key.Slash);
        game.Choose(weapon, Spot);
        game.PressAndSpawn();
        game.Run(1f);
        InteractableObject hanging = Assert.Single(PlayedGame.EntitiesOf(weapon.ID));
        // Spawning works in pause, but the weapon stays slightly above the ground. Only after time
        // runs again does it drop to between 0 and 0.05.
        Assert.InRange(hanging.Root.Position.Y, 0.1f, 0.2f);

        game.Press(Key.Slash);
        game.Run(1f);
        Assert.InRange(hanging.Root.Position.Y, 0f, 0.05f);
    }

    [Fact]
    public void AStickmanThatShipsWithTheGameIsSpawnedFromItsSave()
    {
        using var game = PlayedGame.StartIn();
        game.Choose(game.Service<StaticDataService>().GetAllStickmanEntities()[0], Spot);
        game.PressAndSpawn();
        Assert.Single(Scene.FindAll<Humanoid>(), person => person.IsStickman);
    }

    [Scenario("sandbox-hand-over")]
    public void WeaponsGoToThePlayerWithTAndToWhoeverIsUnderTheMarkerWithF()
    {
        using var game = PlayedGame.StartIn();
        var own = (Humanoid)game.Controlled!;
        // The tool keeps this setting for the spawn that follows. Without AI, the person doesn't
        // walk away from the marker.
        game.Choose(game.FirstTagged(ResourceTag.Human), Spot).SpawnWithAI = false;
        game.PressAndSpawn();
        Humanoid other = Scene.FindAll<Humanoid>().Single(person => person != own);

        // The second weapon meets hands that already hold the first, so this round also checks
        // that the old one is replaced.
        foreach (ResourceEntity weapon in new[] { game.FirstTagged(ResourceTag.Weapon), MeleeWeapon(game) })
        {
            game.Run(0.5f);
            // A point 1.2 above Spot lies on the body of the person standing there, and not on the
            // ground.
            Assert.True(game.Choose(weapon, Spot + Vector3.Up * 1.2f).CanSpawnToHumanoid);
            game.PressAndSpawn();
            game.PressAndSpawn(Key.T);
            // F served the person under the marker and T the player, so both must hold the same
            // kind of weapon.
            Assert.All([own, other], person => Assert.Equal(weapon.ID, (person.CurrentGrabbedObject as InteractableObject)?.ResourceID));
        }

        game.Choose(game.FirstTagged(ResourceTag.Cloth), Spot + Vector3.Up * 1.2f);
        game.PressAndSpawn();
        Assert.Contains(other.EquippedClothes, cloth => cloth.ResourceID == game.FirstTagged(ResourceTag.Cloth).ID);
        game.Run(1f);
        game.Picture("armed");
    }

    [Scenario("sandbox-control")]
    public void GTakesOverWhatHasAControllerAndTabFindsTheWayBack()
    {
        using var game = PlayedGame.StartIn();
        IInteractable? own = game.Controlled;
        Humanoid person = game.Spawn<Humanoid>(game.FirstTagged(ResourceTag.Human), Spot);
        person.DeactivateAI();
        InteractableObject ball = game.Spawn(Ball, Spot + Vector3.Right * 5f);
        InteractableObject gun = game.Spawn(game.FirstTagged(ResourceTag.Weapon), Spot + Vector3.Left * 5f);
        game.Run(2f);

        // A gun has nothing to control, so G must leave the sandbox active.
        PointControlToolAt(game, gun.Rigidbody!.Position);
        game.Press(Key.G);
        Assert.True(game.Sandbox.IsActive);

        PointControlToolAt(game, person.Root.Position + Vector3.Up * 1.2f);
        game.Picture("highlight");
        game.Press(Key.G);
        Assert.Same(person, game.Controlled);
        Assert.False(game.Sandbox.IsActive);

        game.Run(1f);
        PointControlToolAt(game, ball.Root.Position);
        game.Press(Key.G);
        game.Hold(Key.W, 2f);
        // W now drives the ball, which has to roll forward along Z by 3 to 20 units.
        Assert.InRange(ball.Root.Position.Z - Spot.Z, 3f, 20f);
        game.Picture("ball");

        game.Overview(Spot);
        // With the controlled object gone, Tab has to fall back on the player's own body.
        ball.DestroySelf();
        game.RunFrames();
        game.Press(Key.Tab);
        Assert.Same(own, game.Controlled);

        game.Run(1f);
        game.Overview(Spot);
        // Now the own body is gone too, so there is nothing to return to and the death message
        // must come up.
        own!.DestroySelf(0f);
        game.RunFrames();
        game.Press(Key.Tab);
        game.WaitFor("You are dead");
    }

    [Scenario("sandbox-reset")]
    public void EveryFourthResetComesAfterAnAdWhereThereAreAny()
    {
        Assert.Equal([false, false, false, true, false], ResetFiveTimes(showsAds: true));
        Assert.DoesNotContain(true, ResetFiveTimes(showsAds: false));
    }

    [Fact]
    public void AFailedResetLeavesThePlayerAsTheyWere()
    {
        using var game = PlayedGame.StartIn();
        var own = (Humanoid)game.Controlled!;
        List<bool> outcomes = [];
        game.Sandbox.ResetEnded += outcomes.Add;
        string address = game.Service<StaticDataService>().GetEntityById(PlayerManagerInstaller.DefaultEntityID)!.PrefabReference.Address!;
        // Without its registered address the default character can't be loaded, which makes the
        // reset fail. The error naming that address is announced as expected.
        Assets.ByAddress.Unregister(address);
        game.ExpectError(address);

        // The second attempt shows that a failed reset doesn't block the next one: both must
        // report false.
        for (int attempt = 0; attempt < 2; attempt++)
        {
            game.Press(Key.Equals);
            game.Run(0.5f);
        }

        Assert.Equal([false, false], outcomes);
        Assert.Same(own, game.Controlled);
        Assert.Equal(IPlayerControl.PlayerTag, own.SceneObject.Tag);
        // A failed reset doesn't advance the stored count either.
        Assert.Equal(0, Preferences.GetInt("ID_RESET_BUTTON_PHASE_STATE"));
    }

    [Scenario("sandbox-clear")]
    public void ClearingSparesThePlayerAndTheLocationsOwnThings()
    {
        using var game = PlayedGame.StartIn(furnished: true);
        game.Choose(game.FirstTagged(ResourceTag.Weapon), Spot);
        game.PressAndSpawn(Key.T);
        game.Picture("furnished");
        // Taken after the weapon was handed over, so what the player carries belongs to the things
        // that must survive.
        List<InteractableObject> before = Scene.FindAll<InteractableObject>();
        int bodiesBefore = Scene.FindAll<Body>().Count;
        // Without balls of its own in the location, the test wouldn't show that those are spared.
        Assert.NotEmpty(Balls);

        game.Spawn(Ball, Spot);
        // A wall blown apart leaves loose pieces, which the count of bodies below covers in
        // addition to the list of objects.
        game.Spawn<BuildingPart>(Blocks.BrickWall, Spot + Vector3.Left * 3f).Demolish(withExplode: true);
        Humanoid carrier = game.Spawn<Humanoid>(game.FirstTagged(ResourceTag.Human), Spot + Vector3.Right * 3f);
        carrier.GrabItem((IGrabbable)game.Spawn(game.FirstTagged(ResourceTag.Weapon), Spot));
        game.Service<SceneHandler>().ClearLocation();
        game.RunFrames(2);

        // Compares the objects themselves and their order, so a removed and recreated one would
        // not pass.
        Assert.Equal(before, Scene.FindAll<InteractableObject>());
        Assert.Equal(bodiesBefore, Scene.FindAll<Body>().Count);
    }

    /// <summary>
    /// Loads the weapons' prefabs one after another until one has a MeleeWeapon component; throws
    /// if there is none.
    /// </summary>
    private static ResourceEntity MeleeWeapon(PlayedGame game) => game.Service<StaticDataService>().GetEntitiesByTag(ResourceTag.Weapon)
        .First(weapon => Assets.ByAddress.Load<SceneObject>(weapon.PrefabReference.Address!)!.Get<MeleeWeapon>() is not null);

    /// <summary>
    /// The spawn tool is deactivated before the control tool becomes active, and the frames at the
    /// end let the tool find its target before a key is pressed.
    /// </summary>
    private static void PointControlToolAt(PlayedGame game, Vector3 target)
    {
        game.Overview(target);
        game.Tool<SandboxSpawnerTool>().Deactivate();
        game.Sandbox.ActivateSandboxTool(game.Tool<SandboxControllTool>());
        game.RunFrames();
    }

    /// <summary>Says for each time whether it took as long as an ad.</summary>
    private static List<bool> ResetFiveTimes(bool showsAds)
    {
        using var game = PlayedGame.StartIn(options: new GameOptions { Providers = new ProviderOptions { ShowsAds = showsAds } });
        List<float> waits = [];
        for (int reset = 0; reset < 5; reset++)
        {
            game.Hold(Key.D, 0.6f);
            // The second reset is made in flight and during a pause, so it must also work from
            // there and lead back to the body.
            if (reset == 1)
            {
                game.Overview(Spot);
                game.Press(Key.Slash);
            }

            IInteractable? old = game.Controlled;
            // Measured in real time, since the game clock stands still in the paused round.
            float start = Clock.RealTime;
            game.Press(Key.Equals);
            game.RunUntil(() => game.Controlled != old);
            waits.Add(Clock.RealTime - start);
            // The tag has to move to the new body: an abandoned one that kept it would make two.
            Assert.Same(Assert.Single(Scene.FindAllTagged(IPlayerControl.PlayerTag)).Get<Humanoid>(), game.Controlled);
            Assert.False(game.Sandbox.IsActive);
        }

        // Old bodies stay in the scene: the first one plus five replacements make six.
        Assert.Equal(6, Scene.FindAll<Humanoid>().Count);
        return [.. waits.Select(wait => wait > 1.5f)];
    }
}
