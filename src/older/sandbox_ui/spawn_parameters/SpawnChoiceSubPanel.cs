/// <summary>A spawn parameter with a button for each of its values.</summary>
public abstract class SpawnChoiceSubPanel<T> : UISpawnParameterSubPanel where T : struct, Enum
{
    [Authored] internal OrderedDictionary<UIHighlightedButton, T> _buttons = [];

    protected override IEnumerable<UIButton> Buttons => _buttons.Keys;

    protected abstract T Value { get; set; }

    /// <summary>
    /// Goes over the whole table, so the button that was lit before goes dark in the same pass. A
    /// value without a button leaves them all dark.
    /// </summary>
    public void ApplyHighligth(T chosen)
    {
        foreach ((UIHighlightedButton button, T value) in _buttons)
            button.SetHighlighted(value.Equals(chosen));
    }

    /// <summary>
    /// The lookup finds its key because only the table's own buttons are subscribed.
    /// </summary>
    protected override void Edit(UIHighlightedButton clicked) => Value = _buttons[clicked];

    protected override void ApplyCurentStatus() => ApplyHighligth(Value);
}
