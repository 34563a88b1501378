/*
 * Makes at most one call per start and ends at once, so the graph has to start it again for
 * further calls. In timed mode it compares two variables, and the next play time is kept in one of
 * them between starts.
 */
using CodeBase.Gameplay.Entities.Creature.Base;
using Tarnwick.Toolkit.Graphs;

/// <summary>Has a creature call out: at once, or only when a time has come, which it can then put off again.</summary>
public sealed class CreaturePlaySound : GraphAction
{
    internal Variable<Creature> _creature = new();
    internal Variable<CreatureSoundType> _soundType = new();
    internal Variable<bool> _timeIsEnabled = new();
    internal Variable<float> _time = new();
    internal Variable<float> _playTime = new();
    internal Variable<bool> _playTimeResetIsEnabled = new();
    internal Variable<float> _playTimeResetDelayMin = new();
    internal Variable<float> _playTimeResetDelayMax = new();

    public override string Description => $"Play sound of type: {_soundType} {Countdown}";

    private string Countdown => _timeIsEnabled.Value ? FormattableString.Invariant($"(in {_playTime.Value - _time.Value:F2})") : "";

    protected override void WhenStarted()
    {
        // Ending first covers the early return below too; the rest of the method still runs.
        End();
        if (_timeIsEnabled.Value && _time.Value < _playTime.Value)
            return;

        _creature.Value.PlaySoundByType(_soundType.Value);
        // At time 50 with delays from 5 to 10, the next call falls due between 55 and 60. Without
        // the reset, the play time stays as it is.
        if (_timeIsEnabled.Value && _playTimeResetIsEnabled.Value)
            _playTime.Value = _time.Value + Chance.Range(_playTimeResetDelayMin.Value, _playTimeResetDelayMax.Value);
    }
}
