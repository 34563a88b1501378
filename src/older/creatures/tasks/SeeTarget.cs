using Tarnwick.Toolkit.Graphs;

/// <summary>Holds while there is a target in sight.</summary>
public sealed class SeeTarget : GraphCondition<Game.InteractiveSystem.TargetCollector>
{
    protected override bool Check() => Agent.NearestObject is not null;
}
