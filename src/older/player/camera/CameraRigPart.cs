/// <summary>A part of a camera rig that follows a target, in the phase of the frame that its template chooses.</summary>
public abstract class CameraRigPart : Component
{
    /// <summary>After whatever poses the bodies that a rig follows.</summary>
    public const int AfterBodies = 900;

    public Transform? target;
    public UpdateMode updateMode = UpdateMode.AfterFrame;

    private float _steppedSeconds;

    public Transform Root => Transform;

    protected abstract void Step(float seconds);

    protected override void EachFrame()
    {
        if (updateMode == UpdateMode.PerFrame)
            Step(Clock.DeltaTime);
    }

    protected override void EachPhysicsStep()
    {
        _steppedSeconds += Clock.DeltaTime;
        if (updateMode == UpdateMode.PerPhysicsStep)
            Step(Clock.DeltaTime);
    }

    protected override void AfterUpdates()
    {
        if (updateMode == UpdateMode.AfterFrame)
            Step(Clock.DeltaTime);
        else if (updateMode == UpdateMode.AfterPhysicsFrame && _steppedSeconds > 0f)
            Step(_steppedSeconds);

        _steppedSeconds = 0f;
    }
}
