namespace Tarnwick.Engine.Physics;

using Jitter2.LinearMath;

/// <summary>A working copy of a body's motion at the end of the coming step, for its wheels to push around.</summary>
internal struct Chassis(Vector3 center, Vector3 inverseMass, JSymmetricMatrix inverseInertia, Vector3 velocity, Vector3 spin)
{
    public Vector3 Velocity { get; private set; } = velocity;

    public Vector3 Spin { get; private set; } = spin;

    public readonly Row RowAt(Vector3 point, Vector3 direction, Vector3 groundVelocity, float impulse)
    {
        var lever = Vector3.Cross(point - center, direction);
        (Vector3 linear, Vector3 angular) = (direction * inverseMass, Tensors.Apply(inverseInertia, lever));
        float response = Vector3.Dot(linear, direction) + Vector3.Dot(angular, lever);
        return new Row(direction, lever, linear, angular, response, Vector3.Dot(groundVelocity, direction), impulse);
    }

    /// <summary>How fast the row's point moves along it, over the ground.</summary>
    public readonly float SpeedAlong(in Row row) => Vector3.Dot(Velocity, row.Direction) + Vector3.Dot(Spin, row.Lever) - row.GroundSpeed;

    public void Push(in Row row, float impulse)
    {
        Velocity += row.Linear * impulse;
        Spin += row.Angular * impulse;
    }

    public void SetImpulse(ref Row row, float impulse)
    {
        Push(row, impulse - row.Impulse);
        row.Impulse = impulse;
    }
}

/// <summary>
/// One direction in which a wheel pushes on the chassis. Linear, Angular and Response are what one newton second does to the velocity,
/// the spin, and the speed along the row.
/// </summary>
internal record struct Row(
    Vector3 Direction, Vector3 Lever, Vector3 Linear, Vector3 Angular, float Response, float GroundSpeed, float Impulse);
