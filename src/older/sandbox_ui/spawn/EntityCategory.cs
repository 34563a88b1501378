/// <summary>Says which kind of entity a category button stands for.</summary>
public sealed class EntityCategory : IDisposable
{
    [Authored] internal string _name = "";
    [Authored] internal UIHighlightedButton _button = null!;
    [Authored] internal EntityType _entityType;

    public event Action<EntityCategory>? Selected;

    public string Name => _name;

    public EntityType EntityType => _entityType;

    /// <summary>
    /// Pair each call with one Dispose: after two calls in a row, one click would raise Selected
    /// twice.
    /// </summary>
    public void Init() => _button.ButtonClicked += Select;

    public void Dispose() => _button.ButtonClicked -= Select;

    /// <summary>
    /// Passes the category in place of the button, so listeners can read its type.
    /// </summary>
    private void Select(UIButton button) => Selected?.Invoke(this);
}
