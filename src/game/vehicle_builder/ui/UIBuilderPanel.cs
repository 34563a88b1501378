namespace CodeBase.UI.Crafts;

/// <summary>A panel whose controls are wired for exactly as long as it is shown.</summary>
public abstract class UIBuilderPanel : UIPanel
{
    private Action? _undo;

    public override void Show()
    {
        if (IsShowed)
            return;

        base.Show();
        WhenShown();
    }

    public override void Hide()
    {
        Action? undo = _undo;
        _undo = null;
        undo?.Invoke();
        base.Hide();
    }

    protected abstract void WhenShown();

    protected void OnClick(UIButton? button, Action action)
    {
        void Clicked(UIButton _) => action();

        button?.ButtonClicked += Clicked;
        UndoWhenHidden(() => button?.ButtonClicked -= Clicked);
    }

    protected void UndoWhenHidden(Action undo) => _undo += undo;
}
