/*
 * Opens a window on the real mouse and keyboard and writes a console line for each thing that
 * reaches the game. Run starts the engine, builds the screen and subscribes to the game's actions,
 * then polls, simulates and draws until F10 or the time limit. The typed and action lines come
 * from handlers that fire along the way, while Run itself watches the cursor.
 */
namespace Tarnwick.Tour;

using CodeBase.Infrastructure.Services;
using Raylib_cs;
using Tarnwick.Desktop;
using Tarnwick.Desktop.Input;
using Tarnwick.Data.Huds;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Image = Tarnwick.Engine.UI.Image;

/// <summary>A small screen on the real devices that prints what arrives, for .ci/real-input to check. F10 ends it.</summary>
internal static class InputProbe
{
    /// <summary>Slow on purpose, so that whole clicks and words fall within one frame.</summary>
    private const int FrameRate = 10;

    /// <summary>
    /// In seconds of real time, so that a probe that never receives F10 still ends; the exit code
    /// is 0 either way.
    /// </summary>
    private const float TimeLimit = 60f;

    public static int Run()
    {
        DirectoryInfo dataFolder = Directory.CreateTempSubdirectory("tarnwick-");
        using var window = new GameWindow(new WindowSize(1280, 720));
        using var devices = new RaylibDevices();
        Raylib.SetWindowPosition(0, 0);
        // Subscribed before the engine starts, so that lines logged during the start are printed
        // too.
        Log.Written += line => Console.WriteLine($"log {line.Severity} {line.Text}");
        Runtime.Start(dataFolder.FullName);
        BuildScreen();
        ReportActions(new InputService(new InputData()).InputData);

        while (!Keyboard.WentDown(Key.F10) && Clock.RealTime < TimeLimit)
        {
            // Read before the frame, because the frame's own clicks and keys may capture or free
            // the cursor.
            bool wasCaptured = Cursor.IsCaptured;
            devices.Poll();
            // Each frame simulates a fixed 0.1 s, the same rate that Present is given below.
            FrameLoop.RunFrame(1f / FrameRate);
            window.Draw();
            window.Present(FrameRate);
            // Frame 3 reports the state even without a change, which gives the reader a starting
            // point.
            if (Clock.Frame == 3 || wasCaptured != Cursor.IsCaptured)
                Console.WriteLine(Cursor.IsCaptured ? "captured" : "free");
        }

        Runtime.Stop();
        // The folder goes only after the engine that was started on it has stopped.
        dataFolder.Delete(recursive: true);
        return 0;
    }

    /// <summary>A text field in the top half of the window, and in the bottom half a button that captures the cursor.</summary>
    private static void BuildScreen()
    {
        SceneObject screen = new SceneObject("Screen").Add(new Canvas()).SceneObject;
        TextField field = AddHalf(screen, bottom: 0.5f).Add(new TextField());
        field.Display = field.SceneObject.AddChild("Text").Add(new Label());
        field.Submitted += text => Console.WriteLine($"typed {text}");
        AddHalf(screen, bottom: 0f).Add(new Button()).Clicked += () => screen.Add(new CapturesCursor { ClickPresses = Hud.Trigger });
    }

    /// <summary>
    /// Anchors run from 0 to 1 across the window with y upwards: a bottom of 0.5 spans heights 0.5
    /// to 1, and 0 spans 0 to 0.5.
    /// </summary>
    private static SceneObject AddHalf(SceneObject screen, float bottom)
    {
        SceneObject half = screen.AddChild("Half");
        half.Add(new Image()).Rect.Span(new Vector2(0f, bottom), new Vector2(1f, bottom + 0.5f));
        return half;
    }

    private static void ReportActions(InputData input)
    {
        input.Sandbox.Spawn.Performed += _ => Console.WriteLine("spawn");
        input.Humanoid.Shot.Performed += _ => Console.WriteLine("shot");
        input.Humanoid.Shot.Canceled += _ => Console.WriteLine("shot ended");
        input.Tank.AimMagnification.Performed += context => Console.WriteLine($"zoom {context.Value:F1}");
        input.Camera.Look.Performed += context => Console.WriteLine($"look {context.Vector.X:F1} {context.Vector.Y:F1}");
    }
}
