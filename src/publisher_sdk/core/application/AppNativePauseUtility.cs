namespace OstrelSDK.Module.Core;

/// <summary>Pauses the application the way the platform would; the phone platform cannot. Nothing uses it.</summary>
public static class AppNativePauseUtility
{
    private static bool _isPaused;

    static AppNativePauseUtility() => Runtime.OnReset(() => _isPaused = false);

    public static void SetNativePause(bool paused)
    {
        if (paused == _isPaused)
            return;

        _isPaused = paused;
        Ostrel.Logger.LogError("Native pausing on Android not implemented");
    }
}
