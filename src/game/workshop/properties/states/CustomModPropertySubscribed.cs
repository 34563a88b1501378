namespace CodeBase.UI;

using Tarnwick.Providers.Mods;

/// <summary>Shows one object for a mod that is subscribed, and another otherwise.</summary>
public sealed class CustomModPropertySubscribed : ModProperty
{
    [Authored] internal SceneObject? _notSubscribedActive;
    [Authored] internal SceneObject? _subscribedActive;

    protected override void Refresh()
    {
        _subscribedActive?.SetActive(Mod.IsSubscribed);
        _notSubscribedActive?.SetActive(!Mod.IsSubscribed);
    }
}
