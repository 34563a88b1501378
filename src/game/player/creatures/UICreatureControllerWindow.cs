/*
 * Gives the creature's HUD a restart button that loads the StickmansEditor scene again. Open
 * decides whether it shows and subscribes to it, and Close unsubscribes, so the two must stay
 * paired or one tap would load the scene more than once.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>The HUD of a walking creature.</summary>
public sealed class UICreatureControllerWindow : UIControllerWindow
{
    [Authored] internal UIButton _restartButton = null!;

    private GameScenesService _gameScenesService = null!;

    public void Construct(GameScenesService gameScenesService) => _gameScenesService = gameScenesService;

    public override Task Open(params object?[] parameters)
    {
        // Anywhere else the button would not restart the scene, but leave it.
        _restartButton.SetActive(_gameScenesService.ActiveScene?.SceneTag == SceneTag.StickmansEditor);
        _restartButton.ButtonClicked += Restart;
        return base.Open(parameters);
    }

    public override void Close()
    {
        _restartButton.ButtonClicked -= Restart;
        base.Close();
    }

    private void Restart(UIButton button) => _gameScenesService.LoadSceneByTag(SceneTag.StickmansEditor);
}
