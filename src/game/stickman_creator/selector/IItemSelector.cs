namespace CodeBase.UI.Windows;

/// <summary>Shows items as buttons, and reports the player's choice.</summary>
public interface IItemSelector<TItem>
{
    event Action<ItemSelectorChangedEventArgs<TItem>>? Changed;

    IReadOnlyList<TItem> Items { get; }

    void SetItems(IReadOnlyList<TItem> items);
}

public sealed record ItemSelectorChangedEventArgs<TItem>(TItem Item, bool IsConfirmed);
