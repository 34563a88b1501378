namespace Tarnwick.Toolkit.Puppets;

using Tarnwick.Engine.Physics;

// Keeping to the ground, leaving it and coming back.
public sealed partial class CharacterMotor
{
    private const float StepHeight = 0.38f;
    private const float LandingGap = 0.05f;
    private const float SteepestSlope = 55f;
    private const float LevelNormal = 0.95f;
    private const float AirSpeed = 3f, AirAcceleration = 5f;

    private float _airborneFor;
    private float _climb;

    /// <summary>What can be stood on: anything solid that is not a character.</summary>
    public static LayerMask SolidGround { get; } =
        LayerMask.All.Without(Layers.NoRay, Layers.Ragdoll, Layers.StableRagdoll, Layers.Character, Layers.Player, Layers.Intangible);

    public LayerMask Ground { get; set; } = SolidGround;

    public bool IsOnGround { get; private set; } = true;

    /// <summary>The speed of take-off.</summary>
    public float JumpPower { get; set; } = 4.5f;

    /// <summary>A character that is in the air for longer than this loses its balance.</summary>
    public float FallCheckDelay { get; set; } = 1.2f;

    /// <summary>How far the ground may drop away under a walker before it is in the air.</summary>
    public float AirborneThreshold { get; set; } = 0.35f;

    /// <summary>How fast the feet take up the speed that is asked of them, on top of that of the ground, per second.</summary>
    public float PlatformFriction { get; set; } = 14f;

    /// <summary>How fast the gap to the ground is closed, per second.</summary>
    public float GroundStick { get; set; } = 14f;

    /// <summary>A push upwards that is faster than this lifts the character off the ground.</summary>
    public float MaxRiseOnGround { get; set; } = 3f;

    private void Travel(bool wantsJump, float step)
    {
        bool isNear = Probe(out RayHit ground, out float gap);
        Vector3 groundVelocity = isNear ? ground.Body?.VelocityAt(ground.Point) ?? Vector3.Zero : Vector3.Zero;
        Vector3 velocity = Body.Velocity - groundVelocity;
        bool wasOnGround = IsOnGround;
        IsOnGround = isNear && (wasOnGround
            ? gap < AirborneThreshold && velocity.Y - MathF.Max(_climb, 0f) < MaxRiseOnGround
            : gap < LandingGap * Scale - velocity.Y * step && velocity.Y <= MaxRiseOnGround / 3f);

        bool jumps = wantsJump && IsOnGround;
        IsOnGround &= !jumps;
        Body.UsesGravity = !IsOnGround;
        Body.Velocity = groundVelocity + (IsOnGround ? Walk(velocity, gap, step) : Glide(jumps ? velocity with { Y = JumpPower } : velocity, step));
        _airborneFor = IsOnGround ? 0f : _airborneFor + step;

        if (jumps)
            Jumped?.Invoke();
        else if (IsOnGround && !wasOnGround)
            Landed?.Invoke();
        else if (_airborneFor > FallCheckDelay)
            Balance?.Unpin();
    }

    private Vector3 Walk(Vector3 velocity, float gap, float step)
    {
        Vector3 along = Maths.Lerp(velocity.Horizontal, Animation.Velocity.Horizontal, PlatformFriction * step);
        _climb = -MathF.Min(gap, GapAhead(Animation.Velocity.Horizontal)) * MathF.Min(GroundStick, 1f / step);
        return along with { Y = _climb };
    }

    private Vector3 Glide(Vector3 velocity, float step)
    {
        _climb = 0f;
        Vector3 steered = velocity.Horizontal + _move * (AirAcceleration * step);
        return steered.ClampedTo(MathF.Max(velocity.Horizontal.Length(), AirSpeed)) with { Y = velocity.Y };
    }

    /// <summary>The gap is how far the capsule could drop.</summary>
    private bool Probe(out RayHit ground, out float gap)
    {
        float radius = Capsule.Radius * Scale * 0.9f;
        float height = StepHeight * Scale + radius;
        Vector3 origin = Body.Position + Vector3.Up * height;
        bool isFound = Cast.Sphere(origin, radius, Vector3.Down, out ground, height + AirborneThreshold, Ground, Triggers.Ignore);
        gap = ground.Distance + radius - height;
        if (isFound && Maths.Angle(ground.Normal, Vector3.Up) < SteepestSlope)
            return true;

        // The sphere may have grazed a wall or an edge with the floor right below.
        isFound = Cast.Ray(origin, Vector3.Down, out ground, height + AirborneThreshold, Ground, Triggers.Ignore);
        gap = ground.Distance - height;
        return isFound && Maths.Angle(ground.Normal, Vector3.Up) < SteepestSlope;
    }

    /// <summary>Below zero where a stair lies just ahead, so that the capsule is lifted before it meets the edge.</summary>
    private float GapAhead(Vector3 travel)
    {
        const float reach = 1.5f;
        const float slowest = 0.2f;
        float height = StepHeight * Scale;
        Vector3 origin = Body.Position + travel.Normalized * (Capsule.Radius * Scale * reach) + Vector3.Up * height;
        return travel.Length() > slowest && Cast.Ray(origin, Vector3.Down, out RayHit stair, 2f * height, Ground, Triggers.Ignore)
            && stair.Normal.Y > LevelNormal && stair.Body is not { IsKinematic: false }
                ? stair.Distance - height
                : float.MaxValue;
    }
}
