using Tarnwick.Engine.Physics;

/// <summary>Walking for a single upright body that is pushed along and held back by damping.</summary>
internal static class ForceWalking
{
    /// <summary>Metres a second squared for each metre a second of its pace.</summary>
    private const float Push = 5f;

    public static void LimitPace(this Body body, float speed)
    {
        Vector3 level = body.Velocity.Horizontal;
        if (level.Length() > speed)
            body.Velocity = (level.Normalized * speed) with { Y = body.Velocity.Y };
    }

    public static void PushAlong(this Body body, Vector3 direction, float speed, float grip) =>
        body.AddForce(direction.Normalized * (speed * Push * grip), ForceKind.Acceleration);

    /// <summary>Equally high, whether the body was rising or falling.</summary>
    public static void Hop(this Body body, float impulse)
    {
        body.Velocity = body.Velocity.Horizontal;
        body.AddForce(body.Transform.Up * impulse, ForceKind.Impulse);
    }
}
