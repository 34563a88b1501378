/// <summary>Takes the place of the spawn page's cards while the player sets how new characters behave.</summary>
public sealed class UISpawnParametersPanel : UIPanel
{
    [Authored] internal UIButton _openSpawnPanelButton = null!;
    [Authored] internal UIButton _openParametersPanelButton = null!;
    [Authored] internal SceneObject _spawnCategoriesBlocker = null!;
    [Authored] internal SceneObject _spawSubGroupsRoot = null!;
    [Authored] internal SceneObject _entitiesRoot = null!;

    /// <summary>
    /// Pair each Show with one Hide, since each adds or removes one subscription of Close.
    /// </summary>
    public override void Show()
    {
        TakeOver(true);
        _openSpawnPanelButton.ButtonClicked += Close;
        base.Show();
    }

    public override void Hide()
    {
        TakeOver(false);
        _openSpawnPanelButton.ButtonClicked -= Close;
        base.Hide();
    }

    private void Close(UIButton button) => Hide();

    /// <summary>
    /// Works as a pair of opposites. With true, the back button and the blocker appear while the
    /// open button, the tabs and the cards go; with false, each of the five is reversed, which
    /// brings the cards back.
    /// </summary>
    private void TakeOver(bool isShown)
    {
        _openSpawnPanelButton.SetActive(isShown);
        _openParametersPanelButton.SetActive(!isShown);
        _spawnCategoriesBlocker.SetActive(isShown);
        _spawSubGroupsRoot.SetActive(!isShown);
        _entitiesRoot.SetActive(!isShown);
    }
}
