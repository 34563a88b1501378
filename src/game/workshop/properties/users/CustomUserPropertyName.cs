/*
 * Chooses one name for a user and writes it to the localised text if that is set, or else to the
 * plain one.
 */
namespace CodeBase.UI;

using Tarnwick.Providers.Mods;
using Tarnwick.Providers.Mods.UI;

/// <summary>Writes a user's name, the platform's for choice.</summary>
public sealed class CustomUserPropertyName : IUserProperty
{
    [Authored] internal TextAdapter? _text;
    [Authored] internal LocalisedText? _localisedText;
    [Authored] internal string _userLoggedInFormat = "{0}";
    [Authored] internal string _noUserLoggedIn = "";

    public void Show(ModUser? user)
    {
        // Null users and empty names give "", which is treated below as nobody being logged in.
        string name = user is not { Name.Length: > 0 } ? "" : user.PortalName.Length > 0 ? user.PortalName : user.Name;
        // Neither the authored format nor the logged-out text is used on this path.
        if (_localisedText is not null)
            _localisedText.SetArguments(name);
        else if (name.Length == 0)
            _text?.Text = _noUserLoggedIn;
        else
            _text?.Text = _userLoggedInFormat.Length == 0 ? name : string.Format(_userLoggedInFormat, name);
    }
}
