namespace Tarnwick.Toolkit.Cameras;

/// <summary>A stage that has the last word on a virtual camera's position and rotation.</summary>
public abstract class CameraExtension : CameraStage
{
    public sealed override CameraStep Step => CameraStep.Final;
}
