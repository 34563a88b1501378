/*
 * Init fills the panel from one task and keeps it, and both buttons then act on the kept task.
 * Taking the reward goes straight to the tasks service, while the roulette opens a window that
 * gets the task as its parameter. Neither redraws the panel: UITasksWindow calls Refresh when the
 * service reports a changed state.
 */
using Tarnwick.Engine.UI;

/// <summary>Describes a task. A completed one is ticked off here, or taken to the roulette.</summary>
public sealed class UIRewardsPreviewPanel : UIPanel
{
    [Authored] internal Image _taskPreview = null!;
    [Authored] internal Label _taskDescription = null!;
    [Authored] internal UIButton _takeRewardButton = null!;
    [Authored] internal UIButton _rouletteButton = null!;
    [Authored] internal UIButton _notCompletedButton = null!;
    [Authored] internal Label _notCompletedText = null!;

    private IUIService _uiService = null!;
    private IGameplayTasksService _gameplayTasksService = null!;
    private IAnalyticsService _analyticsService = null!;
    /// <summary>
    /// Set only by Init, which therefore has to run before Refresh and before either button is
    /// pressed.
    /// </summary>
    private GameplayTask _selectedGameplayTask = null!;

    public void Construct(IUIService uiService, IGameplayTasksService gameplayTasksService, IAnalyticsService analyticsService) =>
        (_uiService, _gameplayTasksService, _analyticsService) = (uiService, gameplayTasksService, analyticsService);

    public void Init(GameplayTask task)
    {
        _selectedGameplayTask = task;
        // Tasks in progress and rewarded ones both count as not waiting, and share the third
        // button: its text is 3/10 for the former and COMPLETED for the latter.
        bool isWaiting = task.GameplayTaskState == GameplayTaskState.Completed;
        _takeRewardButton.SetActive(isWaiting);
        _rouletteButton.SetActive(isWaiting);
        _notCompletedButton.SetActive(!isWaiting);
        _notCompletedText.Text =
            task.GameplayTaskState == GameplayTaskState.Rewarded ? "COMPLETED" : $"{task.CurrentValue}/{task.MaxValue}";
        (_taskDescription.Text, _taskPreview.Sprite) = (task.TaskDescription, task.TaskImage);
    }

    public void Refresh() => Init(_selectedGameplayTask);

    protected override void WhenCreated()
    {
        _takeRewardButton.ButtonClicked += TakeRewardButtonClicked;
        _rouletteButton.ButtonClicked += RouletteButtonClicked;
    }

    private void TakeRewardButtonClicked(UIButton button)
    {
        _gameplayTasksService.RewardTask(_selectedGameplayTask.TaskID);
        _analyticsService.SendTaskRewardTakedEvent(_selectedGameplayTask.TaskID, 0);
    }

    private void RouletteButtonClicked(UIButton button) => _uiService.OpenWindow<UITasksRewardWindow>(_selectedGameplayTask).Unawaited();
}
