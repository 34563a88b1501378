using Tarnwick.Engine.Rendering;
using Tarnwick.Providers.Mods;

/// <summary>A mod's logo, and where its files are.</summary>
public static class ModioUtility
{
    static ModioUtility() => Runtime.OnReset(ModIdToLogoTextureDictionary.Clear);

    public static Dictionary<long, Texture> ModIdToLogoTextureDictionary { get; } = new(capacity: 256);

    /// <summary>Nothing when the logo cannot be fetched; the next call then tries again.</summary>
    public static async Task<Texture?> GetOrLoadTexture(Mod mod)
    {
        if (!ModIdToLogoTextureDictionary.ContainsKey(mod.Id)
            && (await ModClient.Current.FetchPicture(mod, PictureSize.Small)).Value is { } logo)
            ModIdToLogoTextureDictionary.TryAdd(mod.Id, logo);

        return ModIdToLogoTextureDictionary.GetValueOrDefault(mod.Id);
    }

    public static string GetPath(Mod mod) => ModClient.Current.Storage.InstallFolder(mod.Id, mod.File.Id);
}
