/*
 * Plays an animator state and its matching sound together, with Open and Close differing only in
 * the pair they hand to Play.
 */
namespace Game.Older;

using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Audio;

/// <summary>An animated part of a vehicle that opens and closes with a sound.</summary>
public class Chassis : Component
{
    /// <summary>
    /// The animator looks states up by these names, so its own must match them.
    /// </summary>
    public const string OpenState = "OPEN", CloseState = "CLOSE";

    [Authored] internal RigAnimator _animator = null!;
    [Authored] internal SoundSource _audioSource = null!;
    [Authored] internal SoundClip? _openClip;
    [Authored] internal SoundClip? _closeClip;

    public void Open() => Play(OpenState, _openClip);

    public void Close() => Play(CloseState, _closeClip);

    private void Play(string state, SoundClip? sound)
    {
        _animator.Play(state);
        _audioSource.PlayOnce(sound);
    }
}
