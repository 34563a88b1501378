using Game.InteractiveSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>A modifier that changes whom a body sees as a target, and the graph that it thinks with.</summary>
public abstract class Temper : Capability
{
    [Authored] internal TargetCollector _targetCollector = null!;
    [Authored] internal Graph? _graph;
    [Authored] internal GraphOwner _graphOwner = null!;

    protected void Adopt(IEnumerable<TargetTag> enemies, bool startsGraph)
    {
        // Off and on again, so that whoever is in sight already is judged anew.
        _targetCollector.ItemSensor.IsEnabled = false;
        _targetCollector.AllowedTags = [.. enemies];
        _graphOwner.Stop();
        _graphOwner.Graph = _graph;
        if (startsGraph)
            _graphOwner.Play();

        _targetCollector.ItemSensor.IsEnabled = true;
    }
}
