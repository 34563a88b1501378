namespace OstrelSDK.Module.Core;

/// <summary>Receives the phone's foreground and background notices.</summary>
internal sealed class AppStateListenerAndroid : IAppStateListener
{
    public const string ClassName = "com.ostrelsdk.apputility.AppStateListener";

    public AppStateListenerAndroid(NativeClass native) => native.Call("setCallback", (Action<bool>)Receive);

    public event Action? OnForeground;

    public event Action? OnBackground;

    // The notices come on the platform's thread.
    private void Receive(bool isInForeground) => MainThread.Post(() =>
    {
        Ostrel.Logger.LogInfo($"AppStateListenerAndroid: App state: {(isInForeground ? "Foreground" : "Background")}");
        (isInForeground ? OnForeground : OnBackground)?.Invoke();
    });
}
