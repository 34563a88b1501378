/*
 * Plays the pages of the HUD widget demo with the keyboard and checks which prompts, counts and
 * crosshairs are showing. The steps build on one another, so a key added or removed early changes
 * what later assertions see.
 */
namespace Tarnwick.Scenarios;

using Game.InteractiveSystem;
using Tarnwick.Engine.Input;

public sealed class HudWidgetsScenario
{
    [Scenario("demo-hud-widgets")]
    public void EachWidgetAnswersToItsKeys()
    {
        using var game = PlayedGame.StartAt("hud-widgets");
        void Press(params Key[] keys)
        {
            foreach (Key key in keys)
            {
                game.Press(key);
                // The pause lets a widget react before the next key arrives.
                game.Run(0.4f);
            }
        }

        // False also when the panel has no views at all.
        static bool HasCrosshair() => Scene.Find<UIPlayerCrosshairPanel>()!._crosshairViews.Exists(view => view._crosshair!.IsActive);

        game.WaitFor("Fewer");
        // The expected 2 fits a count running 0, 1, 2, 3, 2: the opening Q must not take it below
        // zero.
        Press(Key.Q, Key.E, Key.E, Key.E, Key.Q);
        Assert.Equal("2", Scene.Find<UIEntitySpawnerPanel>()!._spawnedEntitiesCount.Text);
        Press(Key.X, Key.T, Key.T, Key.Digit2, Key.E);
        Assert.False(game.Sees("Fewer"));
        // Exactly one door may be open; none or two would fail.
        Assert.Single(Scene.FindAll<PhysicalDoor>(), door => door.IsOpen);
        game.Picture("toolbox");

        Press(Key.PageDown);
        game.WaitFor("Grab");
        Press(Key.G);
        Assert.True(game.Sees("Throw") && !game.Sees("Kick") && HasCrosshair());
        game.Picture("hand");
        Press(Key.G);
        game.WaitFor("Fetch");
        Assert.False(HasCrosshair());

        Press(Key.PageDown, Key.Digit2);
        Assert.True(game.Sees("Delete") && !game.Sees("Turn left"));
        Press(Key.Digit3);
        Assert.False(game.Sees("Delete"));
        Press(Key.Digit1);
        Assert.True(game.Sees("Place") && game.Sees("Turn left"));
    }
}
