/*
 * Runs the spawn page as a switch between two sandbox tools, the spawner and the destroyer.
 * Construct must come before Show, because it fetches both tools and hands them to the HUD, which
 * wires its own buttons to them. Show subscribes the handlers, enters spawn mode and then asks for
 * the catalogue; Hide undoes the subscriptions and turns both tools off. SetMode decides which
 * tool is active and which controls are visible, so the HUD, the categories and the sandbox change
 * together.
 */
using Game.Older;

/// <summary>The spawn page of the older sandbox: the catalogue, and the controls of the spawner and the destroyer.</summary>
public sealed partial class UISpawnPanel : UISandboxPanel
{
    [Authored] internal UISpawnPanelHUD _spawnHUD = new();
    [Authored] internal UIHighlightedButton _spawnInGrabberButton = null!;
    [Authored] internal UIHighlightedButton _hideUIButton = null!;
    [Authored] internal UIHighlightedButton _parametersContentButton = null!;
    [Authored] internal UISpawnParametersPanel _parametersPanel = null!;

    /// <summary>What the hide-UI button hides.</summary>
    [Authored] internal SceneObject _mainUI = null!;

    private IStaticDataService _staticDataService = null!;
    private UIFactory _uiFactory = null!;
    private IAnalyticsService _analytics = null!;
    private Sandbox _sandbox = null!;
    private SpawnerTool _spawner = null!;
    private DestroyerTool _destroyer = null!;

    /// <summary>
    /// Built on first use and then cached, so Show and StopListening work on the same delegates. If
    /// each read made new lambdas, the removal would match nothing and a reopened page would answer
    /// one click twice.
    /// </summary>
    private (UIButton Button, Action<UIButton> Handler)[] Handlers => field ??=
    [
        (_spawnHUD._spawnerToolButton, _ => SetMode(SpawnToolMode.Spawn)),
        (_spawnHUD._destroyerToolButton, _ => SetMode(SpawnToolMode.Destroy)),
        (_spawnInGrabberButton, _ => _spawner.SpawnInGrabber()),
        (_hideEntitiesContentButton, _ => Fold(HideEntitiesContentPanel)),
        (_showEntitiesContentButton, _ => Fold(ShowEntitiesContentPanel)),
        (_parametersContentButton, _ => OpenParameters()),
        (_hideUIButton, _ => ToggleUI()),
        (_battleButton, _ => ToggleBattle()),
        (_stopBattleButton, _ => SetFightersLooking(false)),
    ];

    public void Construct(IStaticDataService staticDataService, UIFactory uiFactory, IAnalyticsService analytics, Sandbox sandbox)
    {
        (_staticDataService, _uiFactory, _analytics, _sandbox) = (staticDataService, uiFactory, analytics, sandbox);
        (_spawner, _destroyer) = (sandbox.GetSandboxToolByType<SpawnerTool>()!, sandbox.GetSandboxToolByType<DestroyerTool>()!);
        _spawnHUD.Construct(_spawner, _destroyer);
    }

    /// <summary>The page works at once. The first time, its cards follow as they are made.</summary>
    public override void Show()
    {
        // A second Show while the page is up would subscribe each handler again.
        if (IsShowed)
            return;

        base.Show();
        _spawnHUD.Activate();
        foreach ((UIButton button, Action<UIButton> handler) in Handlers)
            button.ButtonClicked += handler;
        _spawner.HasGrabber += _spawnInGrabberButton.SetHighlighted;

        // Each opening starts in spawn mode with the UI visible, whatever state the page was left
        // in.
        SetMode(SpawnToolMode.Spawn);
        SetUIShown(true);
        ShowCatalogue();
    }

    public override void Hide()
    {
        HideEntitiesContentPanel();
        StopListening();
        _spawner.IfAlive()?.Deactivate();
        _destroyer.IfAlive()?.Deactivate();
        base.Hide();
    }

    private void StopListening()
    {
        _spawnHUD.Deactivate();
        foreach ((UIButton button, Action<UIButton> handler) in Handlers)
            button.ButtonClicked -= handler;
        // The null check lets this run on a page that Construct has not reached.
        _spawner?.HasGrabber -= _spawnInGrabberButton.SetHighlighted;
    }

    private void SetMode(SpawnToolMode mode)
    {
        bool isSpawning = mode == SpawnToolMode.Spawn;
        _spawnHUD.ShowMode(mode);
        _spawnInGrabberButton.SetActive(isSpawning);
        _sandbox.ActivateSandboxTool(isSpawning ? _spawner : _destroyer);
        _entitiesCategories.SetActive(isSpawning);
        ShowEntitiesContent(isSpawning);
        // Comes after ShowEntitiesContent, so the unfold button ends up hidden in both modes.
        _showEntitiesContentButton.SetActive(false);
    }

    private void OpenParameters()
    {
        // Only a lit button opens the panel, but the press is reported either way.
        if (_parametersContentButton.IsHighlighted)
            _parametersPanel.Show();
        _analytics.SendSandboxSpawnParametersButtonPressedEvent();
    }

    private void ToggleUI()
    {
        // The new state is the opposite of what the object shows now, so no separate flag can
        // drift from it.
        SetUIShown(!_mainUI.IsActive);
        _analytics.SendSandboxHideUIButtonPressedEvent();
    }

    private void SetUIShown(bool isShown)
    {
        _mainUI.SetActive(isShown);
        _hideUIButton.SetHighlighted(isShown);
        if (isShown)
            _spawner.ShowViewModel();
        else
            _spawner.HideViewModel();
    }
}
