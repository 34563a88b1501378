/*
 * Takes the program from launch options to exit code. Run checks the data folder and any requested
 * scene before a window opens, then Play opens the window and devices, starts the engine and loops
 * until a quit is requested. Each turn measures time, passes the window's state to Host, polls
 * input, runs a frame unless paused, and presents. Closing the window or a signal only sends Host
 * a request, so the loop ends at its own condition and everything is shut down in order.
 */
namespace Tarnwick.Desktop;

using System.Diagnostics;
using System.Runtime.InteropServices;
using Raylib_cs;
using Tarnwick.Data;
using Tarnwick.Data.App;
using Tarnwick.Desktop.Gpu;
using Tarnwick.Desktop.Audio;
using Tarnwick.Desktop.Input;

/// <summary>Runs the game in a window, on the wall clock and the real devices.</summary>
internal static class DesktopHost
{
    private const int FallbackFrameRate = 60;

    /// <summary>Plays until the window is closed, and gives the exit code.</summary>
    public static int Run(LaunchOptions options)
    {
        // The folder comes first, as both the scene check and the log need it.
        if (!TryCreateDataFolder(options.DataFolder) || !HasWantedScene(options))
            return 1;

        // Opened outside the try, so that it is still listening when the catch logs the error.
        using var log = new LogFile(options.DataFolder);
        try
        {
            Play(options, log);
            return 0;
        }
        catch (Exception error)
        {
            Log.Exception(error);
            Console.Error.WriteLine($"Tarnwick has stopped: {error.Message} The log in {options.DataFolder} says more.");
            return 1;
        }
    }

    private static bool TryCreateDataFolder(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            return true;
        }
        catch (Exception error) when (error.IsDiskTrouble() || error is ArgumentException)
        {
            Console.Error.WriteLine($"'{folder}' cannot be the data folder: {error.Message}");
            return false;
        }
    }

    /// <summary>Asked before the window opens, so that the scenes are listed even where none can.</summary>
    private static bool HasWantedScene(LaunchOptions options)
    {
        // Only a side launch names a scene; any other launch has nothing to check.
        if (options.Game.OtherGame is not SideLaunch { Scene: var wanted })
            return true;

        // The scene names exist only after registration, which needs a running engine. It is
        // stopped again so that Play can start it afresh.
        Runtime.Start(options.DataFolder);
        GameContent.Register();
        SideLaunch.RegisterAll();
        string[] scenes = [.. SideScenes.Names.Order()];
        Runtime.Stop();

        if (scenes.Contains(wanted))
            return true;

        Console.Error.WriteLine($"There is no scene \"{wanted}\". The scenes are: {string.Join(", ", scenes)}.");
        return false;
    }

    private static void Play(LaunchOptions options, LogFile log)
    {
        GameContent.Precompile();
        // These are disposed in reverse order and after the finally below, so the engine stops
        // while the devices and the window still exist, and the window goes last.
        using var window = new GameWindow(options.Size, options.IsFullscreen);
        using var speakers = AudioDevice.TryOpen();
        using var devices = new RaylibDevices();
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, QuitInGoodOrder);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, QuitInGoodOrder);
        using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, QuitInGoodOrder);

        Runtime.Start(options.DataFolder);
        try
        {
            Log.Info($"Tarnwick {Host.Version}, drawing with {Gl.DriverName}.");
            // Gives the game the real screen size and focus before its content starts.
            FollowWindow(window);
            FrameLoop.On(FramePhase.Draw, window.Draw);
            GameContent.Start(MachineFacts.AddTo(options.Game));

            // Taken after the content has started, so that loading time does not count towards the
            // first frame.
            long lastFrame = Stopwatch.GetTimestamp();
            while (!Host.IsQuitRequested)
            {
                // Measured on paused turns too; otherwise the first frame after a pause would
                // receive the whole pause as its length.
                float seconds = Lap(ref lastFrame);
                FollowWindow(window);
                MemoryWatch.Poll();
                devices.Poll();
                if (!Host.IsPaused)
                    FrameLoop.RunFrame(seconds);

                log.Flush();
                // Also called while paused, since it paces the loop and takes in the window's
                // events, without which the window could never be seen to be restored.
                window.Present(WantedFrameRate());
                if (Raylib.WindowShouldClose())
                    CloseWindow();
            }
        }
        finally
        {
            Runtime.Stop();
        }
    }

    /// <summary>
    /// Cancel keeps the signal from ending the process on the spot. The loop then sees the request,
    /// and the finally and the disposals run.
    /// </summary>
    private static void QuitInGoodOrder(PosixSignalContext signal)
    {
        signal.Cancel = true;
        Host.RequestQuit();
    }

    private static void CloseWindow()
    {
        // While the window is put away no frame runs, so that no question would ever show.
        if (Raylib.IsWindowMinimized())
            Raylib.RestoreWindow();

        // Does not end the loop by itself; that happens only once Host reports that quitting is
        // requested.
        Host.RequestClose();
    }

    private static void FollowWindow(GameWindow window)
    {
        Host.SetFocus(Raylib.IsWindowFocused());
        Host.SetPaused(Raylib.IsWindowMinimized());
        // A minimized window has no useful size, so the last one is kept.
        if (!Host.IsPaused)
            Host.ScreenSize = window.Size.ToVector();
    }

    /// <summary>
    /// Zero or less means that no rate is set, and gives 60.
    /// </summary>
    private static int WantedFrameRate() => Host.TargetFrameRate > 0 ? Host.TargetFrameRate : FallbackFrameRate;

    /// <summary>
    /// One reading both ends this lap and begins the next, so no time is lost between frames.
    /// </summary>
    private static float Lap(ref long since)
    {
        long start = since;
        since = Stopwatch.GetTimestamp();
        return (float)Stopwatch.GetElapsedTime(start, since).TotalSeconds;
    }
}
