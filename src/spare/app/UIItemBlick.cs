/*
 * Builds a looping tween on each enable and kills it on disable, which also puts the moved
 * transform back at its start position and at unit scale.
 */
using Tarnwick.Toolkit.Tweens;

/// <summary>Draws the eye to an item: it moves and swells, rests, and starts again. It is on no template.</summary>
public sealed class UIItemBlick : Component
{
    [Authored] internal Vector3 _startPos;
    [Authored] internal Vector3 _endPos;
    [Authored] internal Transform? _transform;
    [Authored] internal float _duration = 1f;
    [Authored] internal float _scale = 1.5f;
    [Authored] internal float _delay = 2f;

    private Tween? _sequence;

    private Transform Moved => _transform ?? Transform;

    /// <summary>
    /// The zero-length first step returns the item to the start on each loop. The punch is joined
    /// to the move, so one loop lasts _duration plus _delay, 3 seconds by default.
    /// </summary>
    protected override void WhenEnabled() => _sequence = new TweenSequence()
        .Append(Moved.TweenLocalPosition(_startPos, 0f))
        .Append(Moved.TweenLocalPosition(_endPos, _duration))
        .Join(Moved.PunchScale(Moved.LocalScale * _scale, _duration, swingsPerSecond: 0, elasticity: 0f))
        .AppendPause(_delay)
        .Looped()
        .Of(this);

    protected override void WhenDisabled()
    {
        _sequence?.Kill();
        Moved.LocalPosition = _startPos;
        Moved.LocalScale = Vector3.One;
    }
}
