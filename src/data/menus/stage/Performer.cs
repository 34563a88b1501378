namespace Tarnwick.Data.Menus;

using Tarnwick.Engine.Animation;

/// <summary>A figure on the menu's stage. It repeats its routine, and comes back to it after any other move.</summary>
internal sealed class Performer : Component
{
    [Authored] internal ClipPlayer _player = null!;
    [Authored] internal MotionClip _routine = null!;

    public void Perform(MotionClip move)
    {
        var cue = new ClipCue { Clip = move };
        cue.Ended += Resume;
        _player.Play(cue);
    }

    protected override void WhenStarted() => Resume();

    private void Resume() => _player.Play(new ClipCue { Clip = _routine });
}
