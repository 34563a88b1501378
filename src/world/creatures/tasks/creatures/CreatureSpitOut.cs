using CodeBase.Gameplay.Entities.Creature.Base;
using Tarnwick.Toolkit.Graphs;

/// <summary>Plays the spitting clip. Letting go is another task's job.</summary>
public sealed class CreatureSpitOut : GraphAction
{
    internal Variable<Creature> _creature = new();

    /// <summary>Only with something in the jaws.</summary>
    public bool _checkGrabIsActiveIsEnabled;

    protected override void WhenStarted()
    {
        if (!_checkGrabIsActiveIsEnabled || _creature.Value.Biter is { GrabIsActive: true })
            _creature.Value.SpitOut();

        End();
    }
}
