namespace CodeBase.UI.Crafts;

/// <summary>A panel whose controls are wired for exactly as long as it is shown.</summary>
public abstract class UIBuilderPanel : UIPanel
{
    private readonly Subscriptions _subscriptions = new();

    public override void Show()
    {
        if (IsShowed)
            return;

        base.Show();
        WhenShown();
    }

    public override void Hide()
    {
        _subscriptions.End();
        base.Hide();
    }

    protected abstract void WhenShown();

    protected void OnClick(UIButton? button, Action action) => _subscriptions.OnClick(button, action);

    protected void UndoWhenHidden(Action undo) => _subscriptions.Add(undo);
}
