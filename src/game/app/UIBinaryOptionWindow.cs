namespace CodeBase.UI.Windows;

using Tarnwick.Engine.UI;

/// <summary>A yes-or-no question. Its parameters are the action for yes, run after the window has closed, and the question.</summary>
public sealed class UIBinaryOptionWindow : UIServiceWindow
{
    [Authored] internal UIButton _yesButton = null!;
    [Authored] internal UIButton _noButton = null!;
    [Authored] internal Label _messageText = null!;

    private Action? _onYes;

    public override void Close()
    {
        _onYes = null;
        base.Close();
    }

    protected override void WhenOpening(object?[] parameters)
    {
        _onYes = parameters.FirstOrDefault() as Action;
        if (parameters is [_, string message, ..])
            _messageText.Text = message;

        OnClick(_yesButton, OnYesClicked);
        OnClick(_noButton, Close);
    }

    protected override void CloseWindowButtonClicked(UIButton uiButton) => Close();

    private void OnYesClicked()
    {
        Action? onYes = _onYes;
        Close();
        onYes?.Invoke();
    }
}
