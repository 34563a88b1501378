/*
 * Deactivates the sensor held in the variable and ends within the same start, so the graph does
 * not wait here.
 */
namespace CodeBase.Gameplay.Entities.Beings.AI;

using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Stops a being's search for targets.</summary>
public sealed class DeactivateTargetsSensor : GraphAction
{
    public Variable<AimTargetsSensor> TargetSensor = new();

    protected override void WhenStarted()
    {
        TargetSensor.Value.Deactivate();
        End();
    }
}
