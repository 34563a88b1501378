namespace OstrelSDK.Module.Core;

using Tarnwick.Providers;

/// <summary>Follows the application into the background and back, and counts the time it spends there.</summary>
public static class AppState
{
    private static IAppStateListener? _appStateListener;
    private static DateTime? _lastBackgroundEnterTime;
    private static float _timeInBackground;

    static AppState() => Runtime.OnReset(() =>
    {
        Dispose();
        _timeInBackground = 0f;
        OnForeground = OnBackground = null;
    });

    public static event Action? OnForeground;

    public static event Action? OnBackground;

    public static float RealtimeSinceStartupWithoutBackground => Clock.RealTime - _timeInBackground;

    public static void Initialize()
    {
        if (_appStateListener is not null)
            return;

        _timeInBackground = 0f;
        _appStateListener = NativeClass.Find(AppStateListenerAndroid.ClassName) is { } native
            ? new AppStateListenerAndroid(native)
            : Ostrel.Instance.SceneObject.Add(new AppStateFocusListener());
        _appStateListener.OnBackground += EnterBackground;
        _appStateListener.OnForeground += EnterForeground;
        Ostrel.ServiceLocator.Require<IAppEventsDispatcher>().OnDispatcherDestroy += Dispose;
    }

    public static void Dispose()
    {
        _appStateListener?.OnBackground -= EnterBackground;
        _appStateListener?.OnForeground -= EnterForeground;
        _appStateListener = null;
        _lastBackgroundEnterTime = null;
    }

    private static void EnterBackground()
    {
        _lastBackgroundEnterTime = OutsideServices.UtcNow;
        OnBackground?.Invoke();
    }

    private static void EnterForeground()
    {
        if (_lastBackgroundEnterTime is { } entered)
            _timeInBackground += (float)(OutsideServices.UtcNow - entered).TotalSeconds;

        _lastBackgroundEnterTime = null;
        OnForeground?.Invoke();
    }
}
