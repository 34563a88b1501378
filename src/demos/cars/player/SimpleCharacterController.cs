/*
 * Walks a capsule from the input, turns the view, and trades the walker for a car and back.
 * WhenStarted hooks TryEnterCar to the input and mounts the camera on the walker. When TryEnterCar
 * finds a car, it switches the walker off, hands the car to the PlayerController and subscribes
 * OnExitFromCar, which later sets the walker down beside the car and takes the camera back.
 */
namespace Kestrow;

using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.UI;

/// <summary>A driver on foot, seen in the first person, who can get into the car in front of them.</summary>
public sealed class SimpleCharacterController : Component
{
    private const float Reach = 2f;
    private const float SteepestLook = 45f;

    public Camera? Camera;
    public Transform CameraParent = null!;
    public Transform? CameraParentInCar;
    public CharacterInput? Input;
    public float MaxSpeed = 5f;
    public PlayerController? PlayerControllerForCar;

    public CapsuleMover CharacterController { get; private set; } = null!;

    public float CameraVerticlaAngle { get; private set; }

    public void TryEnterCar()
    {
        PlayerController player = PlayerControllerForCar =
            PlayerControllerForCar.IfAlive() ?? PlayerController.GetOrCreatePlayerController();
        CameraParentInCar = CameraParentInCar.IfAlive()
            ?? player.GetInChildren<CameraController>(includeInactive: true)!.CameraParentTransform;

        Transform eye = Camera!.Transform;
        // A miss and a hit on something with no CarController above it both end here, before
        // anything is switched off, so a refusal leaves the driver on foot.
        if (!Cast.Ray(eye.Position, eye.Forward, out RayHit hit, Reach) || hit.Collider.GetInParents<CarController>() is not { } car)
        {
            Toast.Refuse("Look at a vehicle right in front of you");
            return;
        }

        SceneObject.SetActive(false);
        player.EnterInCar(car);
        // Subscribed for one ride and removed in OnExitFromCar; left in place, the next ride would
        // run the exit twice.
        player.OnExitAction += OnExitFromCar;
        Camera.MountOn(CameraParentInCar);
    }

    public void OnExitFromCar(CarController car)
    {
        PlayerControllerForCar?.OnExitAction -= OnExitFromCar;

        // Only a wheel at negative local X gives -1, the car's left. Without a wheel the
        // comparison with null is false, which gives the right.
        float side = car.SteerWheel?.LocalPosition.X < 0f ? -1f : 1f;
        Vector3 beside = car.Transform.Right * (side * (car.Bounds.Extents.X + CharacterController.Radius));

        // From a car that lies on its side, the driver's door may open into the ground.
        beside.Y = MathF.Max(beside.Y, 0f) + CharacterController.Height / 2f;
        // Only the horizontal part of the car's heading counts, so the walker stands upright
        // beside a tilted car.
        Transform.SetPose(car.Transform.Position + beside, Quaternion.Looking(car.Transform.Forward.Horizontal));
        SceneObject.SetActive(true);
        TakeCamera();
    }

    protected override void WhenStarted()
    {
        if (Input is null)
            Log.Error("Input for CharacterController is null");

        CharacterController = Require<CapsuleMover>();
        Input?.OnEntrerInCar += TryEnterCar;
        TakeCamera();
        SoundHelper.TryAddAudioListiner(Camera!.SceneObject);
    }

    protected override void WhenEnabled() => Input?.SceneObject.SetActive(true);

    protected override void WhenDisabled()
    {
        Input.IfAlive()?.SceneObject.SetActive(false);
        // MountOn levels the camera when the walker returns, so the angle must start from zero
        // too, or the view would jump at the next frame.
        CameraVerticlaAngle = 0f;
    }

    protected override void EachFrame()
    {
        if (Input is null)
            return;

        CharacterController.Walk((Transform.Forward * Input.MoveInput.Y + Transform.Right * Input.MoveInput.X) * MaxSpeed);
        Transform.Turn(Vector3.Up * Input.ViewInput.X);
        CameraVerticlaAngle = Maths.Clamp(CameraVerticlaAngle - Input.ViewInput.Y, -SteepestLook, SteepestLook);
        Camera!.Transform.LocalRotation = Quaternion.Around(Vector3.Right, CameraVerticlaAngle);
    }

    private void TakeCamera()
    {
        Camera = Camera.IfAlive() ?? KitCamera.FindOrCreate();
        Camera.MountOn(CameraParent);
    }
}
