/*
 * Keeps a panel's buttons in step with a list of items. SetItems stores the list, destroys the old
 * buttons and starts BuildButtons, which awaits one button at a time, while derived classes say
 * how a button is made and destroyed. The list object in Items also marks the latest build, so
 * each call needs a list object of its own.
 */
namespace CodeBase.UI.Windows;

/// <summary>A panel with one button for each item. Of lists that overlap in the making, the latest is shown.</summary>
public abstract class ItemSelectorBase<TItem, TItemButton> : UIPanel, IItemSelector<TItem>
    where TItem : class
    where TItemButton : ItemSelectorItemButtonBase<TItem>
{
    [Authored] internal Transform _itemButtonParentTransform = null!;

    public event Action<ItemSelectorChangedEventArgs<TItem>>? Changed;

    public IReadOnlyList<TItem> Items { get; private set; } = [];

    protected List<TItemButton> ItemButtons { get; } = [];

    public void SetItems(IReadOnlyList<TItem> items)
    {
        Items = items;
        ItemButtons.ForEach(DestroyItemButton);
        ItemButtons.Clear();
        BuildButtons(items).Unawaited();
    }

    public void ResetButtonsWithItem(TItem item)
    {
        // On a type parameter this compares references, even if the item type defines its own
        // equality.
        foreach (TItemButton button in ItemButtons.Where(button => button.Item == item))
            button.SetItem(item);
    }

    protected abstract Task<TItemButton> CreateItemButton(TItem item, Transform parent);

    protected abstract void DestroyItemButton(TItemButton button);

    private async Task BuildButtons(IReadOnlyList<TItem> items)
    {
        foreach (TItem item in items)
        {
            TItemButton button = await CreateItemButton(item, _itemButtonParentTransform);
            // Another list has been set during the await, so this build stops. Its button is not
            // in ItemButtons yet, where SetItems would have found it, and must be destroyed here.
            if (items != Items)
            {
                DestroyItemButton(button);
                return;
            }

            button.SetItem(item);
            button.Clicked += click => Changed?.Invoke(new ItemSelectorChangedEventArgs<TItem>(click.Item, IsConfirmed: true));
            ItemButtons.Add(button);
        }
    }
}
