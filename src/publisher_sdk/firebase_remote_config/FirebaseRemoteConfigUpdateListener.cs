/*
 * Turns the remote store's change notices into the plain Updated event. StartTracking subscribes
 * OnChanged, StopTracking removes it, and _isTracking remembers which came last. A change that
 * carries an error is logged and goes no further.
 */
namespace OstrelSDK.Module.FirebaseRemoteConfig;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.RemoteConfig;
using Tarnwick.Providers;

/// <summary>Relays the provider's pushed updates, where the settings allow them.</summary>
public sealed class FirebaseRemoteConfigUpdateListener : IRemoteConfigUpdateListener
{
    private bool _isTracking;

    public event Action? Updated;

    public void StartTracking()
    {
        // Returning on a repeated call keeps OnChanged subscribed once, so one change raises
        // Updated once.
        if (_isTracking || !FirebaseRemoteConfigSettings.IsRuntimeUpdateSupported)
            return;

        _isTracking = true;
        OutsideServices.Current.RemoteValues.Changed += OnChanged;
    }

    public void StopTracking()
    {
        _isTracking = false;
        OutsideServices.Current.RemoteValues.Changed -= OnChanged;
    }

    private void OnChanged(IReadOnlyList<string> keys, ProviderError? error)
    {
        // The setting is read again at each change, so switching it off also silences a listener
        // already subscribed.
        if (!FirebaseRemoteConfigSettings.IsRuntimeUpdateSupported)
            return;

        if (error is not null)
        {
            Ostrel.Logger.LogInfo($"{FirebaseRemoteConfigService.LogLabel} Error occurred while listening: {error}");
            return;
        }

        Ostrel.Logger.LogInfo($"{FirebaseRemoteConfigService.LogLabel} Updated keys: {string.Join(", ", keys)}");
        Updated?.Invoke();
    }
}
