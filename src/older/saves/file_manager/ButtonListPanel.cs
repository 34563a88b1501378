/// <summary>A panel that makes a button for each of its items whenever it is shown, and keeps one of them selected.</summary>
public abstract class ButtonListPanel<TButton> : UIPanel where TButton : UIHighlightedButton
{
    [Authored] internal Transform _buttonsRoot = null!;

    private readonly List<TButton> _buttons = [];

    /// <summary>Counts the lists, so that one whose items arrive late can tell that it has been given up.</summary>
    private int _listNumber;

    public TButton? SelectedButton { get; private set; }

    protected IReadOnlyList<TButton> Buttons => _buttons;

    public override void Hide()
    {
        Clear();
        base.Hide();
    }

    public virtual void SetSelectedButton(TButton button)
    {
        SelectedButton.IfAlive()?.Unhighlight();
        SelectedButton = button;
        button.Highlight();
    }

    /// <summary>Replaces the buttons and selects the first. False when the list was given up before there were items.</summary>
    protected async Task<bool> Fill<TItem>(Task<IEnumerable<TItem>> items, Func<TItem, Task<TButton>> create)
    {
        Clear();
        int listNumber = _listNumber;
        IEnumerable<TItem> arrived = await items;
        if (listNumber != _listNumber || !this.IsAlive())
            return false;

        foreach (TItem item in arrived)
        {
            TButton button = await create(item);
            button.Unhighlight();
            button.ButtonClicked += _ => SetSelectedButton(button);
            _buttons.Add(button);
        }

        if (_buttons is [var first, ..])
            SetSelectedButton(first);
        return true;
    }

    protected Task<bool> Fill<TItem>(IEnumerable<TItem> items, Func<TItem, Task<TButton>> create) => Fill(Task.FromResult(items), create);

    protected void Remove(TButton button)
    {
        _buttons.Remove(button);
        button.SceneObject.Destroy();
    }

    private void Clear()
    {
        _listNumber++;
        _buttons.ToList().ForEach(Remove);
        SelectedButton = null;
    }
}
