using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Input;

/// <summary>Plays a gun's kick on a click, and its reload on R.</summary>
public sealed class TestShotAnimator : Component
{
    [Authored] internal RigAnimator _animator = null!;

    protected override void EachFrame()
    {
        if (Mouse.WentDown(MouseButton.Left))
            GunStates.PlayShot(_animator);

        if (Keyboard.IsHeld(Key.R))
            _animator.Play(GunStates.Reload, layer: 0);
    }
}
