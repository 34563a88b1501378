using Tarnwick.Engine.UI;

/// <summary>An amount of currency that the coin panel offers for a video.</summary>
public sealed class CurrencyEntity : Asset
{
    public PlayerCurrencyType CurrencyType { get; set; }

    public int Count { get; set; }

    public Sprite? PromoImage { get; set; }

    /// <summary>Grants it without the video.</summary>
    public bool Cheat { get; set; }
}
