/*
 * Plays the prototype hall, one scenario touring its exhibits and one fact testing the trigger of
 * the first shooter. In the tour, Shoot uses the exhibit that is open at the start, and the later
 * steps page onward before they look anything up. The order of the steps therefore has to follow
 * the order of the hall.
 */
namespace Tarnwick.Scenarios.Demos;

using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Testing;
using static Exhibits;

public sealed class PrototypeScenarios
{
    [Scenario("demo-prototypes")]
    public void EveryPrototypeCanBePlayed()
    {
        using var game = PlayedGame.StartAt("prototypes");
        Shoot(game);
        UseTheStick(game);

        game.GoOnTo("Smooth mover");
        Transform mover = The<TestCharacterMover>().Transform;
        game.Hold(Key.D, 0.7f);
        Assert.InRange(mover.Position.X, 1.5f, 3.2f);
        // Holding D moves along positive X, so the mover should also have turned to face that way,
        // close to 90 degrees.
        Assert.InRange(mover.Angles.Y, 80f, 95f);

        game.GoOnTo("Walk and jump");
        Transform walker = The<OldPlayerMovement>().Transform;
        game.Hold([Key.W, Key.Space], 0.6f);
        Assert.True(walker.Position is { Y: > 1.8f and < 3.2f, Z: > 1f }, $"{walker.Position}");
    }

    [Fact]
    public void TheTriggerFollowsTheFireModeAndASprintLetsGoOfIt()
    {
        using var game = PlayedGame.StartAt("prototypes");
        NewCharacter shooter = The<NewCharacter>();
        int shots = 0;
        // The handler goes on all the weapons, so the local count is right whichever one fires.
        shooter.weapons.ForEach(gun => gun.Fired.Invoked += () => shots++);

        // The three calls differ in result because each ends by pressing F, which moves to the
        // next fire mode: about ten shots, then three, then one.
        Assert.InRange(ShotsInASecond(), 9, 11);
        Assert.Equal(3, ShotsInASecond());
        Assert.Equal(1, ShotsInASecond());

        game.Hold(Key.W, 0.1f);
        game.KeyDown(Key.W);
        // The trigger is pulled by a direct call before the sprint key goes down, so the sprint
        // has a pulled trigger to release.
        shooter.OnFirePressed();
        game.KeyDown(Key.LeftShift);
        // Cleared after the sprint starts, so a shot from the pull above does not count.
        shots = 0;
        game.Hold(MouseButton.Left, 0.5f);
        Assert.Equal(0, shots);

        int ShotsInASecond()
        {
            shots = 0;
            game.Hold(MouseButton.Left, 1f);
            game.Press(Key.F);
            return shots;
        }
    }

    private static void Shoot(PlayedGame game)
    {
        NewCharacter shooter = The<NewCharacter>();
        Transform crate = Named("Crate");
        // Noted before any shot, as the baseline for proving that the bullets moved the crate.
        Vector3 stacked = crate.Position;
        game.Run(0.4f);
        game.Press(Key.F);
        game.Look(pitch: 0.5f);
        game.Press(MouseButton.Right);
        game.Run(0.5f);
        game.Picture("sights");
        game.Hold(MouseButton.Left, 0.5f);
        Assert.True(Vector3.Distance(stacked, crate.Position) > 0.3f);

        game.Press(MouseButton.Right);
        game.Press(Key.P);
        game.Press(Key.C);
        game.Hold([Key.W, Key.LeftShift, Key.Q], 1f);
        game.Picture("crouching");
        Assert.InRange(shooter.Transform.Position.Z, 1f, 2.3f);
        game.Press(Key.C);
        // Standing up must restore the full height without lifting the character off the floor or
        // sinking it.
        Assert.Equal(1.8f, shooter.controller.Height, tolerance: 1e-4f);
        Assert.Equal(0f, shooter.Transform.Position.Y, tolerance: 0.01f);
    }

    private static void UseTheStick(PlayedGame game)
    {
        game.GoOnTo("Touch shooter");
        Body body = The<FPSCharacter>().Require<Body>();
        game.Drag("Knob", new Vector2(0f, 80f));
        Assert.True(body.Velocity.Z > 0.1f);
        game.Click("Jump");
        // The jump and the reload share this wait of 0.3 seconds, so the height and the animator
        // state are checked at one moment.
        game.Choose(Key.R, 0.3f);
        Assert.True(body.Position.Y > 1.6f);
        Assert.Equal(GunStates.Reload, The<RigAnimator>().State().Name);
    }
}
