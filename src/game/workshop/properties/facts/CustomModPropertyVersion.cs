namespace CodeBase.UI;

using Tarnwick.Providers.Mods;

/// <summary>Writes the version of a mod's file, where it has one.</summary>
public sealed class CustomModPropertyVersion : ModTextProperty
{
    [Authored] internal SceneObject? _disableIfNoVersionInfo;

    protected override string Text => Mod.Listing.Version;

    protected override void Refresh()
    {
        base.Refresh();
        _disableIfNoVersionInfo?.SetActive(Text.Length > 0);
    }
}
