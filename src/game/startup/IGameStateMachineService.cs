namespace CodeBase.Infrastructure.Services;

using Tarnwick.Toolkit.Graphs;

/// <summary>The holder of the start-up graph.</summary>
public interface IGameStateMachineService : IService
{
    GraphOwner GameStateMachine { get; }
}
