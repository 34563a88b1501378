/// <summary>The balance of coins and a way to the settings, over the game.</summary>
public sealed class UICoreGameplayButtonsWindow : LocationWindow
{
    [Authored] internal UIButton _pauseWindowButton = null!;
    [Authored] internal UIPlayerSoftCurrencyPanel _playerCurrencyPanel = null!;

    protected override void WhenOpening(object?[] parameters)
    {
        OnClick(_pauseWindowButton, OnPauseMenuButtonClicked);
        _playerCurrencyPanel.Show();
        UndoWhenClosed(_playerCurrencyPanel.Hide);
    }

    private void OnPauseMenuButtonClicked() => Windows.OpenWindow<UIGameSettingsWindow>().Unawaited();
}
