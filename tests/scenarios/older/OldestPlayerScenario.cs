namespace Tarnwick.Scenarios.Older;

using Game.InteractiveSystem;
using Tarnwick.Engine.Input;

public sealed class OldestPlayerScenario
{
    [Scenario("oldest-player")]
    public void ItShootsInBothViewsThrowsPunchesAndTakesAnotherBody()
    {
        using var game = PlayedGame.StartAt("oldest-player");
        OldPlayer player = Scene.Find<OldPlayer>()!;
        game.RunUntil(() => player.BindedInteractable is not null);
        ICharacter body = player.BindedInteractable!.GetInteractive<ICharacter>()!;
        game.Look(yaw: 0, pitch: 30);
        game.Run(0.6f);
        game.Press(Key.G);
        game.Look(yaw: 0, pitch: -30);
        var shots = 0;
        body.CurentShootable!.Shoted += _ => shots++;
        game.Press(MouseButton.Left);
        game.Run(0.4f);
        game.Picture("aiming");
        Assert.Equal((true, 0), (body.IsAiming, shots));
        game.Press(MouseButton.Left);
        Assert.Equal(1, shots);

        game.Press(Key.X);
        game.Hold(MouseButton.Left, seconds: 0.25f);
        game.Picture("first-person");
        Assert.InRange(shots, 3, 5);
        Assert.Empty(body.RagdollCharacterController.GetAllInChildren<Skin>());

        IGrabbable gun = body.CurentGrabbable!;
        game.Look(yaw: 30, pitch: 0);
        game.Press(Key.P);
        game.Look(yaw: -30, pitch: 0);
        game.Run(0.4f);
        Assert.InRange(Vector3.Distance(gun.VisualRoot.Position, body.TargetRoot.Position), 4f, 10f);

        game.Hold(Key.W, seconds: 1.3f);
        game.Hold(MouseButton.Left, seconds: 0.12f);
        game.Picture("punch");
        game.Press(Key.P);
        Assert.NotSame(body.Interactable, player.BindedInteractable);
        Assert.Equal(ObserveMode.TPP, player.CurentCameraMode);
        game.Press(Key.L);
        Assert.Same(body.Interactable, player.BindedInteractable);
    }
}
