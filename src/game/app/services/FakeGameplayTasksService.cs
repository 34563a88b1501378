/// <summary>Tasks are switched off in the running game: this service takes every report and counts none.</summary>
public sealed class FakeGameplayTasksService : IGameplayTasksService
{
    public event Action? Initialized { add { } remove { } }

    public event Action<TaskID>? TaskStateChanged { add { } remove { } }

    public bool IsInitialized => false;

    public void Initialize() { }

    public void RewardTask(TaskID taskID) { }

    public void CompleteTaskProgressByID(TaskID taskID) { }

    public void RestoreTask(TaskID taskID) { }

    public void IncreaseGameplayTaskProgressByID(TaskID taskID) { }

    public bool HasAnyCompletedTasks() => false;
}
