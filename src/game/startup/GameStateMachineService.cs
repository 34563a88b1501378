namespace CodeBase.Infrastructure.Services;

using Tarnwick.Toolkit.Graphs;

/// <summary>
/// Runs the graph that initialises the services. The graph's last state initialises this one, which so reports that all are ready.
/// </summary>
public sealed class GameStateMachineService : ServiceComponent, IGameStateMachineService
{
    public GraphOwner GameStateMachine { get; set; } = null!;

    public void StartBehaviour() => GameStateMachine.Play();
}
