namespace Tarnwick.Toolkit.Cameras;

/// <summary>The view as it passes through the stages of a virtual camera.</summary>
public struct CameraState
{
    public Vector3 Position;
    public Quaternion Rotation;
    public float FieldOfView;
    public float Near;

    /// <summary>A point on the target that must stay in sight. A stage sets it to have the camera kept out of walls.</summary>
    public Vector3? Anchor;
}
