namespace CodeBase.Infrastructure.States;

using Tarnwick.Toolkit.Graphs;

/// <summary>Reports the start of the game to the older analytics.</summary>
public sealed class SendGameStartEvent : GraphAction<IAnalyticsService>
{
    protected override void WhenStarted()
    {
        Agent.SendGameStartEvent();
        End();
    }
}
