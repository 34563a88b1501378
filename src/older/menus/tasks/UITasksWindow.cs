/*
 * Builds one button for each task when the window opens, and keeps them in a list so that they can
 * be refreshed later. Selecting a button hands its task to the preview panel and moves the
 * highlight. While the window is enabled, a changed task state redraws the matching button and the
 * visible preview.
 */
using Game.Older;

/// <summary>Lists the gameplay tasks, beside a preview of the one that is selected.</summary>
public sealed class UITasksWindow : UIServiceWindow
{
    [Authored] internal UIRewardsPreviewPanel _rewardsPreviewWindow = null!;
    [Authored] internal Transform _tasksButtonRoot = null!;

    private readonly List<UITaskButton> _taskButtons = [];
    private IStaticDataService _staticDataService = null!;
    private UIFactory _uiFactory = null!;
    private IGameplayTasksService _gameplayTasksService = null!;
    private UITaskButton? _selectedUITaskButton;

    public void Construct(IStaticDataService staticDataService, UIFactory uiFactory, IGameplayTasksService gameplayTasksService) =>
        (_staticDataService, _uiFactory, _gameplayTasksService) = (staticDataService, uiFactory, gameplayTasksService);

    protected override void WhenOpening(object?[] parameters)
    {
        ListTasks().Unawaited();
        UndoWhenClosed(_rewardsPreviewWindow.Hide);
    }

    protected override void WhenEnabled() => _gameplayTasksService.TaskStateChanged += TaskStateChanged;

    protected override void WhenDisabled() => _gameplayTasksService.TaskStateChanged -= TaskStateChanged;

    private async Task ListTasks()
    {
        foreach (GameplayTask task in _staticDataService.GetAllGameplayTasks())
        {
            // Buttons are awaited one after another, which keeps them in the order of the static
            // data.
            UITaskButton button = await _uiFactory.CreateTaskButton(task, _tasksButtonRoot);
            OnClick(button, () => TaskButtonClicked(button));
            button.Unhighlight();
            _taskButtons.Add(button);
            // The first button selects itself while the rest are still being made. The panel is
            // shown only after Init has given it a task.
            if (_selectedUITaskButton is null)
            {
                TaskButtonClicked(button);
                _rewardsPreviewWindow.Show();
            }
        }
    }

    private void TaskButtonClicked(UITaskButton button)
    {
        _rewardsPreviewWindow.Init(button.GameplayTask);
        // The old button is dimmed before the new one is lit, so pressing the selected one again
        // leaves it lit.
        _selectedUITaskButton?.Unhighlight();
        _selectedUITaskButton = button;
        button.Highlight();
    }

    private void TaskStateChanged(TaskID taskID)
    {
        // Nothing is found while the task's button has yet to be made.
        _taskButtons.Find(button => button.GameplayTask.TaskID == taskID)?.Refresh();
        if (_rewardsPreviewWindow.IsShowed)
            _rewardsPreviewWindow.Refresh();
    }
}
