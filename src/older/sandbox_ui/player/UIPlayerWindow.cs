/// <summary>What an opener of the older HUD can have left out of it.</summary>
public enum PlayerWindowParameters { HideTimeController, HideCameraModeChangeViewButton, HideMindControllButton }

/// <summary>The older HUD: a crosshair, and the controls of whatever the player is bound to.</summary>
public sealed class UIPlayerWindow : UIWindow
{
    [Authored] internal UIPlayerCrosshairPanel _uiPlayerCrosshairPanel = null!;
    [Authored] internal UIPlayerInputPanel _uiPlayerInputPanel = null!;

    /// <param name="parameters">Any number of <see cref="PlayerWindowParameters"/>.</param>
    public override async Task Open(params object?[] parameters)
    {
        if (IsOpen)
            return;

        Log.Info("Open player window!");
        _uiPlayerInputPanel.Show();
        if (parameters.Contains(PlayerWindowParameters.HideCameraModeChangeViewButton))
            _uiPlayerInputPanel.ChangeCameraViewButton.SetActive(false);

        _uiPlayerInputPanel.Player.MindControlBlocked = parameters.Contains(PlayerWindowParameters.HideMindControllButton);
        if (_uiPlayerInputPanel.Player.MindControlBlocked)
        {
            _uiPlayerInputPanel.MindControllButton.SetActive(false);
            _uiPlayerInputPanel.StopMindControllButton.SetActive(false);
        }

        _uiPlayerCrosshairPanel.Show();
        await base.Open();
    }

    public override void Close()
    {
        _uiPlayerInputPanel.Hide();
        _uiPlayerCrosshairPanel.Hide();
        base.Close();
    }

    protected override void CloseWindowButtonClicked(UIButton uiButton)
    {
    }
}
