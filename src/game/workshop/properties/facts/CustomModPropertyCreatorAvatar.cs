namespace CodeBase.UI;

using Tarnwick.Engine.UI;
using Tarnwick.Providers.Mods;
using Tarnwick.Providers.Mods.UI;

/// <summary>Shows the picture of a mod's creator.</summary>
public sealed class CustomModPropertyCreatorAvatar : IModProperty
{
    [Authored] internal Image? _image;

    public void Show(Mod? mod) => _image?.Texture = mod is null ? null : Avatars.Of(mod.Creator);
}
