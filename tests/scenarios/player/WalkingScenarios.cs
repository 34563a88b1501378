/*
 * Moves the ordinary player about on the Plane location and checks his body, camera and settings.
 * Each test starts a fresh game there, presses keys and compares positions taken before and after.
 * Travel supplies such a displacement for a held key, and WaitUntilUp sees a fallen person through
 * to standing, which has to happen before he can be steered again. Distances are given as ranges,
 * since the movement comes out of simulated time.
 */
namespace Tarnwick.Scenarios;

using CodeBase.Infrastructure.Systems.Player.Controllers;
using Core.Systems.InteractableSystem;
using Game.Settings;
using Tarnwick.Data.Characters;
using Tarnwick.Data.Locations;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Rendering;

public sealed class WalkingScenarios
{
    [Scenario("player-walks")]
    public void ThePlayerRunsWalksAndJumpsAsSeenFromTheCamera()
    {
        using var game = PlayedGame.StartIn("Plane");
        Assert.Same(game.Player, game.Controlled);
        Assert.True(game.Sees("Punch") && Cursor.IsCaptured);
        Assert.False(game.Sees("My body"));
        game.Run(0.5f);
        game.Picture("standing");

        // Facing 180 degrees makes forward -Z and right -X, which is why the checks below expect
        // negative values.
        game.Look(yaw: 180);
        Vector3 ran = Travel(game, Key.W, seconds: 2f);
        // From 6 to 13 m in 2 s means a run of roughly 3 to 6.5 m/s, and X shows that he kept to a
        // straight line.
        Assert.InRange(-ran.Z, 6f, 13f);
        Assert.InRange(ran.X, -1.5f, 1.5f);

        Vector3 sideways = Travel(game, Key.D, seconds: 1.5f);
        Assert.True(sideways.X < -3f && MathF.Abs(sideways.Z) < 1.5f, $"Went {sideways}.");

        // One press switches to walking and it stays so with the key released. After a run of 10
        // m, the walk may cover at most 6.5 m in the same time.
        game.Press(Key.LeftAlt);
        Assert.InRange(Travel(game, Key.W, seconds: 2f).Length(), 1.5f, ran.Length() * 0.65f);

        game.Press(Key.Space);
        // The jump has 0.6 s to rise above 0.6 m and then 1.5 s to land, and the landing must not
        // knock him over.
        game.RunUntil(() => game.PlayerPosition.Y > 0.6f, seconds: 0.6f);
        game.Picture("jumping");
        game.RunUntil(() => game.PlayerPosition.Y < 0.05f, seconds: 1.5f);
        Assert.False(game.Player.IsRagdollFalling);
    }

    [Fact]
    public void TheBodyAnswersAtOnceAndTheCameraFollowsWithoutJudder()
    {
        using var game = PlayedGame.StartIn("Plane");
        game.Look(yaw: 180);
        // A short run followed by a rest leaves the body standing still and already facing its
        // way, so the next check times the start alone.
        game.Hold(Key.W, seconds: 1f);
        game.Run(1f);

        Vector3 start = game.PlayerPosition;
        game.KeyDown(Key.W);
        game.Run(0.2f);
        Assert.True(Vector3.Distance(start, game.PlayerPosition) > 0.2f, "The body is slow to start.");

        // Frames are shorter than physics steps, so a camera that follows the steps stands still in one frame of six.
        game.Run(1.5f);
        // Collecting the strides into an array runs the 60 frames once. A lazy sequence would play
        // them again for Min and for Max, and compare different frames.
        float[] strides = [.. Enumerable.Range(0, 60).Select(_ => Stride())];
        // One frame in which the camera stands still makes the ratio 0, while strides between
        // 0.075 and 0.08 m give 0.94 and pass. The 1.5 s before it keep the acceleration out of
        // the sample.
        Assert.InRange(strides.Min() / strides.Max(), 0.9f, 1f);

        Vector3 released = game.PlayerPosition;
        game.KeyUp(Key.W);
        game.Run(1f);
        Assert.InRange(Vector3.Distance(released, game.PlayerPosition), 0f, 0.8f);

        float Stride()
        {
            Vector3 before = game.View.Position;
            game.RunFrames();
            return Vector3.Distance(before, game.View.Position);
        }
    }

    [Scenario("player-climbs")]
    public void ThePlayerClimbsStairsAndALedge()
    {
        using var game = PlayedGame.StartIn("Plane");
        // The goal lies beyond the whole length of a stair that climbs 4 m, so arriving there must
        // put the player about 4 m up.
        game.WalkTo(new Vector3(0f, 0f, 22.5f + Structures.StairLength(4f)));
        Assert.InRange(game.PlayerPosition.Y, 3.9f, 4.2f);
        game.Picture("stairs");

        Vector3 ledge = game.Ahead(0f, right: 2.5f) with { Y = 4f };
        // The box is 0.5 m high and centred 0.25 m above Y = 4, so it reaches from 4 to 4.5 m. The
        // player has to step up half a metre without a jump.
        new SceneObject("Ledge") { Layer = Layers.Floor, Transform = { Position = ledge + Vector3.Up * 0.25f } }
            .Add(new Engine.Physics.BoxCollider { Size = new Vector3(2.5f, 0.5f, 2f) });
        game.WalkTo(ledge, within: 0.7f);
        Assert.InRange(game.PlayerPosition.Y, 4.4f, 4.65f);
        Assert.False(game.Player.IsRagdollFalling);
    }

    [Scenario("player-first-person")]
    public void FirstPersonStrafesStaysInTheHeadThroughAFallAndCarriesOver()
    {
        using var game = PlayedGame.StartIn("Plane");
        // This bone is kept for the whole test, because it still belongs to the first body after
        // control has passed to another.
        Transform head = game.Player.Animator.Bone(HumanBone.Head)!;
        game.Press(Key.X);
        game.Run(0.6f);
        Assert.InRange(Vector3.Distance(game.View.Position, head.Position), 0f, HumanoidController.HeadHideDistance);
        Assert.Equal(Vector3.Zero, head.LocalScale);
        game.Picture("standing");

        game.Look(yaw: 90);
        // Facing 90 degrees, right is -Z. The body must slide that way while it goes on facing +X
        // with the view.
        Assert.True(Travel(game, Key.D, seconds: 1f).Z < -1f);
        Assert.True(game.Player.Animator.Transform.Forward.X > 0.95f, "The body does not face where the player looks.");

        game.Press(Key.N);
        game.Run(1f);
        Assert.InRange(Vector3.Distance(game.View.Position, head.Position), 0.08f, 0.3f);
        // Lying down brings the ground very close to the eyes, so the near plane has to be under 5
        // cm.
        Assert.True(game.View.SceneObject.Require<Camera>().Near < 0.05f, "The ground right before the eyes is cut off.");
        game.Picture("fallen");
        WaitUntilUp(game, game.Player);

        Humanoid other = game.Spawn<Humanoid>(CharactersContent.Chef, game.Ahead(3f));
        game.TakeControlOf(other);
        // Leaving a body must give its head back, and the next body starts in first person
        // although X was never pressed for it.
        Assert.Equal(Vector3.One, head.LocalScale);
        Assert.True(other.FPVCamera!.IsRunning);
        game.Press(Key.X);
        Assert.True(other.FreeLookCamera.IsRunning && !other.FPVCamera.IsRunning);

        game.Press(Key.X);
        game.Press(Key.N);
        game.Run(1f);
        game.Press(Key.Equals);
        // Control leaves the chef while he lies fallen in first person. The next view must be
        // nearly level: 0.1 in Forward.Y is about 6 degrees.
        game.RunUntil(() => game.Controlled != other);
        game.Run(0.5f);
        Assert.True(MathF.Abs(game.View.Forward.Y) < 0.1f, "The new body looks where the fallen one did.");
    }

    [Scenario("player-ragdoll")]
    public void ThePlayerDropsWithAScreamAndGetsUpAgain()
    {
        using var game = PlayedGame.StartIn("Plane");
        Humanoid player = game.Player;
        game.KeyDown(Key.W);
        game.Run(1f);
        // N comes while W is still down, so the player drops in mid-run rather than from standing.
        game.Press(Key.N);
        game.KeyUp(Key.W);
        game.RunUntil(() => player._mouthAudioSource!.IsPlaying, seconds: 1f);
        game.Run(0.7f);
        Assert.True(player.IsRagdollFalling && player.RagdollCamera.IsRunning);
        Assert.InRange(player.Animator.Bone(HumanBone.Head)!.Position.Y, 0f, 0.8f);
        game.Picture("down");

        // Looking up brings the camera down towards the ground. Unlike a camera squeezed in by a
        // van, it must not come so near that the body is hidden.
        game.Look(pitch: -30f);
        game.Run(0.3f);
        game.Picture("down-looking-up");
        Assert.False(player._skinMeshRenderer!.IsShadowOnly, "The ground presses the camera into the body.");

        WaitUntilUp(game, player);
        Assert.True(player.FreeLookCamera.IsRunning);
        Assert.True(Travel(game, Key.S, seconds: 1.5f).Length() > 3f);
    }

    [Fact]
    public void TheSensitivitySettingChangesTheLiveCameraAtOnce()
    {
        using var game = PlayedGame.StartIn("Plane");
        var settings = new GameplaySettings();
        for (int step = 0; step < 10; step++)
            settings.IncreaseSensitivity();

        // After ten increases a turn of 20 has to give 40 degrees, twice as much. The settings
        // change after the game has started, so the running camera must take them up.
        game.Look(yaw: 20);
        Assert.Equal(40f, game.View.Angles.Y, tolerance: 1f);
    }

    /// <summary>
    /// Waits out the fall and then the getting up. The 0.2 s between the two matters: asked too
    /// early, IsGettingUp might still be false and the second wait would end at once.
    /// </summary>
    internal static void WaitUntilUp(PlayedGame game, Humanoid person)
    {
        game.RunUntil(() => !person.IsRagdollFalling, seconds: 12f);
        game.Run(0.2f);
        game.RunUntil(() => !person.IsGettingUp, seconds: 8f);
        game.Run(0.3f);
    }

    /// <summary>
    /// Returns the displacement with its direction, not a path length. Ahead(0f) serves as the
    /// player's position, and the 0.3 s after release count the slide to a stop as part of the
    /// move.
    /// </summary>
    internal static Vector3 Travel(PlayedGame game, Key key, float seconds)
    {
        Vector3 start = game.Ahead(0f);
        game.Hold(key, seconds);
        game.Run(0.3f);
        return game.Ahead(0f) - start;
    }
}
