namespace HelicopterPhysics.Cameras;

using Tarnwick.Engine.Physics;

/// <summary>The base of the cameras that follow a helicopter, for scenes that have no camera director.</summary>
public abstract class BaseHeliCamera : Component, IHeliCamera
{
    public Body Rb = null!;
    public Transform? LookatTarget;

    public Vector3 TargetPos { get; protected set; }

    public abstract void HandleCamera();

    protected override void EachPhysicsStep()
    {
        if (Rb.IsAlive())
            HandleCamera();
    }

    protected void WatchFrom(Vector3 position)
    {
        Transform.Position = position;
        if (LookatTarget.IsAlive())
            Transform.LookAt(LookatTarget.Position);
    }
}
