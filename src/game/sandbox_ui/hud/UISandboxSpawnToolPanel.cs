/*
 * Ties the spawner tool to the time the panel is shown: Show activates it and attaches the
 * handlers, Hide detaches them and deactivates it. Resources reach the tool from the quick row
 * through InjectQuickSpawnResource, which Show registers as the row's handler. The grid button
 * switches between the catalogue and the ordinary controls through SwitchGridView, and choosing an
 * item in the catalogue closes it again. Construct has to run before Show or Hide, since both use
 * the tool straight away.
 */
namespace CodeBase.UI;

using CodeBase.Gameplay.GameplayControllers;
using CodeBase.Gameplay.Sandbox;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;

/// <summary>Keeps the spawner tool on while it is shown, feeds it from the quick row, and opens the catalogue.</summary>
public sealed class UISandboxSpawnToolPanel : UIPanel
{
    [Authored] internal UIHighlightedButton _entitiesGridButton = null!;
    [Authored] internal UIButton _spawnEntityButton = null!;
    [Authored] internal UIButton _deleteEntityButton = null!;
    [Authored] internal UIButton _clearLocationButton = null!;
    [Authored] internal UIHighlightedButton _spawnInHandButton = null!;
    [Authored] internal SceneObject _rotateSpawnPointRoot = null!;
    [Authored] internal UISandboxEntitiesGrid _entitiesGrid = null!;
    [Authored] internal UIPanel _toolsSelectPanel = null!;
    [Authored] internal UIPanel _HUDPanel = null!;
    [Authored] internal UIPanel _mainButtonsPanel = null!;
    [Authored] internal UIPanel _spawnParametersPanel = null!;
    [Authored] internal UIPanel? _additionalButtonsPanel;
    [Authored] internal UIPanel _spawnLoading = null!;
    [Authored] internal UIQuickSpawnPanel _quickSpawnPanel = null!;

    private SandboxSpawnerTool _sandboxSpawnerTool = null!;

    public void Construct(SandboxGameplayController sandbox) => _sandboxSpawnerTool = sandbox.GetSandboxToolByType<SandboxSpawnerTool>()!;

    public override void Show()
    {
        // Dropping the handlers first keeps a second Show without a Hide between from attaching
        // them twice, which would run SwitchGridView twice for one click.
        Unsubscribe();
        _entitiesGridButton.ButtonClicked += EntitiesGridButtonOnButtonClicked;
        _spawnEntityButton.SetActive(true);
        _entitiesGridButton.Unhighlight();

        _quickSpawnPanel.SetResourceSelectedHandler(InjectQuickSpawnResource, applyToCurrentSelection: true);
        _sandboxSpawnerTool.Activate();

        _sandboxSpawnerTool.BeginSpawning += _spawnLoading.Show;
        _sandboxSpawnerTool.EndSpawning += _spawnLoading.Hide;
        _entitiesGrid.ItemSelected += EntitiesGridOnItemSelected;
        _quickSpawnPanel.SelectedItemChanged += QuickSpawnPanelOnSelectedItemChanged;

        RefreshSpawnInHandButton();
        _spawnParametersPanel.Show();
        base.Show();
    }

    public override void Hide()
    {
        Unsubscribe();
        _quickSpawnPanel.SetResourceSelectedHandler(null, applyToCurrentSelection: false);
        _sandboxSpawnerTool.Deactivate();

        // The end of a spawn that is still running would not be heard.
        _spawnLoading.Hide();
        // This shows the covered panels again, _spawnParametersPanel among them, so that panel can
        // only be hidden after it.
        SwitchGridView(show: false);
        _spawnParametersPanel.Hide();
        base.Hide();
    }

    public void InjectQuickSpawnResource(IResource resource) => _sandboxSpawnerTool.InjectEntity(resource);

    protected override void WhenDestroyed() => Unsubscribe();

    /// <summary>
    /// Removing a handler that is not attached does nothing, so this may run before the first
    /// subscription and again after Hide, as it does when a hidden panel is destroyed.
    /// </summary>
    private void Unsubscribe()
    {
        _entitiesGridButton.ButtonClicked -= EntitiesGridButtonOnButtonClicked;
        _sandboxSpawnerTool.BeginSpawning -= _spawnLoading.Show;
        _sandboxSpawnerTool.EndSpawning -= _spawnLoading.Hide;
        _entitiesGrid.ItemSelected -= EntitiesGridOnItemSelected;
        _quickSpawnPanel.SelectedItemChanged -= QuickSpawnPanelOnSelectedItemChanged;
    }

    private void SwitchGridView(bool show)
    {
        _entitiesGridButton.SetHighlighted(show);
        _spawnEntityButton.SetActive(!show);
        _deleteEntityButton.SetActive(!show);
        _clearLocationButton.SetActive(!show);
        _rotateSpawnPointRoot.SetActive(!show);

        // These panels are shown exactly when the catalogue is not. The additional buttons are
        // optional, and a null entry is skipped.
        UIPanel?[] covered = [_mainButtonsPanel, _additionalButtonsPanel, _toolsSelectPanel, _HUDPanel, _spawnParametersPanel];
        foreach (UIPanel? panel in covered)
            panel?.SetShown(!show);

        _entitiesGrid.SetShown(show);
    }

    /// <summary>
    /// Lit when the tool's current resource counts as carried and the player's place is a living
    /// Humanoid. A null Place, or one of another type, fails the pattern and leaves the button
    /// dark.
    /// </summary>
    private void RefreshSpawnInHandButton() => _spawnInHandButton.SetHighlighted(
        SandboxSpawnerTool.IsCarried(_sandboxSpawnerTool.CurrentResourceEntity)
        && _sandboxSpawnerTool.Player.Presence.Place is Humanoid { IsDead: false });

    /// <summary>
    /// The grid's own state decides the direction, so there is no second flag to keep in step with
    /// it.
    /// </summary>
    private void EntitiesGridButtonOnButtonClicked(UIButton button) => SwitchGridView(!_entitiesGrid.IsShowed);

    private void EntitiesGridOnItemSelected()
    {
        SwitchGridView(show: false);
        RefreshSpawnInHandButton();
    }

    private void QuickSpawnPanelOnSelectedItemChanged(IResource? item) => RefreshSpawnInHandButton();
}
