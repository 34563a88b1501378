/*
 * Holds the base that writes a subclass's Text whenever the mod is refreshed, and small subclasses
 * that differ in the value they pick. A subclass with more to show overrides Refresh and calls the
 * base one.
 */
namespace CodeBase.UI;

using Tarnwick.Providers.Mods;

/// <summary>Writes one text about a mod.</summary>
public abstract class ModTextProperty : ModProperty
{
    [Authored] internal TextAdapter? _text;

    protected abstract string Text { get; }

    protected override void Refresh() => _text?.Text = Text;
}

public sealed class CustomModPropertyName : ModTextProperty
{
    protected override string Text => Mod.Name;
}

public sealed class CustomModPropertyDescription : ModTextProperty
{
    protected override string Text => Mod.Listing.Description;
}

public sealed class CustomModPropertyCreatorName : ModTextProperty
{
    protected override string Text => Mod.Creator.Name;
}

public sealed class CustomModPropertyRating : ModTextProperty
{
    [Authored] internal string _format = "{0}%";

    /// <summary>
    /// A rating of 87 gives "87%" with the default format. A malformed format makes string.Format
    /// throw.
    /// </summary>
    protected override string Text => string.Format(_format, Mod.RatingPercent);
}
