/*
 * Subscribes to the service's Initialized event before calling Initialize, so that a report made
 * within that call still ends the action, and unsubscribes on stopping so that later reports are
 * ignored.
 */
namespace CodeBase.Infrastructure.States;

using CodeBase.Infrastructure.Services;
using Tarnwick.Toolkit.Graphs;

/// <summary>Initialises one service and waits for its report.</summary>
public sealed class InitializeService : GraphAction<IService>
{
    public override string Description => $"Initialize Service {Agent.GetType().Name}";

    protected override void WhenStarted()
    {
        Agent.Initialized += Finish;
        Agent.Initialize();
    }

    protected override void WhenStopped() => Agent.Initialized -= Finish;

    private void Finish()
    {
        Log.Info($"[INITIALIZING] {Agent.GetType().Name} is initialized!");
        End();
    }
}
