/*
 * Makes, shows and destroys lists of location cards for the panels that hold them. The caller
 * keeps the list between these steps.
 */
namespace CodeBase.UI.Windows;

/// <summary>What the grids of locations have in common.</summary>
internal static class LocationCards
{
    /// <summary>An entry that fails is logged and skipped.</summary>
    public static async Task<List<TCard>> Make<TEntry, TCard>(IEnumerable<TEntry> entries, Func<TEntry, Task<TCard>> make)
        where TCard : UILocationButtonBase
    {
        List<TCard> cards = [];
        foreach (TEntry entry in entries)
        {
            try
            {
                // Cards are made one after another, so they keep the order of the entries. With
                // three entries of which the second fails, the list holds the first and third.
                cards.Add(await make(entry));
            }
            catch (Exception exception)
            {
                Log.Exception(exception, $"[LOCATIONS] Failed to list {entry}");
            }
        }

        return cards;
    }

    /// <summary>The first one is highlighted.</summary>
    public static void Show(IEnumerable<UILocationButtonBase> cards)
    {
        foreach ((int index, UILocationButtonBase card) in cards.Index())
        {
            card.Activate();
            card.SetHighlighted(index == 0);
        }
    }

    public static void Destroy<TCard>(List<TCard> cards) where TCard : UILocationButtonBase
    {
        cards.ForEach(card => card.SceneObject.Destroy());
        // Leaves the caller's own list empty, so that it holds no destroyed cards.
        cards.Clear();
    }
}
