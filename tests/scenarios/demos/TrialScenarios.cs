/*
 * Plays through the "trials" demo scene in one game session and checks each exhibit by measuring
 * the scene after keys, clicks and a little running time. The scenario starts the session and
 * hands it to the private helpers, each of which first moves on to its own exhibit. Since the
 * session is shared, an exhibit is found only after the step that goes to it, and the checks
 * depend on the seconds run just before them.
 */
namespace Tarnwick.Scenarios.Demos;

using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;
using Tarnwick.Testing;
using Tarnwick.Toolkit.Puppets;
using static Exhibits;

public sealed class TrialScenarios
{
    [Scenario("demo-trials")]
    public void EveryExhibitWorks()
    {
        using var game = PlayedGame.StartAt("trials");
        game.Choose(Key.Digit1, 1f);
        game.Picture("forces");
        Assert.True(The<Drag>().Transform.Position.Y > The<Weight>().Transform.Position.Y + 1f);
        Assert.InRange(The<Hover>().Transform.Position.Y, 1f, 2.2f);
        Assert.True(The<TestCAr>().Require<Body>().Velocity.Length() > 0.3f);

        Fire(game);
        DriveJoints(game);
        Chase(game);

        game.GoOnTo("Points and vectors");
        game.Choose(Key.Digit2, 0.2f);
        Assert.InRange(Vector3.Distance(The<TestMove>().Transform.Position, new Vector3(1.5f, 0f, 0f)), 0.5f, 0.8f);

        game.GoOnTo("Hands and paint");
        game.Press(Key.Digit2);
        game.Choose(Key.Digit3, 0.1f);
        IKTesting hands = The<IKTesting>();
        VectorAssert.Near(hands.leftHandObj!.Position, hands.Require<RigAnimator>().Bone(HumanBone.LeftHand)!.Position, within: 0.03f);

        DropDummies(game);
    }

    private static void Fire(PlayedGame game)
    {
        game.GoOnTo("Cannon");
        game.Run(0.85f);
        Assert.True(game.Sees("Live firing"));
        // Three timed objects exist after 0.85 seconds. The restart below must clear them within
        // three frames, so a longer run here would change the count.
        Assert.Equal(3, Scene.FindAll<DestroyAfterDelay>().Count);
        game.Click("Start again");
        game.RunFrames(3);
        Assert.Empty(Scene.FindAll<DestroyAfterDelay>());
    }

    private static void DriveJoints(PlayedGame game)
    {
        game.GoOnTo("Driven joints");
        game.Run(1.5f);
        game.Picture("joints");
        RagdollBodyTest scarecrow = The<RagdollBodyTest>();
        // The target's position itself serves as the direction, so its bearing is measured from
        // the world origin and not from the scarecrow.
        Assert.InRange(Maths.Angle(scarecrow.Transform.Forward, scarecrow._target.Position.Horizontal), 0f, 15f);
        Assert.InRange(Maths.Angle(The<MuscleTest>().Transform.Rotation, The<MuscleTest>()._target.Rotation), 0f, 20f);
        Assert.True(The<Puppet>().Hips.Body.Position.Y < 0.6f);
    }

    private static void Chase(PlayedGame game)
    {
        game.GoOnTo("Chase cameras");
        game.Choose(Key.Digit3, 0.2f);
        CameraProjectionTest ring = The<CameraProjectionTest>();
        Assert.InRange(Vector2.Distance(ring._rectTransform.ScreenCenter, Camera.Main!.WorldToScreen(ring._target.Position).XY), 0f, 30f);
    }

    private static void DropDummies(PlayedGame game)
    {
        game.GoOnTo("Dummies");
        game.Click("Remove a walker");
        game.Choose(Key.Digit2, 2f);
        game.Choose(Key.Digit1, 0.5f);
        // The whole list is compared in order, so this demands exactly two walkers, the first one
        // moving and the second one idle.
        Assert.Equal([true, false], Scene.FindAll<MotorControls>().Select(controls => controls.Move.HasDirection));
        game.Choose(Key.Digit4, 0.1f);
        SandboxSpawner spawner = The<SandboxSpawner>();
        // The two labels are compared as text, together with the number of puppets really in the
        // scene, so a label that drifts from the scene fails.
        Assert.Equal(("1", "0", 1), (spawner._standingDummiesText.Text, spawner._walkingDummiesText.Text, Scene.FindAll<Puppet>().Count));
    }
}
