/*
 * Copies the sensor's nearest target into a variable at the start and then whenever the sensor's
 * event fires, with no work on updates.
 */
namespace CodeBase.Gameplay.Entities.Beings.AI;

using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Keeps a variable on the sensor's nearest target, until it is interrupted.</summary>
public sealed class UpdateNearestAimTarget : GraphAction<AimTargetsSensor>
{
    public Variable<IAimTarget?> Target = new();

    protected override void WhenStarted()
    {
        Log.Info("Executed changing target");
        Agent.NearestObjectChanged += SetTarget;
        // The subscription alone would leave an old value in the variable until the next event.
        SetTarget(Agent.NearestTarget);
    }

    protected override void WhenStopped()
    {
        Log.Info("Stop changing target");
        // Without this, the handler would go on writing after the stop, and a restart would add it
        // twice.
        Agent.NearestObjectChanged -= SetTarget;
    }

    private void SetTarget(IAimTarget? target) => Target.Value = target;
}
