/*
 * Restarts the game on spoilt preferences and checks that it still works with them. Prepare makes
 * one sound file and keeps its text, and Feed spoils that text anew each time, so faults do not
 * pile up. Feed then uses the settings window, at times enters play, and judges by the log whether
 * the file was read.
 */
namespace Tarnwick.Scenarios.Reliability;

using Game.Settings;
using Tarnwick.Engine.Input;

/// <summary>The preferences, which the game starts with, shows in its settings and now and then plays by.</summary>
internal sealed class PreferencesRoute : FileRoute
{
    private string _sound = "";

    public override int FilesPerRound => 25;

    private string FilePath => Path.Combine(Game.DataFolder, Preferences.FileName);

    protected override void Prepare()
    {
        Game.SignInToWorkshop();
        Preferences.SetInt(GraphicsSettings.TARGET_FPS, 60);
        Preferences.Flush();
        _sound = File.ReadAllText(FilePath);
    }

    protected override bool Feed()
    {
        Restart(whileClosed: () => Put(FilePath, Mutator.Json(_sound)));
        // Whatever the file said, the sensitivity in use must lie within the game's own range.
        Assert.InRange(GameplaySettings.Sensitivity, GameplaySettings.SENSITIVITY_STEP, GameplaySettings.MAX_SENSITIVITY);
        Game.Click("SETTINGS");
        Game.Click("Higher quality");
        Game.Click("Lower sensitivity");
        Game.Press(Key.Escape);
        if (Mutator.OneIn(8))
        {
            EnterPlane();
            Game.Look(yaw: 20f);
        }

        return Game.CountLines("[Preferences] Could not read") == 0;
    }
}
