using Tarnwick.Engine.UI;

/// <summary>A column of buttons, one for each entry of a list, of which one is selected. It is on no template.</summary>
public sealed class ButtonListPanel : UIPanel
{
    [Authored] internal Transform _buttonRoot = null!;
    [Authored] internal UIButton _buttonTemplate = null!;

    private readonly List<UIButton> _buttons = [];
    private readonly List<ListItem> _items = [];

    /// <summary>The flag is true when the panel chose the entry, and false when the player did.</summary>
    public event Action<ListItem?, bool>? ItemSelected;

    public IReadOnlyList<UIButton> Buttons => _buttons;

    public IReadOnlyList<ListItem> Items => _items;

    public ListItem? SelectedItem { get; private set; }

    /// <summary>Selects nothing.</summary>
    public void Populate(IReadOnlyList<ListItem> items)
    {
        Clear();
        foreach (ListItem item in items)
        {
            item.Index = _items.Count;
            UIButton button = SceneDirector.SceneContainer.Instantiate(_buttonTemplate, _buttonRoot);
            button.GetInChildren<Label>(true)?.Text = item.Name;
            button.ButtonClicked += _ => SetSelectedItem(item, autoSelected: false);
            button.SetActive(true);
            _items.Add(item);
            _buttons.Add(button);
        }
    }

    public void Clear()
    {
        _buttons.ForEach(button => button.IfAlive()?.SceneObject.Destroy());
        _buttons.Clear();
        _items.Clear();
        SelectedItem = null;
    }

    public void SetSelectedItem(ListItem? item, bool autoSelected)
    {
        SelectedItem = item;
        ItemSelected?.Invoke(item, autoSelected);
    }

    public void SetSelectedFirstItem() => SetSelectedItem(_items.FirstOrDefault(), autoSelected: true);
}
