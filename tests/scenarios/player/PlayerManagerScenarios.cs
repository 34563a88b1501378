/*
 * Checks how PlayerManager hands control from one object to another: which binds it refuses, what
 * becomes of a HUD that loads late, and where the player goes when their target is gone. Each test
 * starts its own game, changes control through the manager, TakeControl or the keys, and compares
 * the controller, the controlled object and the windows in the scene. Loading and destruction take
 * frames to finish, so most checks run the game first.
 */
namespace Tarnwick.Scenarios;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.Player;
using CodeBase.Infrastructure.Systems.Player.Controllers;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Windows;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Characters;
using Tarnwick.Data.Clothes;
using Tarnwick.Data.Vehicles;
using Tarnwick.Engine.Input;
using Tarnwick.Toolkit.Cameras;

public sealed class PlayerManagerScenarios
{
    [Fact]
    public void WhatCannotBeControlledLeavesThePlayerAsTheyAre()
    {
        using var game = PlayedGame.StartIn("Plane");
        PlayerManager manager = game.Service<PlayerManager>();
        // Compared at the end: a refused bind must leave this very controller in place, not an
        // equal new one.
        IInteractableObjectController? controller = game.Controller;
        Humanoid gone = game.Spawn<Humanoid>(CharactersContent.Chef, game.Ahead(3f));
        Humanoid blocked = game.Spawn<Humanoid>(CharactersContent.Chef, game.Ahead(5f));
        gone.DestroySelf();
        blocked.BlockControl = true;
        // Lets the destruction finish, so that the manager is handed an object that is really
        // gone.
        game.RunFrames();

        // Returns nothing to check, so its refusal shows in the unchanged controller below.
        blocked.TakeControl();
        Assert.False(manager.TryBindInteractable(null));
        Assert.False(manager.TryBindInteractable(gone));
        // No controller is registered for clothes here; another test in this class adds such a
        // pair to make a hat controllable.
        Assert.False(manager.TryBindInteractable(game.Spawn(ClothesContent.Crown, game.Ahead(7f))));
        Assert.Same(controller, game.Controller);
        Assert.Null(manager.LastBindedInteractable);
    }

    [Fact]
    public void AHudThatIsStillLoadingGoesOnlyToTheBindThatIsCurrent()
    {
        using var game = PlayedGame.StartIn("Plane");
        PlayerManager manager = game.Service<PlayerManager>();
        Humanoid other = game.Spawn<Humanoid>(CharactersContent.Chef, game.Ahead(3f));

        // Dropping the asset makes the next bind load the window again, which leaves a gap in
        // which the bind can be withdrawn.
        Assets.ByAddress.Release(nameof(UIHumanoidControllerWindow));
        game.Player.TakeControl();
        manager.ReleaseInteractable();
        game.RunFrames(3);
        // Inactive windows are counted too, because a hidden leftover would also be a HUD without
        // an owner.
        Assert.Empty(Scene.FindAll<UIHumanoidControllerWindow>(includeInactive: true));

        Assets.ByAddress.Release(nameof(UIHumanoidControllerWindow));
        game.Player.TakeControl();
        // The second bind overtakes the first while its window is loading. Two windows would mean
        // that the outdated bind had received one as well.
        game.TakeControlOf(other);
        Assert.Single(Scene.FindAll<UIHumanoidControllerWindow>(includeInactive: true));
        Assert.True(game.Sees("My body"));
        Assert.Same(game.Player, manager.LastBindedInteractable);
    }

    [Fact]
    public void ABodyThatIsDestroyedUnderThePlayerSendsThemHomeAndLeavesNoCamera()
    {
        using var game = PlayedGame.StartIn("Plane");
        Humanoid other = game.Spawn<Humanoid>(CharactersContent.Chef, game.Ahead(3f));
        game.TakeControlOf(other);
        // Fetched while the body still exists, so that its end can be checked afterwards.
        VirtualCamera camera = other.FreeLookCamera;

        other.DestroySelf();
        game.RunFrames(3);
        Assert.Same(game.Player, game.Controlled);
        Assert.False(camera.IsAlive());
    }

    [Fact]
    public void AskingForSomeoneWhoIsGoneReturnsToThePlayersBodyOrToWhatThatDrives()
    {
        using var game = PlayedGame.StartIn("Plane");
        // Makes clothes controllable through AskingController, so the request for the missing body
        // comes from something that is neither the player nor a vehicle.
        game.Service<ControllersData>().ControllablePairs.Add(new ControllablePair("Hat", typeof(Cloth), typeof(AskingController)));
        Humanoid gone = game.Spawn<Humanoid>(CharactersContent.Chef, game.Ahead(3f));
        InteractableObject hat = game.Spawn(ClothesContent.Crown, game.Ahead(6f));
        Seat vehicle = game.Spawn<Seat>(RocketChair.Entry, game.Ahead(9f));
        gone.DestroySelf();

        game.TakeControlOf(hat);
        ((AskingController)game.Controller!).AskFor(gone);
        Assert.Same(game.Player, game.Controlled);

        // The player's body now sits in the vehicle while the hat is controlled, so going home has
        // to lead to the vehicle and not to the body inside it.
        game.Board(vehicle);
        game.TakeControlOf(hat);
        ((AskingController)game.Controller!).AskFor(gone);
        Assert.Same(vehicle, game.Controlled);
    }

    [Fact]
    public void EveryResetUncoversTheScreenAgainAndBringsANewHud()
    {
        using var game = PlayedGame.StartIn("Plane");
        // Repeated so that anything one reset leaves behind, such as the loading window or an old
        // HUD, is met by the next.
        for (int reset = 1; reset <= 4; reset++)
        {
            Humanoid old = game.Player;
            game.Press(Key.Equals);
            game.RunUntil(() => game.Controlled != old);
            game.Run(0.3f);
            Assert.Null(game.Service<UIService>().GetWindow<UILoadingWithParamsWindow>());
            Assert.True(game.Sees("Punch"));
        }
    }

    [Fact]
    public void LeavingALocationReleasesThePlayerAndTheNextOneBindsAgain()
    {
        using var game = PlayedGame.StartIn("Plane");
        PlayerManager manager = game.Service<PlayerManager>();
        SceneEntity plane = game.ActiveScene!;
        game.Service<GameScenesService>().LoadSceneByTag(SceneTag.MainMenu);
        // Checked before any frame has run: control must end with the request to leave, not when
        // the menu has loaded.
        Assert.Null(manager.CurrentInteractableObjectController);
        game.RunUntil(() => game.ActiveScene != plane);
        // A key pressed in the menu must not reach the old controller, whose static flag would
        // carry over into the next location.
        game.Press(Key.X);
        Assert.False(HumanoidController.IsFirstPersonStatic);

        game.Enter(plane);
        // Entering does not bind yet; the player is bound during the 1.2 seconds that follow.
        Assert.Null(game.Controller);
        game.Run(1.2f);
        Assert.Same(game.Player, game.Controlled);
    }

    /// <summary>
    /// Exposes the inherited RequestControlOf to the test. TakeOver is empty because the hat needs
    /// no set-up to be controlled.
    /// </summary>
    private sealed class AskingController : EntityController<InteractableObject>
    {
        public void AskFor(IInteractable other) => RequestControlOf(other);

        protected override void TakeOver()
        {
        }
    }
}
