namespace OstrelSDK.Module.Analytics;

/// <summary>The currencies that the publisher's reports know. Nothing uses them.</summary>
public static class CurrencyNamePresets
{
    public const string Coins = "coins";
    public const string Dollars = "dollars";
    public const string Diamonds = "diamonds";
    public const string Banknotes = "banknotes";
    public const string Stars = "stars";
    public const string Hammers = "hammers";
}
