using Tarnwick.Engine.Physics;

/// <summary>Eases a kinematic body on to a target, and can let it go.</summary>
public sealed class RigidbodyLerp : Component
{
    [Authored] internal Transform target = null!;
    [Authored] internal Body rigidbody = null!;

    /// <summary>The share of the way that a second makes up.</summary>
    [Authored] internal float _blend;
    [Authored] internal bool lerping = true;

    public void StartLerp() => rigidbody.IsKinematic = lerping = true;

    public void StopLerp() => rigidbody.IsKinematic = lerping = false;

    protected override void EachPhysicsStep()
    {
        if (!lerping)
            return;

        float share = _blend * Clock.DeltaTime;
        rigidbody.MoveTo(Maths.Lerp(rigidbody.Position, target.Position, share), Maths.Lerp(rigidbody.Rotation, target.Rotation, share));
    }
}
