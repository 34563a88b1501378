using CodeBase.Gameplay.Entities.Creature.Base;
using Tarnwick.Toolkit.Graphs;

/// <summary>Strikes, unless the last blow is still under way.</summary>
public sealed class CreatureHit : GraphAction
{
    internal Variable<Creature> _creature = new();

    protected override void WhenStarted()
    {
        if (_creature.Value.HitAction is not { IsPlaying: true })
            _creature.Value.Hit();

        End();
    }
}
