namespace Tarnwick.Toolkit.Cameras;

/// <summary>When a stage runs. Walls are dealt with just before <see cref="Final"/>.</summary>
public enum CameraStep
{
    Turn,
    Place,
    Offset,
    Look,
    Final,
}

/// <summary>One step in working out the view of the virtual camera on the same object. It may be added at any time.</summary>
public abstract class CameraStage : Component
{
    public abstract CameraStep Step { get; }

    /// <param name="deltaTime">Real seconds, as cameras go on while the game is paused.</param>
    public abstract void Apply(VirtualCamera camera, ref CameraState state, float deltaTime);

    /// <summary>Forgets any lag and carries on from the pose that the camera was just given.</summary>
    public virtual void Restart(VirtualCamera camera)
    {
    }
}
