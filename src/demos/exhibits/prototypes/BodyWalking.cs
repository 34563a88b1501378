/*
 * Stateless helpers that treat a body's horizontal and vertical motion apart, so that walking and
 * jumping do not disturb each other.
 */
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;

/// <summary>Walking by pushing a free body and capping its speed.</summary>
public static class BodyWalking
{
    private const float ForcePerSpeed = 10f;

    public static Vector2 Keys => new(InputAxes.ReadRaw("Horizontal"), InputAxes.ReadRaw("Vertical"));

    /// <summary>
    /// Only the direction counts: a longer vector pushes no harder.
    /// </summary>
    public static void Push(Body body, Vector3 direction, float speed) => body.AddForce(direction.Normalized * (speed * ForcePerSpeed));

    public static void CapSpeed(Body body, float speed)
    {
        // The vertical speed is put back untouched, so the cap does not slow a fall.
        if (body.Velocity.Horizontal.Length() > speed)
            body.Velocity = body.Velocity.Horizontal.ClampedTo(speed) with { Y = body.Velocity.Y };
    }

    public static void Jump(Body body, Vector3 force, ForceKind kind)
    {
        // Drops the vertical speed first, so a jump made while falling is not weakened by the
        // fall.
        body.Velocity = body.Velocity.Horizontal;
        body.AddForce(force, kind);
    }
}
