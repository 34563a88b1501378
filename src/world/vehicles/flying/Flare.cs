/*
 * Passes itself off to aiming code as a working target of any kind at its own position, falling
 * until its lifetime ends.
 */
using Tarnwick.Engine.Physics;

/// <summary>A short-lived decoy that looks like any kind of target.</summary>
public sealed class Flare : Component, IAimTarget
{
    public Body Rigidbody = null!;
    public float LifeTime;
    public float GravityAcceleration;

    /// <summary>
    /// FlareDispenser counts from this time, and may drop the flare from its active list before the
    /// flare itself is destroyed.
    /// </summary>
    public float CreatedTime { get; private set; }

    public AimTargetPosition MakePosition(AimTargetMakePositionArgs args) => AimTargetPosition.From(Transform.Position);

    public AimTargetStatus MakeStatus(AimTargetMakeStatusArgs args) => AimTargetStatus.Make(AimTargetTag.All).WithIsFunctional(true);

    public AimTargetNotifyResult Notify(AimTargetNotifyArgs args) => AimTargetNotifyResult.MakeEmpty();

    protected override void WhenCreated()
    {
        CreatedTime = Clock.Time;
        SceneObject.Destroy(LifeTime);
    }

    protected override void EachPhysicsStep() => Rigidbody.Velocity += Vector3.Down * (GravityAcceleration * Clock.Step);
}
