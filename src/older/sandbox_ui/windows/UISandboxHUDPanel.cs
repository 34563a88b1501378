/*
 * Turns a choice among four modes into which buttons are visible and highlighted. The public mode
 * methods lead to SetMode, which sets the buttons, then announces the mode through an event and
 * plays a sound. The click handlers are public because they are wired from elsewhere, and the
 * button properties must likewise be filled from outside before a mode is set.
 */
using Tarnwick.Engine.Audio;

public enum SandboxHUDType { Spawn, Delete, Explosion, Welding }

/// <summary>Shows the buttons of one mode of the older HUD. It drives no tool, and is neither shown nor hidden as a panel.</summary>
public sealed class UISandboxHUDPanel : UIPanel
{
    [Authored] internal UIHighlightedButton _activateSpawnModeButton = null!;
    [Authored] internal UIHighlightedButton _activateDeleteModeButton = null!;
    [Authored] internal Transform _spawnModeRoot = null!;
    /// <summary>
    /// May be absent; delete mode then has no entity list to close.
    /// </summary>
    [Authored] internal UISpawnPanel? _entitiesPanel;
    [Authored] internal SoundSource _spawnDeleteChanged = null!;
    [Authored] internal SoundSource _rotateButtonClick = null!;

    public event Action<SandboxHUDType>? SandboxHUDTypeChanged;

    /// <summary>
    /// SetMode uses this and the properties below without checking for null, so they must be
    /// assigned before the first mode is set.
    /// </summary>
    public UIHighlightedButton SpawnInHandButton { get; set; } = null!;

    public UIHighlightedButton SpawnButton { get; set; } = null!;

    public UIHighlightedButton DeleteButton { get; set; } = null!;

    public UIButton RotateLeftButton { get; set; } = null!;

    public UIButton RotateRightButton { get; set; } = null!;

    public SceneObject RotateButtonsRoot { get; set; } = null!;

    public override void Show() { }

    public override void Hide() { }

    public void SetSpawnMode() => SetMode(SandboxHUDType.Spawn);

    public void SetDeleteMode()
    {
        _entitiesPanel?.HideEntitiesContentPanel();
        SetMode(SandboxHUDType.Delete);
    }

    public void SetExplodeMode() => SetMode(SandboxHUDType.Explosion);

    public void SetWeldMode() => SetMode(SandboxHUDType.Welding);

    public void OnActivateSpawnModeButtonClicked(UIButton button) => SetSpawnMode();

    public void OnActivateDeleteModeButtonClicked(UIButton button) => SetDeleteMode();

    public void RotateButtonClicked(UIButton button) => _rotateButtonClick.Play();

    /// <summary>
    /// In Delete mode, spawns is false and deletes is true: the root stays on, the delete button is
    /// highlighted and the placing and turning buttons go. In Explosion or Welding both are false,
    /// so the root is hidden and the two highlights keep their last state.
    /// </summary>
    private void SetMode(SandboxHUDType mode)
    {
        (bool spawns, bool deletes) = (mode == SandboxHUDType.Spawn, mode == SandboxHUDType.Delete);
        _spawnModeRoot.SceneObject.SetActive(spawns || deletes);
        if (spawns || deletes)
        {
            _activateSpawnModeButton.SetHighlighted(spawns);
            _activateDeleteModeButton.SetHighlighted(deletes);
        }

        DeleteButton.SetActive(deletes);
        Array.ForEach([SpawnButton, SpawnInHandButton, RotateLeftButton, RotateRightButton], button => button.SetActive(spawns));
        RotateButtonsRoot.SetActive(spawns);
        // Placing in the hand starts unhighlighted at each entry into spawn mode.
        if (spawns)
            SpawnInHandButton.Unhighlight();

        // Raised last, so listeners find the buttons already set. It is also raised when the same
        // mode is chosen again.
        SandboxHUDTypeChanged?.Invoke(mode);
        _spawnDeleteChanged.Play();
    }
}
