/// <summary>Opens the list of tasks, and shines while a reward is waiting.</summary>
public sealed class UITasksButton : Component
{
    [Authored] internal UIButton uiButton = null!;
    [Authored] internal SceneObject _blick = null!;
    [Authored] internal SceneObject _completed = null!;

    private IUIService _uiService = null!;
    private IGameplayTasksService _gameplayTasksService = null!;

    public void Construct(IUIService uiService, IGameplayTasksService gameplayTasksService) =>
        (_uiService, _gameplayTasksService) = (uiService, gameplayTasksService);

    protected override void WhenEnabled()
    {
        // Both handlers are bound on enabling and released on disabling, so that enabling again
        // does not bind them twice and one press opens one window.
        uiButton.ButtonClicked += OpenTasks;
        _gameplayTasksService.TaskStateChanged += TaskStateChanged;
        // Changes went unheard while the component was disabled, so the state is read at once
        // instead of at the next event.
        ApplyState();
    }

    protected override void WhenDisabled()
    {
        uiButton.ButtonClicked -= OpenTasks;
        _gameplayTasksService.TaskStateChanged -= TaskStateChanged;
    }

    private void OpenTasks(UIButton button) => _uiService.OpenWindow<UITasksWindow>().Unawaited();

    /// <summary>
    /// The task's ID is not enough: after this one is rewarded another may still be waiting, so the
    /// service is asked again.
    /// </summary>
    private void TaskStateChanged(TaskID taskID) => ApplyState();

    private void ApplyState()
    {
        bool isWaiting = _gameplayTasksService.HasAnyCompletedTasks();
        _blick.SetActive(isWaiting);
        _completed.SetActive(isWaiting);
    }
}
