/*
 * Wires the top buttons when the window opens and sends each to a window, the sandbox or the
 * player. Entering the sandbox swaps this window and the player's for the sandbox HUD, whose close
 * button opens both again. Two actions take several steps and run as tasks: the offer to clear the
 * location, which may be followed by an offer about ads, and the respawn, which replaces the
 * player's body.
 */
using CodeBase.Infrastructure.Services;
using CodeBase.UI.Windows;
using Game.InteractiveSystem;
using Sandbox = Game.Older.Sandbox;

/// <summary>The top edge of an older location while the player has a body: the way into the sandbox, and to the menus.</summary>
public sealed class UISandboxMainButtonsWindow : LocationWindow
{
    [Authored] internal UIButton _sandboxModeButton = null!;
    [Authored] internal UIButton _workshopModeButton = null!;
    [Authored] internal UIButton _restartButton = null!;
    [Authored] internal UIButton _clearLocationButton = null!;
    [Authored] internal UIButton _settingsButton = null!;
    [Authored] internal UIButton _exitToMainMenuButton = null!;
    [Authored] internal UIHighlightedButton _timeSlowerButton = null!;
    [Authored] internal SceneObject _timerSlider = null!;
    [Authored] internal UIButton _testingButton = null!;

    private IAdvertisingService _advertisingService = null!;
    private IPlayer _player = null!;
    private EntitiesFactory _entitiesFactory = null!;
    private IPersistanceDataService _persistanceDataService = null!;
    private Sandbox _sandbox = null!;
    private ApplicationService _applicationService = null!;
    private SceneRootsProvider _sceneRoots = null!;

    /// <summary>
    /// Must run before the window opens, since WhenOpening already reads the application service
    /// and the click handlers use the rest.
    /// </summary>
    public void Construct(
        IAdvertisingService advertisingService,
        IPlayer player,
        EntitiesFactory entitiesFactory,
        IPersistanceDataService persistanceDataService,
        Sandbox sandbox,
        ApplicationService applicationService,
        SceneRootsProvider sceneRoots)
    {
        (_advertisingService, _player, _entitiesFactory) = (advertisingService, player, entitiesFactory);
        (_persistanceDataService, _sandbox) = (persistanceDataService, sandbox);
        (_applicationService, _sceneRoots) = (applicationService, sceneRoots);
    }

    protected override void WhenOpening(object?[] parameters)
    {
        OnClick(_sandboxModeButton, EnterSandbox);
        OnClick(_settingsButton, () => Windows.OpenWindow<UIGameSettingsWindow>().Unawaited());
        OnClick(_exitToMainMenuButton, () => Windows.OpenWindow<Game.Older.UIPauseMenuWindow>().Unawaited());
        OnClick(_clearLocationButton, () => OfferClearing().Unawaited());
        // A click handler cannot wait, so the task is started and left to run by itself.
        OnClick(_restartButton, () => Respawn().Unawaited());
        OnClick(_timeSlowerButton, ToggleTimeSlider);
        OnClick(_workshopModeButton, OpenWorkshop);
        OnClick(_testingButton, () => Show<UITestingWindowOld>());
        // The button is wired in either case, but can be seen only when the application is in test
        // mode.
        _testingButton.SetActive(_applicationService.Test);
    }

    private void EnterSandbox()
    {
        // The sandbox changes mode before its HUD is opened. This window and the player's are
        // closed last, once the replacement has been requested.
        _sandbox.ActivateSandboxMode();
        Windows.OpenWindow<UISandboxWindow>().Unawaited();
        Windows.CloseWindow<UISandboxMainButtonsWindow>();
        Windows.CloseWindow<UIPlayerWindow>();
    }

    private void OpenWorkshop()
    {
        Analytics.WorkshopGameplayButtonPressed();
        ModBrowser.Open(UIService);
    }

    private void ToggleTimeSlider()
    {
        // The button's highlight is the only record of whether the slider is open, so it is
        // flipped first and the slider then copies it.
        _timeSlowerButton.SetHighlighted(!_timeSlowerButton.IsHighlighted);
        _timerSlider.SetActive(_timeSlowerButton.IsHighlighted);
    }

    private async Task OfferClearing()
    {
        await Windows.OpenWindow<UISandboxClearLocationWindow>();
        // Asked after the wait, so it is the state of the advertisement at that moment that
        // counts, not the state at the click.
        if (_advertisingService.ReadyToShowInter)
            await Windows.OpenWindow<UIDisableAdsWindow>(true);
    }

    private async Task Respawn()
    {
        // Kept in a local because the next line makes the player let go of it. Unbinding comes
        // before destroying, so the player is not left bound to a destroyed body. A player with no
        // body passes through, as old is then null.
        IInteractable? old = _player.OwnBody;
        _player.BindInteractable(null);
        old?.Root.Get<InteractableObject>()?.Destroy();

        (Transform start, SkinID skin) = (_sceneRoots.PlayerSpawnPoint, _persistanceDataService.GetSelectedPlayerSkin());
        // The new body is awaited before it is bound, so until the factory finishes the player has
        // none. The skin is read at each respawn, so a newly saved choice takes effect here.
        _player.BindInteractable(await _entitiesFactory.CreatePlayer(start.Position, start.Rotation, skin, spawnWithDefaultObject: true));
    }
}
