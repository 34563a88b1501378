namespace CodeBase.UI;

/// <summary>A stage on a slot of the quick row.</summary>
public sealed class SandboxQuickPanelButton : SandboxTutorialButtonBase
{
    [Authored] internal UIQuickSpawnPanel _quickSpawnPanel = null!;
    [Authored] internal int _buttonIndex;

    protected override UIButton? ApplyButton() => _quickSpawnPanel.Buttons.ElementAtOrDefault(_buttonIndex);
}
