/*
 * Two pairs of angles are kept: _playerInput for the ordinary look and _freeLookInput for a glance
 * aside with X held. Look feeds the mouse into one of them and passes the result to the rig.
 * AfterUpdates then builds the rotations from both, and TrySwitchCamera moves the holder between
 * the first-person bone and the character itself.
 */
using Tarnwick.Engine.Input;

// Looking about, and where the camera is.
public sealed partial class NewCharacter
{
    private const float FreeLookReturnSpeed = 15f;

    [Authored] internal Vector2 freeLookAngle;
    [Authored] internal float sensitivity;

    /// <summary>Looking aside turns the whole character, and not only its upper body.</summary>
    [Authored] internal bool shouldMove;
    [Authored] internal Transform mainCamera = null!, cameraHolder = null!;
    [Authored] internal Transform fpCameraBone = null!, tpCameraBone = null!;
    [Authored] internal CameraState cameraState;

    private Vector2 _playerInput;
    private Vector2 _freeLookInput;

    internal enum CameraState { FirstPerson, ThirdPerson, TacCamera }

    /// <summary>
    /// With shouldMove the character's own rotation already has the sideways turn, so it is left
    /// out here; otherwise it would count twice.
    /// </summary>
    private Vector2 Aim => shouldMove ? _playerInput with { X = 0f } : _playerInput;

    protected override void AfterUpdates()
    {
        // The holder goes first, because the camera's rotation is built on it.
        cameraHolder.Rotation = Transform.Rotation * MouseLook.Rotation(Aim);
        mainCamera.Rotation = cameraHolder.Rotation * MouseLook.Rotation(_freeLookInput);
    }

    private bool TrySwitchCamera()
    {
        // The third state is left as it is, and the caller learns from false that nothing changed.
        if (cameraState == CameraState.TacCamera)
            return false;

        bool goesBehind = cameraState == CameraState.FirstPerson;
        cameraState = goesBehind ? CameraState.ThirdPerson : CameraState.FirstPerson;
        cameraHolder.SetParent(goesBehind ? Transform : fpCameraBone);
        // Comes after the new parent is set, as the pose is local to it, and before the camera is
        // placed by the holder.
        cameraHolder.SetLocalPose(goesBehind ? Vector3.Up * tpCameraBone.LocalPosition.Y : Vector3.Zero, Quaternion.Identity);
        mainCamera.SetPose(goesBehind ? tpCameraBone.Position : cameraHolder.Position, cameraHolder.Rotation);
        return true;
    }

    private void Look()
    {
        Vector2 delta = MouseLook.Delta(sensitivity);
        // A glance leaves _playerInput alone, so the aim stays put. Turn is zeroed so that the rig
        // does not keep the last delta.
        if (Keyboard.IsHeld(Key.X))
        {
            (_freeLookInput, Rig.Turn) = (MouseLook.Turned(_freeLookInput, delta, freeLookAngle), Vector2.Zero);
            return;
        }

        // Once X is released the glance eases back to the middle, by a share that depends on the
        // time passed.
        _freeLookInput = Maths.Lerp(_freeLookInput, Vector2.Zero, Maths.EasedShare(FreeLookReturnSpeed, Clock.DeltaTime));
        _playerInput = MouseLook.Turned(_playerInput, delta);
        if (shouldMove)
            Transform.Turn(Vector3.Up * delta.X);

        (Rig.Aim, Rig.Turn) = (Aim, delta);
    }
}
