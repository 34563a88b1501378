namespace Tarnwick.Engine.UI;

/// <summary>Shows one of several texts, and unfolds a list to choose another from. Its value is an index.</summary>
public sealed class Dropdown() : ValueControl<int>(0), IClickTarget
{
    private const float ListGap = 4f;

    [Authored] private List<string> _options = [];

    private readonly List<Toggle> _items = [];

    public IReadOnlyList<string> Options => _options;

    public Label? Caption { get; set; }

    /// <summary>An inactive child that holds the items while the list is unfolded.</summary>
    public UiRect Popup { get; set; } = null!;

    /// <summary>An inactive toggle with a label, inside the popup, that is copied for each option.</summary>
    public Toggle ItemTemplate { get; set; } = null!;

    public bool IsUnfolded => Popup.SceneObject.IsActive;

    public void SetOptions(IEnumerable<string> options)
    {
        Fold();
        _options = [.. options];
        SetQuietly(Value);
        Show();
    }

    public void Unfold()
    {
        if (IsUnfolded || _options.Count == 0)
            return;

        for (int index = 0; index < _options.Count; index++)
            _items.Add(AddItem(index));

        Popup.SceneObject.SetActive(true);
        HangPopup(below: true);
        if (Popup.ScreenBounds.Min.Y < 0f)
            HangPopup(below: false);

        Popup.GetInChildren<ScrollView>()?.Reveal(_items[Value].Rect);
    }

    public void Fold()
    {
        Popup.SceneObject.SetActive(false);
        foreach (Toggle item in _items)
        {
            item.SceneObject.SetActive(false);
            item.SceneObject.Destroy();
        }

        _items.Clear();
    }

    // Whatever in the popup is not an item, such as its screen-wide backdrop, passes its clicks up to here.
    void IClickTarget.PointerClicked(PointerEvent pointer)
    {
        if (IsUnfolded)
            Fold();
        else if (IsUsable)
            Unfold();
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        Fold();
    }

    protected override int Limit(int value) => Math.Clamp(value, 0, Math.Max(0, _options.Count - 1));

    protected override void Show() => Caption?.Text = _options.ElementAtOrDefault(Value);

    private Toggle AddItem(int index)
    {
        Toggle item = ItemTemplate.Instantiate(ItemTemplate.Transform.Parent);
        item.GetInChildren<Label>(includeInactive: true)?.Text = _options[index];
        item.SetQuietly(index == Value);
        item.ValueChanged += _ =>
        {
            Fold();
            Value = index;
        };
        item.SceneObject.SetActive(true);
        return item;
    }

    private void HangPopup(bool below)
    {
        float edge = below ? 0f : 1f;
        (Popup.AnchorMin, Popup.AnchorMax, Popup.Pivot) = (new Vector2(0f, edge), new Vector2(1f, edge), new Vector2(0.5f, 1f - edge));
        Popup.Offset = new Vector2(0f, below ? -ListGap : ListGap);
        UiRect.LayOutNow();
    }
}
