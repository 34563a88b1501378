using CodeBase.Infrastructure.Services;

/// <summary>Starts the game's state machine with its scene, unless it runs already.</summary>
public sealed class StateMachineStandaloneLoader : Component
{
    private GameStateMachineService _stateMachine = null!;

    public void Construct(GameStateMachineService stateMachine) => _stateMachine = stateMachine;

    protected override void WhenStarted() => _stateMachine.StartBehaviour();
}
