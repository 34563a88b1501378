/// <summary>The page of the destroyer. Its button is lit while an entity is aimed at.</summary>
public sealed class UISandboxDestroyPanel : UISandboxToolPage<DestroyerTool>
{
    [Authored] internal UIHighlightedButton _destroyButton = null!;

    protected override void WhenShown()
    {
        OnClick(_destroyButton, Tool.Destroy);
        Tool.HasEntityToDestroyChanged += ChangeButtonState;
        UndoWhenHidden(() => Tool.HasEntityToDestroyChanged -= ChangeButtonState);
        ChangeButtonState(Tool.EntityForDeleteDetected);
    }

    private void ChangeButtonState(bool highlight) => _destroyButton.SetHighlighted(highlight);
}
