using CodeBase.Gameplay.Sandbox;
using Sandbox = Game.Older.Sandbox;

/// <summary>A page that makes one tool the sandbox's active one, and whose controls are wired for exactly as long as it is shown.</summary>
public abstract class UISandboxToolPage<TTool> : UISandboxPanel where TTool : SandboxTool
{
    private Action? _undo;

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
        _undo?.Invoke();
        _undo = null;
        PutToolAway();
        base.Hide();
    }

    protected abstract void WhenShown();

    protected virtual void PutToolAway() => Tool.Deactivate();

    protected void OnClick(UIButton button, Action action)
    {
        void Clicked(UIButton _) => action();

        button.ButtonClicked += Clicked;
        UndoWhenHidden(() => button.ButtonClicked -= Clicked);
    }

    protected void UndoWhenHidden(Action undo) => _undo += undo;
}
