using Tarnwick.Toolkit.Graphs;

/// <summary>Sends a flying creature into the air.</summary>
public sealed class FlyingCreatureTakeOff : GraphAction
{
    internal Variable<FlyingCreature> _creature = new();

    protected override void WhenStarted()
    {
        _creature.Value.TakeOff();
        End();
    }
}
