namespace CodeBase.UI;

/// <summary>A stage on a card of a catalogue. Only the cards in sight are counted.</summary>
public sealed class SandboxGridPanelButton : SandboxTutorialButtonBase
{
    [Authored] internal UIEntitiesGrid _entitiesGrid = null!;
    [Authored] internal int _buttonIndex;

    protected override UIButton? ApplyButton() =>
        _entitiesGrid.ResourceButtons.Select(entry => entry.Key).Where(card => card.IsRunning).ElementAtOrDefault(_buttonIndex);
}
