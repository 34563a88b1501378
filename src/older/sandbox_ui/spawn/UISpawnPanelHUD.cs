/// <summary>The buttons that work the spawner and the destroyer. It leaves switching between the two tools to its owner.</summary>
public sealed class UISpawnPanelHUD
{
    [Authored] internal UIHighlightedButton _spawnButton = null!;
    [Authored] internal UIHighlightedButton _spawnInHandButton = null!;
    [Authored] internal UIHighlightedButton _deleteButton = null!;
    [Authored] internal UIHighlightedButton _spawnerToolButton = null!;
    [Authored] internal UIHighlightedButton _destroyerToolButton = null!;
    [Authored] internal SceneObject _rotateRoot = null!;
    [Authored] internal UIButton _rotateLeftButton = null!;
    [Authored] internal UIButton _rotateRightButton = null!;

    private SpawnerTool _spawner = null!;
    private DestroyerTool _destroyer = null!;

    /// <summary>
    /// Cached on first use, so that Deactivate removes the very delegates that Activate added. The
    /// lambdas read the tool fields at the click, not when the table is built.
    /// </summary>
    private (UIButton Button, Action<UIButton> Handler)[] Handlers => field ??=
    [
        (_spawnButton, _ => _spawner.SpawnOnPlace()),
        (_spawnInHandButton, _ => _spawner.SpawnInPlayerHand()),
        (_deleteButton, _ => _destroyer.Destroy()),

        // The tool names its turns as the entity's front sees them.
        (_rotateLeftButton, _ => _spawner.RotateEntityViewToRight()),
        (_rotateRightButton, _ => _spawner.RotateEntityViewToLeft()),
    ];

    public void Construct(SpawnerTool spawner, DestroyerTool destroyer) => (_spawner, _destroyer) = (spawner, destroyer);

    public void Activate()
    {
        foreach ((UIButton button, Action<UIButton> handler) in Handlers)
            button.ButtonClicked += handler;
        // The event's flag goes straight to the highlight, so the delete button is lit while there
        // is something to destroy.
        _destroyer.HasEntityToDestroyChanged += _deleteButton.SetHighlighted;
    }

    public void Deactivate()
    {
        foreach ((UIButton button, Action<UIButton> handler) in Handlers)
            button.ButtonClicked -= handler;
        // Tolerates a missing destroyer, so Deactivate may run before Construct. Activate may not.
        _destroyer?.HasEntityToDestroyChanged -= _deleteButton.SetHighlighted;
    }

    /// <summary>
    /// Changes only the buttons; the caller activates the tool. For Destroy, isSpawning is false,
    /// so the spawn buttons and the rotation controls disappear and the delete button appears.
    /// </summary>
    public void ShowMode(SpawnToolMode mode)
    {
        bool isSpawning = mode == SpawnToolMode.Spawn;
        _spawnerToolButton.SetHighlighted(isSpawning);
        _destroyerToolButton.SetHighlighted(!isSpawning);
        _spawnButton.SetActive(isSpawning);
        _spawnInHandButton.SetActive(isSpawning);
        _rotateRoot.SetActive(isSpawning);
        _deleteButton.SetActive(!isSpawning);
        // The event only tells of changes, so the present state is read here to give the button
        // the right light at once.
        _deleteButton.SetHighlighted(_destroyer.EntityForDeleteDetected);
    }
}
