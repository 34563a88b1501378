namespace CodeBase.UI;

using Tarnwick.Providers.Mods;

/// <summary>Writes the summary, and makes room for a description that says more.</summary>
public sealed class CustomModPropertySummary : ModTextProperty
{
    [Authored] internal SceneObject? _enableIfDescriptionDiffers;

    protected override string Text => Mod.Listing.Summary;

    protected override void Refresh()
    {
        base.Refresh();
        _enableIfDescriptionDiffers?.SetActive(Mod.Listing.Description.Length > 0 && Mod.Listing.Description != Text);
    }
}
