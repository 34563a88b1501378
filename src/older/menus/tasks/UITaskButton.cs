/*
 * Init keeps the task and copies its state, name and progress into the line, and Refresh does so
 * again for the kept task. It listens to no events, so UITasksWindow calls Refresh when the task's
 * state changes.
 */
using Tarnwick.Engine.UI;

/// <summary>One line of the list of tasks: its name, its progress and its state.</summary>
public sealed class UITaskButton : UIHighlightedButton
{
    [Authored] internal List<Label> _taskNameFields = [];
    [Authored] internal Slider _taskProgressSlider = null!;
    [Authored] internal Slider _taskProgressSlider2 = null!;
    [Authored] internal SceneObject _inProgress = null!;
    [Authored] internal SceneObject _completed = null!;
    [Authored] internal SceneObject _rewarded = null!;
    [Authored] internal SceneObject _rewardedBack = null!;

    public GameplayTask GameplayTask { get; private set; } = null!;

    public void Init(GameplayTask task)
    {
        GameplayTask = task;
        _inProgress.SetActive(task.GameplayTaskState == GameplayTaskState.InProgress);
        _completed.SetActive(task.GameplayTaskState == GameplayTaskState.Completed);
        _rewarded.SetActive(task.GameplayTaskState == GameplayTaskState.Rewarded);
        _rewardedBack.SetActive(_rewarded.IsActive);
        _taskNameFields.ForEach(name => name.Text = task.TaskName.ToUpperInvariant());
        // The cast keeps the fraction and the floor of 1 avoids a division by zero: 3 of 4 gives
        // 0.75, and 0 of 0 gives 0.
        _taskProgressSlider.Value = (float)task.CurrentValue / Math.Max(task.MaxValue, 1);
        _taskProgressSlider2.Value = _taskProgressSlider.Value;
    }

    public void Refresh() => Init(GameplayTask);
}
