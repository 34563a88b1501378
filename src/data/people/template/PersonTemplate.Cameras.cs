namespace Tarnwick.Data.People;

using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Animation;
using Tarnwick.Toolkit.Cameras;

public static partial class PersonTemplate
{
    private const int CameraPriority = 10;

    /// <summary>All are inactive until a controller picks one.</summary>
    private static void AddCameras(Humanoid person)
    {
        Transform root = person.Transform;
        person.FreeLookCamera = AddCamera(
            person, "Free look", root, 60f, new FramingStage { TrackedOffset = Vector3.Up * 1.5f, Distance = 3.8f, Damping = 0.08f });

        // Off centre, so that the body hides neither the crosshair nor what lies straight ahead.
        person.FreeLookCamera.SceneObject.Add(new OffsetStage { Offset = new Vector3(0.6f, 0.15f, 0f) });
        person.AimCamera = AddCamera(
            person, "Aim", root, 50f,
            new ThirdPersonStage { ShoulderOffset = new Vector3(0.6f, 1.62f, 0f), Distance = 2.1f, Damping = 0.03f });
        person.FlyMovementCamera = AddCamera(
            person, "Flight", root, 70f, new FramingStage { TrackedOffset = Vector3.Up * 1.7f, Distance = 4f, Damping = 0.025f });
        person.RagdollCamera = AddCamera(
            person, "Ragdoll", person.RagdollAnimator.Anchor.Dummy, 60f,
            new FramingStage { TrackedOffset = Vector3.Up * 0.8f, Distance = 3.6f, Damping = 0.02f });
        person.FPVCamera = AddCamera(
            person, "First person", person._animator.Bone(HumanBone.Head)!, 72f,
            new ThirdPersonStage { Distance = 0f, Damping = 0.02f, KeepsOutOfWalls = false });

        // The own shoulders are close, and so is the ground to someone who lies on their face.
        person.FPVCamera.Near = 0.03f;

        // Along the view, as eyes that look down come forward, past the own neck.
        person.FPVCamera.SceneObject.Add(new OffsetStage { Offset = Vector3.Up * 0.11f });
    }

    private static VirtualCamera AddCamera(Humanoid person, string name, Transform follow, float fieldOfView, CameraStage stage)
    {
        SceneObject owner = person.SceneObject.AddChild($"{name} camera");
        owner.SetActive(false);
        owner.Add(new OrbitAim());
        owner.Add(stage);

        // The live camera is taken out of the person's tree, and would be left behind.
        person._destroyWithSelf.Add(owner);
        return owner.Add(new VirtualCamera { Follow = follow, FieldOfView = fieldOfView, Priority = CameraPriority });
    }
}
