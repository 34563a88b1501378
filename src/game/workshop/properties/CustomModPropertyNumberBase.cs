/*
 * Writes a count into a label; each subclass only picks the figure from the mod's listing, while
 * Refresh passes it to WorkshopFormats with the style set on the template. Without a label,
 * neither the figure nor its text is computed.
 */
namespace CodeBase.UI;

using Tarnwick.Providers.Mods;

/// <summary>Writes one of a mod's counts.</summary>
public abstract class CustomModPropertyNumberBase : ModProperty
{
    [Authored] internal TextAdapter? _text;
    [Authored] internal NumberStyle _format = NumberStyle.Grouped;
    /// <summary>
    /// Read only when _format is Custom; the other styles ignore it.
    /// </summary>
    [Authored] internal string _customFormat = "";

    protected override void Refresh() => _text?.Text = WorkshopFormats.Number(GetValue(Mod), _format, _customFormat);

    protected abstract long GetValue(Mod mod);
}

public sealed class CustomModPropertyDownloads : CustomModPropertyNumberBase
{
    protected override long GetValue(Mod mod) => mod.Listing.Downloads;
}

public sealed class CustomModPropertySubscribers : CustomModPropertyNumberBase
{
    protected override long GetValue(Mod mod) => mod.Listing.Subscribers;
}

public sealed class CustomModPropertyRatingsPositive : CustomModPropertyNumberBase
{
    protected override long GetValue(Mod mod) => mod.Listing.Likes;
}

public sealed class CustomModPropertyRatingsNegative : CustomModPropertyNumberBase
{
    protected override long GetValue(Mod mod) => mod.Listing.Dislikes;
}
