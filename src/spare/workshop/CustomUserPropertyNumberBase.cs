/*
 * Shows a number about a user as text: a subclass supplies it through GetValue, and Show formats
 * it with the authored style.
 */
namespace CodeBase.UI;

using Tarnwick.Providers.Mods;
using Tarnwick.Providers.Mods.UI;

/// <summary>Writes a count about a user. Nothing derives from it.</summary>
public abstract class CustomUserPropertyNumberBase : IUserProperty
{
    [Authored] internal TextAdapter? _text;
    [Authored] internal NumberStyle _format = NumberStyle.Abbreviated;
    [Authored] internal string _customFormat = "";

    /// <summary>
    /// Without a text, GetValue is not called at all. A null user is passed on, so each GetValue
    /// has to handle it.
    /// </summary>
    public void Show(ModUser? user) => _text?.Text = WorkshopFormats.Number(GetValue(user), _format, _customFormat);

    protected abstract long GetValue(ModUser? user);
}
