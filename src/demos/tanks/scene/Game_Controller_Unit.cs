/*
 * Applies the scene's timing, sleep speed and layer rules at start, then checks the reload, cursor
 * and pause keys in each frame. Tanks sign in and out with their ID_Settings_Unit, and Pause sends
 * the new state down through each one still alive. The clock, cursor, canvas and tanks follow the
 * one isPaused flag, so they must change together in Pause.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.UI;

/// <summary>Runs a scene made only of kit tanks: its step, its pause and its reload key. A sandbox location has its own.</summary>
public sealed class Game_Controller_Unit : SceneUnit<Game_Controller_Unit>
{
    public bool Fix_Frame_Rate = true;
    public int Target_Frame_Rate = 60;
    public float Fixed_TimeStep = 0.02f;

    /// <summary>The kinetic energy, per kilogram, below which a body may fall asleep.</summary>
    public float Sleep_Threshold = 0.5f;

    public Canvas? Pause_Canvas;
    public bool Allow_Pause = true;

    private readonly List<ID_Settings_Unit> idScriptsList = [];
    private bool isPaused;
    private bool storedCursorVisible;

    public static void Switch_Cursor(bool isVisible) => Cursor.IsCaptureWanted = !isVisible;

    public static void Quit() => Host.RequestQuit();

    public void Receive_ID_Script(ID_Settings_Unit idScript) => idScriptsList.Add(idScript);

    public void Remove_ID(ID_Settings_Unit idScript) => idScriptsList.Remove(idScript);

    public void Pause()
    {
        isPaused = !isPaused;
        Clock.Scale = isPaused ? 0f : 1f;
        // Stored only on the way into a pause; on the way out the cursor is already showing
        // because of the pause itself.
        if (isPaused)
            storedCursorVisible = !Cursor.IsCaptureWanted;

        // A cursor that was captured before the pause is captured again after it.
        Switch_Cursor(isPaused || storedCursorVisible);
        Pause_Canvas?.IsEnabled = isPaused;
        idScriptsList.ForEach(tank => tank.IfAlive()?.SceneObject.SendDown(nameof(PausableUnit.Pause), isPaused));
    }

    protected override void WhenStarted()
    {
        Clock.Step = Fixed_TimeStep;
        // From energy per kilogram e = v²/2 comes v = √(2e): 0.5 gives a speed of 1.
        PhysicsWorld.SleepSpeed = MathF.Sqrt(2f * Sleep_Threshold);
        TankLayerConfig.Init();
        if (Fix_Frame_Rate)
            Host.TargetFrameRate = Target_Frame_Rate;

        Pause_Canvas?.IsEnabled = false;
    }

    protected override void EachFrame() => General_Functions();

    private void General_Functions()
    {
        if (General_Settings_Unit.Allow_Reload_Scene && Keyboard.WentDown(General_Settings_Unit.Reload_Scene_Key))
        {
            // A reload from a paused game would otherwise begin with time stopped.
            Clock.Scale = 1f;
            SceneDirector.Load(SceneDirector.Current!);
        }
        else if (General_Settings_Unit.Allow_Switch_Cursor && Keyboard.WentDown(General_Settings_Unit.Switch_Cursor_Key))
        {
            // This is a toggle: a captured cursor passes true, which makes it visible.
            Switch_Cursor(Cursor.IsCaptureWanted);
        }
        else if (Allow_Pause && Keyboard.WentDown(General_Settings_Unit.Pause_Key))
        {
            Pause();
        }
    }
}
