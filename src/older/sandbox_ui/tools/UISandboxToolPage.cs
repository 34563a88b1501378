using CodeBase.Gameplay.Sandbox;
using Sandbox = Game.Older.Sandbox;

/// <summary>A page that makes one tool the sandbox's active one, and whose controls are wired for exactly as long as it is shown.</summary>
public abstract class UISandboxToolPage<TTool> : UISandboxPanel where TTool : SandboxTool
{
    private readonly Subscriptions _subscriptions = new();

    protected Sandbox Sandbox { get; private set; } = null!;

    protected TTool Tool { get; private set; } = null!;

    public void Construct(Sandbox sandbox) => (Sandbox, Tool) = (sandbox, sandbox.GetSandboxToolByType<TTool>()!);

    public override void Show()
    {
        if (IsShowed)
            return;

        base.Show();
        Sandbox.ActivateSandboxTool(Tool);
        WhenShown();
    }

    public override void Hide()
    {
        _subscriptions.End();
        PutToolAway();
        base.Hide();
    }

    protected abstract void WhenShown();

    protected virtual void PutToolAway() => Tool.Deactivate();

    protected void OnClick(UIButton button, Action action) => _subscriptions.OnClick(button, action);

    protected void UndoWhenHidden(Action undo) => _subscriptions.Add(undo);
}
