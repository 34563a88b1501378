namespace CodeBase.UI;

/// <summary>A stage on the first location that can be chosen.</summary>
public sealed class LocationsPanelButton : SandboxTutorialButtonBase
{
    [Authored] internal UILocationsPanel _uiLocationsPanel = null!;

    protected override UIButton? ApplyButton() =>
        _uiLocationsPanel.IsShowed ? _uiLocationsPanel.UILocationButtons.FirstOrDefault(card => card.Button.IsRunning) : null;
}
