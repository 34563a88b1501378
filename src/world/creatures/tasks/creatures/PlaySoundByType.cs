using CodeBase.Gameplay.Entities.Creature.Base;
using Tarnwick.Toolkit.Graphs;

/// <summary>Has the creature call out once, or again and again for as long as this runs.</summary>
public sealed class PlaySoundByType : GraphAction<Creature>
{
    internal Variable<CreatureSoundType> _soundType = new();
    internal Variable<bool> _repeat = new();

    /// <summary>The shortest and the longest silence.</summary>
    internal Variable<Vector2> _repeatTime = new();
    internal Variable<bool> _endAfterPlay = new();

    private float _nextCall;

    public override string Description => $"Play sound of type: {_soundType}";

    protected override void WhenStarted()
    {
        Call();
        if (!_repeat.Value && _endAfterPlay.Value)
            End();
    }

    protected override void EachUpdate()
    {
        if (_repeat.Value && Clock.Time >= _nextCall)
            Call();
    }

    private void Call()
    {
        Agent.PlaySoundByType(_soundType.Value);
        _nextCall = Clock.Time + Chance.Range(_repeatTime.Value.X, _repeatTime.Value.Y);
    }
}
