namespace OstrelSDK.Module.Core;

/// <summary>Says when the application goes to the background and when it comes back.</summary>
public interface IAppStateListener
{
    event Action? OnForeground;

    event Action? OnBackground;
}
