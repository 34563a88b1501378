/// <summary>The build switches of the older game. Nothing reads them.</summary>
public sealed class GameConfig : Asset
{
    public bool EnableDebugMenu { get; set; }

    public bool Analytics { get; set; }

    public bool Ads { get; set; }

    public bool LoadFromMainMenu { get; set; }
}
