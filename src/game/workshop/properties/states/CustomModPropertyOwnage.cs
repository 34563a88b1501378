namespace CodeBase.UI;

using Tarnwick.Providers.Mods;

/// <summary>Shows whether the mod is the player's: made or subscribed by a user who is signed in, or else simply installed.</summary>
public sealed class CustomModPropertyOwnage : ModProperty
{
    [Authored] internal List<SceneObject> _ownedActive = [];
    [Authored] internal List<SceneObject> _freeAndNotOwnedActive = [];

    protected override void Refresh()
    {
        bool isOwned = Client.IsSignedIn ? Mod.IsOwn || Mod.IsSubscribed : Mod.File.State == ModFileState.Installed;
        _ownedActive.SetActive(isOwned);
        _freeAndNotOwnedActive.SetActive(!isOwned);
    }
}
