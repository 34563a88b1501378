/*
 * Writes a date into a label with a format that the template can change; Refresh in the base class
 * asks the subclass for the date through GetValue, and skips this when there is no label.
 */
namespace CodeBase.UI;

using Tarnwick.Providers.Mods;

/// <summary>Writes one of a mod's dates.</summary>
public abstract class CustomModPropertyDateBase : ModProperty
{
    [Authored] internal TextAdapter? _text;
    [Authored] internal string _format = "dd MMM, yy";

    protected override void Refresh() => _text?.Text = GetValue(Mod).ToString(_format);

    protected abstract DateTime GetValue(Mod mod);
}

public sealed class CustomModPropertyDateReleased : CustomModPropertyDateBase
{
    protected override DateTime GetValue(Mod mod) => mod.Listing.Published;
}

public sealed class CustomModPropertyDateUpdated : CustomModPropertyDateBase
{
    [Authored] internal SceneObject? _disableIfNoUpdate;

    protected override void Refresh()
    {
        base.Refresh();
        // Equal dates count as no update and hide the object.
        _disableIfNoUpdate?.SetActive(Mod.Listing.Updated != Mod.Listing.Published);
    }

    protected override DateTime GetValue(Mod mod) => mod.Listing.Updated;
}
