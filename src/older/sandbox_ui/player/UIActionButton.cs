/*
 * Turns one action into a button: Init stores the action and shows its name in capitals, and a
 * click runs it. Until Init, a click does nothing.
 */
using Tarnwick.Engine.UI;

/// <summary>Runs one named action of an entity.</summary>
public sealed class UIActionButton : Component
{
    [Authored] internal UIButton _uiButton = null!;
    [Authored] internal Label _text = null!;

    private IInteractiveAction? _action;

    public void Init(IInteractiveAction action) => (_action, _text.Text) = (action, action.ActionName.ToUpperInvariant());

    protected override void WhenCreated() => _uiButton.ButtonClicked += ButtonClicked;

    private void ButtonClicked(UIButton button) => _action?.DoAction();
}
