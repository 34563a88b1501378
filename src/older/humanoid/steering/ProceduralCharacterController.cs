using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Posing;
using Tarnwick.Toolkit.Puppets;

/// <summary>
/// Walks a puppet by the keyboard, and aims its upper body twice: before physics, so that the muscles strive for the target, and after,
/// so that what is seen is exactly on it.
/// </summary>
public sealed class ProceduralCharacterController : Component
{
    private static readonly Vector2 StrideSpeeds = new(5f, 4f);

    [Authored] internal CapsuleMover _characterController = null!;
    [Authored] internal Puppet _puppet = null!;
    [Authored] internal Transform _target = null!;
    [Authored] internal ChainAim _beforePhysicsIK = null!;
    [Authored] internal ChainAim _afterPhysicsIK = null!;

    /// <summary>Whatever else would bend the arms, and must not while this aims them.</summary>
    [Authored] internal Component? _leftHandIK, _rightHandIK;
    [Authored] internal RigAnimator _characterAnimator = null!;

    /// <summary>Lies on its back: ahead is against its up axis.</summary>
    [Authored] internal Transform _root = null!;
    [Authored] internal float _moveSpeed;
    [Authored] internal float sensitivity;

    private readonly KeyboardStride _stride = new();

    /// <summary>The yaw and pitch that the mouse has reached, for whatever places the target.</summary>
    public Vector2 PlayerInput { get; private set; }

    public void UpdatePunch()
    {
        if (Mouse.WentDown(MouseButton.Left))
            _characterAnimator.Trigger("Hit");
    }

    protected override void WhenEnabled()
    {
        MouseLook.Capture();
        _puppet.AfterWriting += AimShownPose;
        _afterPhysicsIK.IsEnabled = false;
        _leftHandIK?.IsEnabled = false;
        _rightHandIK?.IsEnabled = false;
    }

    protected override void WhenDisabled()
    {
        MouseLook.Release();
        _puppet.AfterWriting -= AimShownPose;
    }

    protected override void EachFrame()
    {
        _stride.Follow(KeyboardStride.Keys, StrideSpeeds, _characterAnimator);
        _characterController.Walk((_root.Right * _stride.Smoothed.X - _root.Up * _stride.Smoothed.Y) * _moveSpeed);
    }

    protected override void AfterUpdates()
    {
        PlayerInput = MouseLook.Turned(PlayerInput, MouseLook.Delta(sensitivity));

        // The animated body aims at where the target is as the physical hips see it, which makes up for how far they have strayed.
        Muscle hips = _puppet.Hips;
        _beforePhysicsIK.TargetPosition = hips.Target.PointToWorld(hips.Transform.PointToLocal(_target.Position));
    }

    private void AimShownPose()
    {
        _afterPhysicsIK.TargetPosition = _target.Position;
        _afterPhysicsIK.Solve();
    }
}
