/*
 * Plays the player of the "older-plane" scene through a running game, with the camera rig and
 * bound balls as its subjects. Input enters through Look, Hold and Press, time advances through
 * Run and RunFrames, and the assertions then read the camera or the ball's body. The camera tests
 * hand the rig an ObserveSetup or turn the view, while the ball tests bind a spawned prop and
 * press keys. Each test starts and disposes its own game, so no state passes between them.
 */
namespace Tarnwick.Gameplay.Tests;

using Core.Player.Controllers;
using Game.InteractiveSystem;
using Tarnwick.Data.Older;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Rendering;
using Older = Game.InteractiveSystem;

public sealed class OlderPlayerTests
{
    /// <summary>
    /// Applies once no setup overrides the sensitivity: a look of 45 degrees turns the rig by 45 *
    /// 0.8 = 36, from 90 to 126.
    /// </summary>
    private const float ShareOfCurrentSensitivity = 0.8f;

    [Fact]
    public void TheRigFollowsItsSetupAndReturnsToThePlayersOwnSettings()
    {
        using var game = PlayedGame.StartAt("older-plane");
        IPlayerCamera rig = game.OlderPlayer.PlayerCamera;
        Transform post = new SceneObject("Post").Transform;
        post.SetPose(new Vector3(0f, 30f, 0f), Quaternion.FromAngles(0f, 90f, 0f));
        var scope = new ObserveSetup(ObserveMode.FPP, post)
        {
            FolowTargetRotation = true,
            FolowTargetRotationSpeed = 10f,
            FovOverrideEnabled = true,
            FovOverrideValue = 20f,
            RotationSensitivityOverrideEnabled = true,
            RotationSensitivityOverrideValue = 0.1f,
        };

        rig.SetObserveSetup(scope);
        // Changed after the setup was handed over. The check expects 15 and not 20, so the rig has
        // to keep reading the live setup object.
        scope.FovOverrideValue = 15f;
        game.Run(1f);
        Assert.Equal(15f, rig.Camera.FieldOfView);
        Assert.Equal(90f, rig.Root.Angles.Y, 0.5f);
        Assert.True(Vector3.Distance(post.Position, rig.Camera.Transform.Position) < 0.01f);

        // This setup overrides neither field of view nor sensitivity, so both must fall back to
        // the player's own values.
        rig.SetObserveSetup(new ObserveSetup(ObserveMode.TPP, post) { Offset = new Vector3(0f, 0f, -4f), Duration = 5f });
        game.Look(yaw: 45f, pitch: 400f);
        Assert.Equal(60f, rig.Camera.FieldOfView);
        Assert.Equal(90f + 45f * ShareOfCurrentSensitivity, rig.Root.Angles.Y, 1f);
        // A pitch of 400 is far beyond the limit even after the 0.8 share (320), so 80 is where
        // the rig stops it.
        Assert.Equal(80f, rig.Root.Angles.X, 0.1f);

        rig.CurentObserveSetup.Offset = new Vector3(0f, 0f, -10f);
        // One frame must be enough for a changed offset to arrive in full, although the setup has
        // a Duration of 5.
        game.RunFrames(1);
        Assert.Equal(-10f, rig.CameraRoot.LocalPosition.Z);
    }

    [Fact]
    public void AFlatViewIsBlendedIn()
    {
        using var game = PlayedGame.StartAt("older-plane");
        IPlayerCamera rig = game.OlderPlayer.PlayerCamera;
        Camera camera = rig.Camera;

        rig.SetObserveSetup(new ObserveSetup(ObserveMode.TPP, rig.CurentObserveSetup.Root)
        {
            ProjectionOrthographic = true,
            Offset = new Vector3(0f, 0f, -5f),
        });
        game.Run(0.25f);
        // M34 is 0 in an orthographic projection and 1 in size in a perspective one, so a value
        // between them shows the blend still under way.
        Assert.InRange(camera.ViewpointFor(1f).Projection.M34, 0.05f, 0.95f);
        Assert.Equal(-5f, rig.CameraRoot.LocalPosition.Z, 0.001f);

        game.Run(0.4f);
        // After 0.65 seconds in all the blend must have ended on the orthographic matrix itself,
        // as no tolerance is given.
        Assert.Equal(Viewpoint.Orthographic(2.5f, 1f, camera.Near, camera.Far), camera.ViewpointFor(1f).Projection);
    }

    [Fact]
    public void TheCameraStaysAboveTheGroundWhenItLooksUp()
    {
        using var game = PlayedGame.StartAt("older-plane");

        game.Look(yaw: 0f, pitch: -90f);

        // Proves that the look really took the camera root below the ground; otherwise the next
        // check would show nothing.
        Assert.True(game.OlderPlayer.PlayerCamera.CameraRoot.Position.Y < 0f);
        Assert.True(game.OlderPlayer.PlayerCamera.Camera.Transform.Position.Y > 0.1f);
    }

    [Fact]
    public void ABallRollsWhereTheCameraLooksAndJumpsOnlyOffTheGround()
    {
        using var game = PlayedGame.StartAt("older-plane");
        Older.InteractableObject ball = game.SpawnProp(OlderProps.BowlingBall, game.OlderPlayer.Root.PointToWorld(new Vector3(2f, 0f, 0f)));
        game.OlderPlayer.BindInteractable(ball);
        Assert.IsType<InteractableController>(game.OlderPlayer.CurrentInteractableController);

        game.Hold(Key.W, seconds: 0.6f);
        // The dot product counts only speed along the player's forward direction, so rolling
        // sideways would not pass.
        Assert.True(Vector3.Dot(ball.Rigidbody!.Velocity, game.OlderPlayer.Root.Forward) > 2f);

        game.Press(Key.Space);
        game.Run(0.2f);
        float rising = ball.Rigidbody.Velocity.Y;
        game.Press(Key.Space);
        game.Run(0.06f);
        // A second jump in the air would lift the speed above its earlier value. The lower bound
        // shows that the ball was still rising, so the second press did come off the ground.
        Assert.InRange(ball.Rigidbody.Velocity.Y, 0.5f, rising);
    }

    [Fact]
    public void AControllerEndsWithItsBinding()
    {
        using var game = PlayedGame.StartAt("older-plane");
        IPlayer player = game.OlderPlayer;
        Older.InteractableObject ball = game.SpawnProp(OlderProps.BeachBall, player.Root.PointToWorld(new Vector3(2f, 0f, 0f)));
        List<IInteractable?> told = [];
        player.BindedInteractableChanged += told.Add;

        player.BindInteractable(ball);
        player.BindInteractable(ball);
        player.BindInteractable(null);
        // Space makes a bound ball jump, so pressing it after the binding has ended shows that no
        // controller still listens.
        game.Press(Key.Space);
        game.Run(0.1f);

        // Binding the same ball again is reported again, and unbinding is reported as null.
        Assert.Equal([ball, ball, null], told);
        Assert.Same(ball, player.LastInteractable);
        Assert.Null(player.CurrentInteractableController);
        Assert.True(ball.Rigidbody!.Velocity.Y < 0.5f);
    }
}
