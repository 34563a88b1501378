/*
 * Plays the OldPlayer, which controls a body through BindedInteractable and can be bound to
 * another body or to a vehicle. The tests start the same scene, wait until the player has a body,
 * then use keys and mouse and compare the binding before and after. References taken early, such
 * as body or driver, matter because the binding changes under way. OwnBody is compared with the
 * binding after leaving the taxi and after a death.
 */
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
        // There is no body in the first moments, and the lines below dereference it, so this wait
        // has to come first.
        game.RunUntil(() => player.BindedInteractable is not null);
        ICharacter body = player.BindedInteractable!.GetInteractive<ICharacter>()!;
        game.Look(yaw: 0, pitch: 30);
        game.Run(0.6f);
        game.Press(Key.G);
        game.Look(yaw: 0, pitch: -30);
        int shots = 0;
        body.CurentShootable!.Shoted += _ => shots++;
        game.Press(MouseButton.Left);
        game.Run(0.4f);
        game.Picture("aiming");
        // The first click may only raise the gun: aiming is true and no shot has been counted. The
        // second click, below, has to fire exactly one.
        Assert.Equal((true, 0), (body.IsAiming, shots));
        // Picks the nearest other character as target. The player's own body is a
        // RagdollCharacterController too and would be nearest at distance 0, so it is filtered
        // out.
        RagdollCharacterController dummy = Scene.FindAll<RagdollCharacterController>().Where(other => other != body)
            .MinBy(other => Vector3.Distance(other.TargetRoot.Position, body.TargetRoot.Position))!;
        // Look turns relative to the present view, so the old heading is saved here and the
        // difference is turned back after the shot.
        float facing = game.View.Angles.Y;
        game.LookAt(dummy.TargetAimRoot.Position);
        game.Run(0.3f);
        game.Press(MouseButton.Left);
        game.Run(0.2f);
        Assert.Equal(1, shots);
        Assert.True(dummy._characterHealth.CurentHealth < dummy._characterHealth.MaxHealth);
        game.Look(yaw: Maths.DeltaAngle(game.View.Angles.Y, facing));

        game.Press(Key.X);
        game.Hold(MouseButton.Left, seconds: 0.25f);
        game.Picture("first-person");
        // The count still includes the single aimed shot, so 3 to 5 means that holding the button
        // fired two to four more.
        Assert.InRange(shots, 3, 5);
        Assert.Empty(body.RagdollCharacterController.GetAllInChildren<Skin>());

        IGrabbable gun = body.CurentGrabbable!;
        // The gun leaves at 30 degrees to the side, and the view then turns back by the same
        // amount before the walk ahead.
        game.Look(yaw: 30, pitch: 0);
        game.Press(Key.P);
        game.Look(yaw: -30, pitch: 0);
        game.Run(0.4f);
        Assert.InRange(Vector3.Distance(gun.VisualRoot.Position, body.TargetRoot.Position), 4f, 10f);

        game.Hold(Key.W, seconds: 1.3f);
        game.Hold(MouseButton.Left, seconds: 0.12f);
        game.Picture("punch");
        game.Press(Key.P);
        // The same key that parted with the gun now moves the player into another body and back to
        // third person. L must return the player to the first one.
        Assert.NotSame(body.Interactable, player.BindedInteractable);
        Assert.Equal(ObserveMode.TPP, player.CurentCameraMode);
        game.Press(Key.L);
        Assert.Same(body.Interactable, player.BindedInteractable);
    }

    [Fact]
    public void ItDrivesTheTaxiAndGetsOutAgain()
    {
        using var game = PlayedGame.StartAt("oldest-player");
        OldPlayer player = Scene.Find<OldPlayer>()!;
        game.RunUntil(() => player.BindedInteractable is not null);
        InteractableObject taxi = Scene.FindAll<InteractableObject>().Single(entity => entity.HasInteractive<IVehicle>());
        // Walks to the taxi in steps of 0.3 seconds, aiming afresh before each and trying the door
        // after it. The loop stops once the taxi is bound, and forty steps cap the walk at about
        // 12 seconds.
        for (int step = 0; step < 40 && player.BindedInteractable != taxi; step++)
        {
            game.LookAt(taxi.Root.Position + Vector3.Up);
            game.Hold(Key.W, seconds: 0.3f);
            game.Press(Key.F);
        }

        Vector3 parked = taxi.Root.Position;
        game.Hold(Key.W, seconds: 2f);
        Assert.True(Vector3.Distance(parked, taxi.Root.Position) > 4f);
        game.Press(Key.F);
        Assert.Same(player.OwnBody, player.BindedInteractable);

        // F is pressed inside the condition, so the attempt to get in is repeated until it
        // succeeds.
        game.RunUntil(() =>
        {
            game.Press(Key.F);
            return player.IsDriving;
        });
        IInteractable driver = player.OwnBody!;
        driver.GetInteractive<IHealth>()!.EndHealth();
        // Killing the driver at the wheel must both end the driving and bind something other than
        // the dead body. The pattern also rejects the moment when nothing is bound.
        game.RunUntil(() => !player.IsDriving && player.BindedInteractable is { } next && next != driver);
    }

    [Fact]
    public void DeathInEitherViewGivesItAnotherBody()
    {
        using var game = PlayedGame.StartAt("oldest-player");
        OldPlayer player = Scene.Find<OldPlayer>()!;
        // Runs the death twice in one game, so the second round starts from a body the player was
        // given and not from the first one.
        for (int life = 0; life < 2; life++)
        {
            game.RunUntil(() => player.BindedInteractable is not null);
            IInteractable body = player.BindedInteractable!;
            game.Press(Key.X);
            body.GetInteractive<IHealth>()!.EndHealth();
            game.RunUntil(() => player.BindedInteractable is { } next && next != body);
            Assert.False(body.IsAlive());
            Assert.Same(player.OwnBody, player.BindedInteractable);

            // Walking more than 1 shows that the new body really takes input, and is not merely
            // bound.
            Vector3 start = player.OwnBody!.GetInteractive<ICharacter>()!.TargetRoot.Position;
            game.Hold(Key.W, seconds: 1f);
            Assert.True(Vector3.Distance(start, player.OwnBody!.GetInteractive<ICharacter>()!.TargetRoot.Position) > 1f);
        }
    }
}
