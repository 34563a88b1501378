namespace Tarnwick.Engine.Physics;

/// <summary>
/// Walks an upright capsule without a body: it slides along walls, climbs kerbs and falls. It pushes nothing.
/// </summary>
public sealed class CapsuleMover : Component
{
    private const float Skin = 0.02f;
    private const int MostSlides = 3;

    private float _fallSpeed;

    public float Radius { get; set; } = 0.35f;

    public float Height { get; set; } = 1.8f;

    /// <summary>From the object to the middle of the capsule.</summary>
    public Vector3 Center { get; set; }

    /// <summary>What stops and carries it. None for the usual layers.</summary>
    public LayerMask? Obstacles { get; set; }

    public float StepHeight { get; set; } = 0.35f;

    public bool IsGrounded { get; private set; }

    /// <summary>Moves for one frame at a level velocity, under gravity.</summary>
    public void Walk(Vector3 velocity) =>
        Transform.Position = Settle(Slide(Transform.Position + Center, velocity.Horizontal * Clock.DeltaTime)) - Center;

    protected override void WhenEnabled() => _fallSpeed = 0f;

    // The capsule is swept with its feet drawn up, so that whatever is lower than a step does not stop it.
    private Vector3 Slide(Vector3 centre, Vector3 way)
    {
        Vector3 head = Vector3.Up * (Height / 2f - Radius);
        Vector3 knees = Vector3.Up * StepHeight - head;
        for (int slide = 0; slide < MostSlides && way.HasDirection; slide++)
        {
            Vector3 direction = way.Normalized;
            float reach = way.Length() + Skin;
            if (!Cast.Capsule(centre + knees, centre + head, Radius, direction, out RayHit wall, reach, Obstacles, Triggers.Ignore))
                return centre + way;

            Vector3 free = direction * MathF.Max(wall.Distance - Skin, 0f);
            centre += free;
            way = (way - free).ProjectedOnPlane(wall.Normal.Horizontal.Normalized);
        }

        return centre;
    }

    private Vector3 Settle(Vector3 centre)
    {
        _fallSpeed += PhysicsWorld.Gravity.Length() * Clock.DeltaTime;
        float drop = _fallSpeed * Clock.DeltaTime;
        float reach = Height / 2f + drop + (IsGrounded ? StepHeight : 0f);
        IsGrounded = Cast.Ray(centre, Vector3.Down, out RayHit ground, reach, Obstacles, Triggers.Ignore);
        if (!IsGrounded)
            return centre + Vector3.Down * drop;

        _fallSpeed = 0f;
        return ground.Point + Vector3.Up * (Height / 2f);
    }
}
