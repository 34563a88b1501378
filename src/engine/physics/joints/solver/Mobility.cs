namespace Tarnwick.Engine.Physics;

using System.Runtime.CompilerServices;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

/// <summary>The inverse mass of a body, or of a body with others jointed to it: a symmetric 6 x 6 matrix.</summary>
internal struct Mobility
{
    private SpatialVector _pushX;
    private SpatialVector _pushY;
    private SpatialVector _pushZ;
    private SpatialVector _turnX;
    private SpatialVector _turnY;
    private SpatialVector _turnZ;

    public Mobility(in RigidBodyData body, float turnScale)
    {
        Vector3 push = body.InverseMassVector;
        ref readonly JSymmetricMatrix turn = ref body.InverseInertiaWorld;
        _pushX = new SpatialVector(push * Vector3.UnitX, Vector3.Zero);
        _pushY = new SpatialVector(push * Vector3.UnitY, Vector3.Zero);
        _pushZ = new SpatialVector(push * Vector3.UnitZ, Vector3.Zero);
        _turnX = new SpatialVector(Vector3.Zero, new Vector3(turn.M11, turn.M12, turn.M13) * turnScale);
        _turnY = new SpatialVector(Vector3.Zero, new Vector3(turn.M12, turn.M22, turn.M23) * turnScale);
        _turnZ = new SpatialVector(Vector3.Zero, new Vector3(turn.M13, turn.M23, turn.M33) * turnScale);
    }

    /// <summary>The change of velocity that an impulse makes.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public readonly SpatialVector Respond(SpatialVector impulse)
    {
        Vector3 push = impulse.Linear;
        Vector3 turn = impulse.Angular;
        return (_pushX * push.X).Plus(_pushY, push.Y).Plus(_pushZ, push.Z) + (_turnX * turn.X).Plus(_turnY, turn.Y).Plus(_turnZ, turn.Z);
    }

    /// <summary>Takes away the motion that a lock with this response and mass no longer allows.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public void Restrict(SpatialVector response, float mass)
    {
        Vector3 push = response.Linear * mass;
        Vector3 turn = response.Angular * mass;
        _pushX -= response * push.X;
        _pushY -= response * push.Y;
        _pushZ -= response * push.Z;
        _turnX -= response * turn.X;
        _turnY -= response * turn.Y;
        _turnZ -= response * turn.Z;
    }
}
