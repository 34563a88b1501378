namespace CodeBase.Gameplay.Entities.Beings.AI;

using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Starts a being's search for targets of the given kinds.</summary>
public sealed class InitializeTargetsSensor : GraphAction
{
    public Variable<AimTargetsSensor> TargetSensor = new();
    public Variable<AimTargetTag> TargetTags = new();

    protected override void WhenStarted()
    {
        TargetSensor.Value.Tags = TargetTags.Value;
        TargetSensor.Value.Activate();
        End();
    }
}
