/// <summary>Keeps the button that was clicked last highlighted, and no other.</summary>
public sealed class UISpawnPanelButtonsGroup : Component
{
    [Authored] internal List<UIHighlightedButton> _buttons = [];

    public event Action<UIHighlightedButton>? ButtonPressed;

    protected override void WhenEnabled() => _buttons.ForEach(button => button.ButtonClicked += Choose);

    protected override void WhenDisabled() => _buttons.ForEach(button => button.ButtonClicked -= Choose);

    private void Choose(UIButton clicked)
    {
        // Listeners run before the highlights move, so during the event the earlier button is
        // still the lit one. The cast holds because Choose is only attached to members of
        // _buttons.
        ButtonPressed?.Invoke((UIHighlightedButton)clicked);
        _buttons.ForEach(button => button.SetHighlighted(button == clicked));
    }
}
