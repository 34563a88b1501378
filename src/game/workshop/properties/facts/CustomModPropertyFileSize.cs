namespace CodeBase.UI;

using Tarnwick.Providers.Mods;
using Tarnwick.Providers.Mods.UI;

/// <summary>Writes how much room a mod takes once it is installed.</summary>
public sealed class CustomModPropertyFileSize : IModProperty
{
    [Authored] internal TextAdapter? _text;
    [Authored] internal SizeStyle _format = SizeStyle.WithUnit;
    [Authored] internal string _customFormat = "";

    public void Show(Mod? mod) =>
        _text?.Text = mod is null ? "NULL" : WorkshopFormats.Size(mod.Listing.InstalledBytes, _format, _customFormat);
}
