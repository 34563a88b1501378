/// <summary>Counts progress in the task descriptors and stores it. An id that no descriptor has changes nothing.</summary>
public sealed class GameplayTasksService(
    IPersistanceDataService persistanceDataService, IStaticDataService staticDataService, IAnalyticsService analyticsService)
    : IGameplayTasksService
{
    public event Action? Initialized { add { } remove { } }

    public event Action<TaskID>? TaskStateChanged;

    public bool IsInitialized => false;

    public void Initialize() { }

    public void IncreaseGameplayTaskProgressByID(TaskID taskID)
    {
        // A task that is completed or rewarded already takes no more progress.
        if (Find(taskID) is not { GameplayTaskState: GameplayTaskState.InProgress } task)
            return;

        // With a maximum of 3, the step from 2 to 3 completes the task, and the step from 1 to 2
        // is only stored. The state is still InProgress here, which CompleteTaskProgressByID
        // requires.
        if (++task.CurrentValue >= task.MaxValue)
            CompleteTaskProgressByID(taskID);
        else
            Store(task, task.CurrentValue, GameplayTaskState.InProgress);
    }

    public void CompleteTaskProgressByID(TaskID taskID)
    {
        if (Find(taskID) is not { GameplayTaskState: GameplayTaskState.InProgress } task)
            return;

        // Fills up the value, since a caller may complete a task outright from any progress.
        task.CurrentValue = task.MaxValue;
        Log.Info($"COMPLETE TASK {task.ID}");
        analyticsService.SendTaskCompleteEvent(taskID);
        Store(task, task.MaxValue, GameplayTaskState.Completed);
    }

    public void RewardTask(TaskID taskID)
    {
        if (Find(taskID) is { } task)
            Store(task, task.MaxValue, GameplayTaskState.Rewarded);
    }

    public void RestoreTask(TaskID taskID)
    {
        if (Find(taskID) is not { } task)
            return;

        // Starts the task over from whatever state it was in, even a rewarded one.
        task.CurrentValue = 0;
        Store(task, 0, GameplayTaskState.InProgress);
    }

    /// <summary>
    /// Rewarded tasks do not count, so this tells whether a finished task still waits for its
    /// reward.
    /// </summary>
    public bool HasAnyCompletedTasks() =>
        staticDataService.GetAllGameplayTasks().Exists(task => task.GameplayTaskState == GameplayTaskState.Completed);

    private GameplayTask? Find(TaskID taskID) => staticDataService.GetAllGameplayTasks().Find(task => task.TaskID == taskID);

    /// <summary>
    /// Writes only the state to the descriptor; the value goes to storage alone, so callers that
    /// change it set CurrentValue themselves.
    /// </summary>
    private void Store(GameplayTask task, int value, GameplayTaskState state)
    {
        task.GameplayTaskState = state;
        persistanceDataService.SaveTaskStatus(task.ID, value, state);
        // Raised last, so that listeners find the new state both in the descriptor and handed over
        // for saving.
        TaskStateChanged?.Invoke(task.TaskID);
    }
}
