/*
 * Moves a kinematic post between two local heights with two layers of tweens. Reset builds a
 * looped sequence, owned by this component, that only decides when to call MoveUp and MoveDown;
 * both go through Move, which starts a height tween owned by the body. Because the owners differ,
 * a move can be replaced without ending the loop, and stopping everything means killing both.
 */
namespace CodeBase.Gameplay.Entities.Traps;

using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Tweens;
using InteractableObject = Core.Systems.InteractableSystem.InteractableObject;

/// <summary>A post that shoots up out of the ground and sinks back, again and again.</summary>
public sealed class Bollard : InteractableObject
{
    /// <summary>A kinematic body, so that it throws what it lifts.</summary>
    [Authored] internal Body _movingPart = null!;
    [Authored] internal SoundSource _audioSource = null!;
    [Authored] internal SoundClip? _moveUpClip;
    [Authored] internal SoundClip? _moveDownClip;
    [Authored] internal float _timeDown;
    [Authored] internal float _timeUp;
    [Authored] internal float _duration;
    [Authored] internal float _maxYPosition;
    [Authored] internal float _minYPosition;

    private Tween? _bollardMover;

    public string Name => "Bollard";

    public void MoveUp() => Move(_maxYPosition, _moveUpClip);

    public void MoveDown() => Move(_minYPosition, _moveDownClip);

    /// <summary>Starts the round again, rising first.</summary>
    public void Reset()
    {
        _bollardMover?.Kill();
        // Each call returns at once, so a pause includes the travel: with a _duration of 1 and a
        // _timeUp of 3, the post rests at the top for 2 seconds.
        _bollardMover = new TweenSequence()
            .AppendCall(MoveUp).AppendPause(_timeUp)
            .AppendCall(MoveDown).AppendPause(_timeDown)
            .Looped().Of(this);
    }

    public void TurnOn() => Reset();

    public void ResetBollard() => Reset();

    public void TurnOff()
    {
        // The loop has to end first, or its next step would raise the post again.
        _bollardMover?.Kill();
        MoveDown();
    }

    public void TurnOffBollard() => TurnOff();

    protected override void WhenEnabled()
    {
        // Disabling may have stopped the post halfway, and the first rise starts from wherever it
        // stands.
        _movingPart.Transform.LocalPosition = Vector3.Up * _minYPosition;
        Reset();
    }

    protected override void WhenDisabled()
    {
        _bollardMover?.Kill();
        Tween.KillAll(_movingPart);
    }

    private void Move(float height, SoundClip? clip)
    {
        Transform post = _movingPart.Transform;
        // Two tweens on one body would pull it to different heights.
        Tween.KillAll(_movingPart);
        // Heights are local but MovePosition takes a world point, so each step converts through
        // the parent, which must exist.
        Tween.To(() => post.LocalPosition.Y, y => _movingPart.MovePosition(post.Parent!.PointToWorld(Vector3.Up * y)), height, _duration)
            .OnPhysicsSteps().Of(_movingPart);
        _audioSource.PlayOnce(clip);
    }
}
