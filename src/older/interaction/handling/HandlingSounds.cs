/*
 * Subscribes on creation to the animator's clip events and to the combat's aiming, and plays every
 * sound once through the one handling source. Throws and swings are told apart by the name of the
 * event, so they sound at the moment set in the clip and not when the action is ordered.
 */
using Game.Character;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Audio;

/// <summary>The sounds of a character's hands: swings, throws, and a gun brought to the eye.</summary>
public sealed class HandlingSounds : Component
{
    [Authored] internal IAnimatorEventsProvider _animatorEventsProvider = null!;
    [Authored] internal CharacterCombat _characterCombat = null!;
    [Authored] internal SoundSource _handlingSource = null!;
    [Authored] internal SoundClip? _aimInClip;
    [Authored] internal SoundClip? _aimOutClip;
    [Authored] internal SoundClip? _throwClip;
    [Authored] internal SoundClip[] _whooshClips = [];

    protected override void WhenCreated()
    {
        _animatorEventsProvider.AnimatorEvent += OnAnimatorEvent;
        _characterCombat.Aimed += OnAimed;
    }

    private void OnAnimatorEvent(ClipEvent moment)
    {
        if (moment.Name == CharacterEvents.Throw)
            _handlingSource.PlayOnce(_throwClip);
        else if (moment.Name == CharacterEvents.Whoosh)
            _handlingSource.PlayOnce(Chance.Pick(_whooshClips));
    }

    /// <summary>
    /// Raising and lowering the aim come through the same event, and the flag chooses the clip.
    /// </summary>
    private void OnAimed(IAimer aimer, IAimable? aimable, bool aim) => _handlingSource.PlayOnce(aim ? _aimInClip : _aimOutClip);
}
