/*
 * Shows the workshop's picture of a user at once, then replaces it if the platform supplies one
 * for the signed-in user. Show remembers the user and may start FetchFrom, which runs on unawaited
 * and checks that memory before it calls Display. Display picks the object lists by whether there
 * is a picture, not by whether there is a user.
 */
namespace CodeBase.UI;

using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;
using Tarnwick.Providers.Mods;
using Tarnwick.Providers.Mods.UI;

/// <summary>Shows a user's picture. The signed-in user's comes from the platform, if that has one.</summary>
public sealed class CustomUserPropertyCreatorAvatar : IUserProperty
{
    [Authored] internal Image? _image;
    [Authored] internal List<SceneObject> _authorizedObjects = [];
    [Authored] internal List<SceneObject> _unauthorizedObjects = [];

    private ModUser? _currentUser;

    public void Show(ModUser? user)
    {
        ModClient client = ModClient.Current;
        // An Id below 1 is treated as no user.
        _currentUser = user is { Id: >= 1 } ? user : null;
        Display(_currentUser is null ? null : Avatars.Of(_currentUser));
        if (_currentUser is not null && user == client.User
            && client.Roles.Find<IModSignIn>() is IAvatarSource source && source.Portal == client.Portal)
            FetchFrom(source, _currentUser).Unawaited();
    }

    private async Task FetchFrom(IAvatarSource source, ModUser user)
    {
        (Texture? avatar, ModError? error) = await source.FetchAvatar();
        // An error leaves the workshop's picture in place. A picture that arrives after Show has
        // moved to another user is dropped.
        if (error is not null)
            Log.Warning($"{ModClient.LogPrefix}The platform gave no avatar, so the workshop's own is used: {error}");
        else if (user == _currentUser)
            Display(avatar);
    }

    private void Display(Texture? avatar)
    {
        _image?.Texture = avatar;
        _authorizedObjects.SetActive(avatar is not null);
        _unauthorizedObjects.SetActive(avatar is null);
    }
}
