namespace CodeBase.Gameplay.Entities.Beings.AI;

using Tarnwick.Toolkit.Graphs;

/// <summary>An action whose work is a timed routine, which ends when the action stops.</summary>
public abstract class RoutineAction : GraphAction
{
    private Routine? _routine;

    protected abstract IEnumerator<Wait> Run();

    protected override void WhenStarted() => _routine = Owner.StartRoutine(Run());

    protected override void WhenStopped() => _routine?.Stop();
}
