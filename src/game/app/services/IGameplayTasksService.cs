using CodeBase.Infrastructure.Services;

/// <summary>Counts the player's progress in the gameplay tasks.</summary>
public interface IGameplayTasksService : IService
{
    event Action<TaskID>? TaskStateChanged;

    void RewardTask(TaskID taskID);

    void CompleteTaskProgressByID(TaskID taskID);

    void RestoreTask(TaskID taskID);

    void IncreaseGameplayTaskProgressByID(TaskID taskID);

    bool HasAnyCompletedTasks();
}
