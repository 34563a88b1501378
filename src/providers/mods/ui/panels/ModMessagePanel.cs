/*
 * Puts the given message in the label before the panel opens to show it.
 */
namespace Tarnwick.Providers.Mods.UI;

using Tarnwick.Engine.UI;

/// <summary>Tells the player something.</summary>
public sealed class ModMessagePanel : ModPanel
{
    [Authored] internal Label _text = null!;

    public void Open(string message)
    {
        _text.Text = message;
        Open();
    }
}
