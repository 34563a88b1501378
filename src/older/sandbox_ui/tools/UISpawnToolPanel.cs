/// <summary>The page of the builder: placing, turning and snapping, and a catalogue that takes their place while it is open.</summary>
public sealed class UISpawnToolPanel : UISandboxToolPage<BuilderTool>
{
    [Authored] internal UIHighlightedButton _spawnButton = null!;
    [Authored] internal UIHighlightedButton _entitiesButton = null!;
    [Authored] internal UIHighlightedButton _addEntityToQuickMenuButton = null!;
    [Authored] internal UIHighlightedButton _snapToGridButton = null!;
    [Authored] internal UIHighlightedButton _rotateToLeftButton = null!;
    [Authored] internal UIHighlightedButton _rotateToRightButton = null!;
    [Authored] internal UIHighlightedButton _rotateToUpButton = null!;
    [Authored] internal UIHighlightedButton _rotateToDownButton = null!;
    [Authored] internal UIEntitiesPanel _entitiesPanel = null!;
    [Authored] internal UIPanel _mainButtonsPanel = null!;
    [Authored] internal SceneObject _liftRoot = null!;
    [Authored] internal SceneObject _blur = null!;

    /// <summary>
    /// Stays set after the page is hidden, so the snapping default below is applied at the first
    /// show only.
    /// </summary>
    private bool _isInitialized;

    protected override void WhenShown()
    {
        // Flips whatever state the tool is in, so a tool that starts with snapping off gets it on.
        // Later shows skip this and leave the player's own choice alone.
        if (!_isInitialized)
            ToggleSnapping();
        _isInitialized = true;

        OnClick(_spawnButton, Tool.Spawn);
        OnClick(_entitiesButton, ToggleCatalogue);
        OnClick(_addEntityToQuickMenuButton, Tool.Activate);
        OnClick(_snapToGridButton, ToggleSnapping);
        OnClick(_rotateToLeftButton, Tool.RotateEntityViewToLeft);
        OnClick(_rotateToRightButton, Tool.RotateEntityViewToRight);
        OnClick(_rotateToUpButton, Tool.RotateEntityViewToUp);
        OnClick(_rotateToDownButton, Tool.RotateEntityViewToDown);
        Tool.CanBePlaceStateChanged += ShowPlacement;
        // The tool's event is subscribed to directly, so it needs its own undo. Without it, each
        // further show would add another handler.
        UndoWhenHidden(() => Tool.CanBePlaceStateChanged -= ShowPlacement);

        _spawnButton.Activate();
        Tool.ShowViewModel();
        // The event reports changes only, so the present state has to be drawn once by hand.
        ShowPlacement();

        // With nothing chosen there would be nothing to build.
        if (Tool.SpawningResource is null && !_entitiesPanel.IsShowed)
            ToggleCatalogue();
    }

    /// <summary>
    /// Leaving the page switches off the destroyer as well as putting the page's own tool away. A
    /// sandbox that has no destroyer is accepted.
    /// </summary>
    protected override void PutToolAway()
    {
        base.PutToolAway();
        Sandbox.GetSandboxToolByType<DestroyerTool>()?.Deactivate();
    }

    private void ShowPlacement() => _spawnButton.SetHighlighted(Tool.CanBeSpawned);

    private void ToggleSnapping()
    {
        if (Tool.SnapToGrid)
            Tool.DeactivateGridSnapping();
        else
            Tool.ActivateGridSnapping();
        // Read back from the tool after the call, so the highlight follows the state the tool
        // really has.
        _snapToGridButton.SetHighlighted(Tool.SnapToGrid);
    }

    /// <summary>
    /// The new state is the opposite of what the catalogue shows now. From closed, isOpening is
    /// true: the catalogue, the blur and the quick menu button appear, while the spawn button, main
    /// buttons, lift root and snapping button go. The next call reverses each of these.
    /// </summary>
    private void ToggleCatalogue()
    {
        bool isOpening = !_entitiesPanel.IsShowed;
        _spawnButton.SetActive(!isOpening);
        _entitiesButton.SetHighlighted(isOpening);
        _entitiesPanel.SetShown(isOpening);
        _mainButtonsPanel.SetShown(!isOpening);
        _blur.SetActive(isOpening);
        _addEntityToQuickMenuButton.SetActive(isOpening);
        _liftRoot.SetActive(!isOpening);
        _snapToGridButton.SetActive(!isOpening);
    }
}
