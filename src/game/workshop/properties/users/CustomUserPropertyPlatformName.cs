/*
 * Shows the marked objects for a user with a PortalName, and picks the icon by the client's
 * current portal, not by anything on the user.
 */
namespace CodeBase.UI;

using Tarnwick.Engine.UI;
using Tarnwick.Providers.Mods;
using Tarnwick.Providers.Mods.UI;

/// <summary>Marks a user whose name comes from the platform.</summary>
public sealed class CustomUserPropertyPlatformName : IUserProperty
{
    [Authored] internal List<SceneObject> _enableIsUsernameDefinedByPortal = [];
    [Authored] internal Image? _platformImage;
    [Authored] internal List<PlatformIcon> _platformIcons = [];

    public void Show(ModUser? user)
    {
        bool isNamedByPortal = user is { PortalName.Length: > 0 };
        _enableIsUsernameDefinedByPortal.SetActive(isNamedByPortal);
        if (!isNamedByPortal || _platformImage is null)
            return;

        // If a portal is listed twice, the last entry wins. Without a match the sprite is null and
        // the image is disabled.
        _platformImage.Sprite = _platformIcons.FindLast(entry => entry.Portal == ModClient.Current.Portal)?.Icon;
        _platformImage.IsEnabled = _platformImage.Sprite is not null;
    }

    [Shared]
    public sealed record PlatformIcon(SignInPortal Portal, Sprite Icon);
}
