using Core.Player;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>Turns a character's body to where the main camera looks, and keeps its orbit camera in step with that.</summary>
public sealed class CharacterRotator : Component
{
    private static readonly Vector3 AimPoint = new(0f, 10f, 100f);

    [Authored] internal Body _characterRigidbody = null!;

    /// <summary>Turns all the way in each step, in place of blending.</summary>
    [Authored] internal bool _interpotale;
    [Authored] internal PhysicalPlayerCamera _playerCamera = null!;
    [Authored] internal float _lerp;

    protected override void EachPhysicsStep()
    {
        if (Camera.Main is not { } view)
            return;

        Body body = _characterRigidbody;
        var facing = Quaternion.Looking((view.Transform.Pose * AimPoint - body.Position).Horizontal, body.Transform.Up);
        if (_interpotale)
            body.MoveRotation(facing);
        else
            body.Rotation = Maths.Slerp(body.Rotation, facing, Clock.Step * _lerp);

        _playerCamera.UpdateTransform();
    }

    protected override void AfterUpdates() => _playerCamera.UpdateTransform();
}
