namespace OstrelSDK.Module.Core;

/// <summary>On a desktop, the background is being without focus.</summary>
public sealed class AppStateFocusListener : Component, IAppStateListener
{
    public event Action? OnForeground;

    public event Action? OnBackground;

    protected override void WhenFocusChanged(bool isFocused) => (isFocused ? OnForeground : OnBackground)?.Invoke();
}
