/// <summary>A strip with a button for each weapon mode. The view that asks for the buttons handles their clicks.</summary>
public sealed class UIModesPanel : UIPanel
{
    [Authored] internal Transform _buttonsParent = null!;

    private readonly MadeButtons<UIModesButton> _buttons = new();
    private Game.Older.UIFactory _uiFactory = null!;

    public void Construct(Game.Older.UIFactory uiFactory) => _uiFactory = uiFactory;

    /// <summary>Gives all buttons made since the panel was last cleared.</summary>
    public async Task<List<UIModesButton>> CreateModesButtons(IEnumerable<UIShotButtonViewType> types)
    {
        await _buttons.Add(types, type => _uiFactory.CreateModesButton(type, _buttonsParent));
        return _buttons.All;
    }

    public override void Hide()
    {
        base.Hide();
        Clear();
    }

    public void Clear() => _buttons.Clear();
}
