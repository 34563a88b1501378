namespace Tarnwick.Engine;

/// <summary>What the game knows of the program that runs it, and what it asks of that program.</summary>
public static class Host
{
    private static readonly Vector2 DefaultScreenSize = new(1280f, 720f);

    static Host() => Runtime.OnReset(() =>
    {
        (ScreenSize, HasFocus, IsPaused, IsQuitRequested, TargetFrameRate) = (DefaultScreenSize, true, false, false, 0);
        (FocusChanged, PauseChanged, MemoryRanLow, CloseRequested, Quitting) = (null, null, null, null, null);
        IsMemoryLow = false;
    });

    public static event Action<bool>? FocusChanged;

    public static event Action<bool>? PauseChanged;

    /// <summary>Raised once when the machine's memory gets short, and not again before that has passed.</summary>
    public static event Action? MemoryRanLow;

    /// <summary>The player closes the window. Whoever listens quits, or asks first.</summary>
    public static event Action? CloseRequested;

    public static event Action? Quitting;

    /// <summary>The folder for everything that the player keeps.</summary>
    public static string DataFolder { get; internal set; } = "";

    public static string Version { get; } = typeof(Host).Assembly.GetName().Version!.ToString(3);

    /// <summary>In pixels.</summary>
    public static Vector2 ScreenSize { get; set; } = DefaultScreenSize;

    /// <summary>Frames a second that the game would like; 0 leaves it to the host.</summary>
    public static int TargetFrameRate { get; set; }

    public static bool HasFocus { get; private set; } = true;

    /// <summary>Whether the window is put away or closing. This is not the game's own pause.</summary>
    public static bool IsPaused { get; private set; }

    public static bool IsMemoryLow { get; private set; }

    public static bool IsQuitRequested { get; private set; }

    public static void RequestQuit() => IsQuitRequested = true;

    public static void RequestClose()
    {
        if (CloseRequested is { } ask)
            Log.Guard(ask);
        else
            RequestQuit();
    }

    public static void SetFocus(bool hasFocus)
    {
        if (HasFocus == hasFocus)
            return;

        HasFocus = hasFocus;
        Scene.NotifyAll(Hook.FocusChanged);
        Log.Guard(() => FocusChanged?.Invoke(hasFocus));
    }

    public static void SetPaused(bool isPaused)
    {
        if (IsPaused == isPaused)
            return;

        IsPaused = isPaused;
        Scene.NotifyAll(Hook.PauseChanged);
        Log.Guard(() => PauseChanged?.Invoke(isPaused));
    }

    public static void SetMemoryLow(bool isLow)
    {
        if (IsMemoryLow == isLow)
            return;

        IsMemoryLow = isLow;
        if (isLow)
            Log.Guard(() => MemoryRanLow?.Invoke());
    }

    internal static void AnnounceQuit()
    {
        Scene.NotifyAll(Hook.Quitting);
        Log.Guard(() => Quitting?.Invoke());
    }
}
