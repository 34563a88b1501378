namespace CodeBase.UI.Windows;

using Tarnwick.Engine.UI;

/// <summary>A notice. The window factory makes one for each message, outside the window service, and its buttons only hide it.</summary>
public sealed class UIMessageWindow : UIWindow
{
    [Authored] internal UIButton _okButton = null!;
    [Authored] internal UIButton _closeButton = null!;
    [Authored] internal Label _text = null!;

    public void Construct()
    {
        _okButton.ButtonClicked += _ => Close();
        _closeButton.ButtonClicked += _ => Close();
    }

    public void Set(string text) => _text.Text = text;

    protected override void CloseWindowButtonClicked(UIButton uiButton) { }
}
