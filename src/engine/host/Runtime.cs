namespace Tarnwick.Engine;

using System.Globalization;

/// <summary>Starts and stops the engine. A process has one at a time; tests start many in turn.</summary>
public static class Runtime
{
    private static readonly List<Action> Resets = [];
    private static SynchronizationContext? _outerContext;

    public static bool IsRunning { get; private set; }

    /// <summary>Whether the run must be repeatable, even at some cost in speed.</summary>
    public static bool IsDeterministic { get; private set; }

    /// <summary>Registers how to put static state back as it was before the run. Call this from a static constructor.</summary>
    public static void OnReset(Action reset) => Resets.Add(reset);

    /// <param name="dataFolder">Where preferences, saves and logs are kept.</param>
    /// <param name="seed">Makes the run repeatable.</param>
    public static void Start(string dataFolder, int? seed = null)
    {
        Stop();
        IsRunning = true;
        IsDeterministic = seed is not null;
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        _outerContext = SynchronizationContext.Current;
        MainThread.Claim();
        Chance.Seed(seed ?? Environment.TickCount);
        Host.DataFolder = Path.GetFullPath(dataFolder);
        Preferences.Load(Path.Combine(Host.DataFolder, Preferences.FileName));
    }

    /// <summary>Ends the run as closing the window does: pause, quit, destroy everything, write the preferences.</summary>
    public static void Stop()
    {
        if (!IsRunning)
            return;

        Host.SetPaused(true);
        Preferences.Flush();
        Host.AnnounceQuit();
        SceneDirector.Shutdown();
        Preferences.Flush();

        // Latest first: a system that was first used later is built on those before it.
        for (int i = Resets.Count - 1; i >= 0; i--)
            Log.Guard(Resets[i]);

        HookSchedule.StartNewcomers();
        WaitSchedule.ClearAll();
        MainThread.Reset();
        Clock.Reset();
        SynchronizationContext.SetSynchronizationContext(_outerContext);
        IsRunning = false;
    }
}
