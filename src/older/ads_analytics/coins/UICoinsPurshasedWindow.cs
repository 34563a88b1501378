/*
 * Picks the integers out of the opening parameters, so the bonus flag passed along with the count
 * is ignored, and sets the label and the pile from them.
 */
using Tarnwick.Engine.UI;

/// <summary>Announces the coins that its integer parameter counts, with a pile to match.</summary>
public sealed class UICoinsPurshasedWindow : UIServiceWindow
{
    internal static readonly int[] Tiers = [200, 500, 1000, 2000, 5000, 10000];

    [Authored] internal Label _coinsCount = null!;
    [Authored] internal OrderedDictionary<int, SceneObject> _coinsImages = [];

    protected override void WhenOpening(object?[] parameters)
    {
        foreach (int coins in parameters.OfType<int>())
            SetupCoins(coins);
    }

    private void SetupCoins(int coins)
    {
        _coinsCount.Text = $"{coins} COINS";
        // Takes the first tier that is not below the count: 200 gives 200, 201 gives 500, and
        // 12000 falls back to the last, 10000.
        int tier = Tiers.FirstOrDefault(most => coins <= most, Tiers[^1]);
        // A tier without a pile of its own shows the first pile instead.
        SceneObject? shown = _coinsImages.GetValueOrDefault(tier) ?? _coinsImages.Values.FirstOrDefault();
        foreach (SceneObject pile in _coinsImages.Values)
            pile.SetActive(pile == shown);
    }
}
