namespace CodeBase.UI;

using Tarnwick.Providers.Mods;
using Tarnwick.Providers.Mods.UI;

/// <summary>Shows some objects while somebody is signed in, and others while nobody is.</summary>
public sealed class CustomUserPropertyEnableOnLogin : IUserProperty
{
    [Authored] internal List<SceneObject> _activeWhenLoggedOut = [];
    [Authored] internal List<SceneObject> _activeWhenLoggedIn = [];

    public void Show(ModUser? user)
    {
        _activeWhenLoggedOut.SetActive(!ModClient.Current.IsSignedIn);
        _activeWhenLoggedIn.SetActive(ModClient.Current.IsSignedIn);
    }
}
