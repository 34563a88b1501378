/*
 * Moves a camera once in each physics step to a pose fixed relative to its own object, at once or
 * smoothed. Enabling starts the routine, which ends when the camera is destroyed.
 */
namespace Corvane.AircraftPhysics;

using Tarnwick.Engine.Rendering;

/// <summary>Keeps a camera at a place on its object, for scenes that have no camera director.</summary>
public sealed class CameraFollow : Component
{
    private const float DegreesPerRotateTime = 100f;

    public SceneObject? cameraGO;
    public bool translate = true;
    public bool rotate = true;
    public Vector3 positionOffSet;
    public Vector3 rotationOffSet;
    public bool smooth;
    public float translateTime = 0.05f;
    public float rotateTime = 0.1f;

    private Vector3 translateVel;

    protected override void WhenEnabled()
    {
        cameraGO ??= Camera.Main?.SceneObject;
        translateVel = Vector3.Zero;
        // Stops a routine left from an earlier enabling, so that two never move the camera in the
        // same step.
        StopAllRoutines();
        StartRoutine(Follow());
    }

    private IEnumerator<Wait> Follow()
    {
        while (cameraGO.IsAlive())
        {
            Place(cameraGO.Transform);
            yield return Wait.PhysicsStep;
        }
    }

    private void Place(Transform view)
    {
        // The offsets are in the object's own space, so the camera swings round with it as it
        // turns.
        Pose wanted = Transform.Pose * new Pose(positionOffSet, Quaternion.FromAngles(rotationOffSet));
        if (translate)
        {
            view.Position = smooth && translateTime != 0f
                ? Maths.SmoothDamp(view.Position, wanted.Position, ref translateVel, translateTime * Clock.Step, deltaTime: Clock.Step)
                : wanted.Position;
        }

        if (rotate)
        {
            // A rotateTime of 0.1 allows 1000 degrees a second, or 20 in a step of 0.02 seconds.
            // Zero would divide by zero, so it turns at once.
            view.Rotation = smooth && rotateTime != 0f
                ? Maths.RotateTowards(view.Rotation, wanted.Rotation, DegreesPerRotateTime / rotateTime * Clock.Step)
                : wanted.Rotation;
        }
    }
}
