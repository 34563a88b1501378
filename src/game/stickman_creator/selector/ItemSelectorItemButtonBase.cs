/*
 * Ties one item to a clickable button: SetItem wires the button on its first call and then stores
 * the item, and each click raises Clicked with the item held at that moment.
 */
namespace CodeBase.UI.Windows;

/// <summary>The button of one item in a selector.</summary>
public abstract class ItemSelectorItemButtonBase<TItem> : Component, IItemButton<TItem>
{
    [Authored] internal UIHighlightedButton _button = null!;

    private bool _isInited;

    public event Action<ItemButtonClickedArgs<TItem>>? Clicked;

    public TItem Item { get; private set; } = default!;

    public void SetItem(TItem item)
    {
        // SetItem may run again with another item. A second subscription would raise Clicked twice
        // for one click.
        if (!_isInited)
        {
            _isInited = true;
            _button.ButtonClicked += _ => ForceClick();
            OnInited();
        }

        Item = item;
        OnSetItem();
    }

    protected void ForceClick() => Clicked?.Invoke(new ItemButtonClickedArgs<TItem>(this, Item));

    protected virtual void OnInited() { }

    protected virtual void OnSetItem() { }
}
