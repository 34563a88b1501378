namespace CodeBase.UI.Windows;

/// <summary>A button that stands for one item.</summary>
public interface IItemButton<TItem>
{
    event Action<ItemButtonClickedArgs<TItem>>? Clicked;

    TItem Item { get; }

    void SetItem(TItem item);
}

public sealed record ItemButtonClickedArgs<TItem>(IItemButton<TItem> Sender, TItem Item);
