namespace Tarnwick.Engine;

/// <summary>The game's content, in two catalogues.</summary>
public static class Assets
{
    static Assets() => Runtime.OnReset(() => (ByAddress, ByPath) = (new AssetCatalogue(), new AssetCatalogue()));

    /// <summary>Templates, scenes and pictures that descriptors and windows refer to.</summary>
    public static AssetCatalogue ByAddress { get; private set; } = new();

    /// <summary>What code loads from fixed resource paths, such as "StaticData/GameEntities".</summary>
    public static AssetCatalogue ByPath { get; private set; } = new();
}
