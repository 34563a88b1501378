namespace CodeBase.Gameplay.Entities.Beings.AI;

using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>
/// Stops the behaviour of every person from a few seconds after it starts until the game is closed, whatever becomes of it. It is on no
/// template.
/// </summary>
public sealed class FSMDisabler : Component
{
    private const float DelaySeconds = 5f;
    private const int StepsBetweenSweeps = 10;

    protected override void WhenStarted() => KeepStopping().Unawaited();

    private static async Task KeepStopping()
    {
        await Wait.Seconds(DelaySeconds);
        while (true)
        {
            for (int step = 0; step < StepsBetweenSweeps; step++)
                await Wait.PhysicsStep;

            foreach (Humanoid humanoid in Scene.FindAll<Humanoid>())
                humanoid.GetInChildren<GraphOwner>()?.Stop();
        }
    }
}
