using Tarnwick.Engine.Animation;

/// <summary>Lets a gun's shots shove its model, and its reloads play the model's clip. It is on no template.</summary>
public sealed class GunActionsToPhysicalAnimatorBridge : Component
{
    [Authored] internal PhysicalAnimator _physicalAnimator = null!;
    [Authored] internal RigAnimator _animator = null!;

    public void Shot() => _physicalAnimator.Push();

    public void Reload(bool isReloading)
    {
        if (isReloading)
            _animator.Trigger("Reload");
    }
}
