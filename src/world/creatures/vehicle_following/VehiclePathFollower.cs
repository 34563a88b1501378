/// <summary>Turns a path into a vehicle's controls, once a physics step, until it has arrived.</summary>
public abstract class VehiclePathFollower : Component
{
    public Transform BodyTransform { get; set; } = null!;

    /// <summary>How near a point counts as reached.</summary>
    public float ReachRange { get; set; }

    public float SlowRange { get; set; }

    public float PathSetTime { get; protected set; }

    public bool IsFollowing { get; protected set; }

    public int FollowingPathPointIndex { get; protected set; }

    public Vector3 LastTargetPointPosition { get; protected set; }

    public virtual bool IsNotFollowingOrSeekingPath => !IsFollowing;

    /// <summary>Lets go of the controls.</summary>
    public abstract void StopMove();

    public void StopFollowing()
    {
        IsFollowing = false;
        StopMove();
    }

    protected abstract void Follow();

    protected override void EachPhysicsStep()
    {
        if (IsFollowing)
            Follow();
    }
}
