/// <summary>Reports one kind of deed to the gameplay tasks.</summary>
public abstract class TaskCounter : Component
{
    private IGameplayTasksService _gameplayTasksService = null!;

    protected abstract TaskID Task { get; }

    public void Construct(IGameplayTasksService gameplayTasksService) => _gameplayTasksService = gameplayTasksService;

    protected void Count() => _gameplayTasksService.IncreaseGameplayTaskProgressByID(Task);
}
