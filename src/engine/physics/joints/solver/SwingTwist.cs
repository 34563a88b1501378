namespace Tarnwick.Engine.Physics;

/// <summary>A rotation split into a twist about X and the swing that then tilts that axis, both in radians.</summary>
internal readonly struct SwingTwist
{
    private const float Tiny = 1e-6f;

    /// <summary>Near a half turn of swing the split has no answer; this bounds how sharply it reacts there.</summary>
    private const float MaxLeverage = 4f;

    private readonly Vector3 _swingAxis;
    private readonly float _swingAngle;
    private readonly float _sin;
    private readonly float _cos;

    public SwingTwist(Quaternion rotation)
    {
        Quaternion q = rotation.W < 0f ? -rotation : rotation;
        float halfCos = MathF.Sqrt(q.W * q.W + q.X * q.X);
        float halfSin = MathF.Sqrt(q.Y * q.Y + q.Z * q.Z);
        Twist = 2f * MathF.Atan2(q.X, q.W);
        _swingAngle = 2f * MathF.Atan2(halfSin, halfCos);
        _sin = 2f * halfSin * halfCos;
        _cos = halfCos * halfCos - halfSin * halfSin;
        _swingAxis = _sin > Tiny ? new Vector3(0f, q.W * q.Y - q.X * q.Z, q.W * q.Z + q.X * q.Y) * (2f / _sin) : Vector3.UnitY;
    }

    public float Twist { get; }

    /// <summary>The swing's axis times its angle. X is always zero.</summary>
    public Vector3 Swing => _swingAxis * _swingAngle;

    /// <summary>The twist grows at the spin's dot product with this.</summary>
    public Vector3 TwistGradient =>
        Vector3.UnitX + Vector3.Cross(_swingAxis, Vector3.UnitX) * MathF.Min(_sin / MathF.Max(1f + _cos, Tiny), MaxLeverage);

    /// <summary>The part of <see cref="Swing"/> along a unit direction grows at the spin's dot product with this.</summary>
    public Vector3 SwingGradient(Vector3 direction)
    {
        var sideways = Vector3.Cross(Vector3.UnitX, _swingAxis);
        float leverage = _sin > Tiny ? MathF.Min(_swingAngle / _sin, MaxLeverage) : 1f;
        return _swingAxis * Vector3.Dot(direction, _swingAxis)
            + (Vector3.UnitX * _sin + sideways * _cos) * (Vector3.Dot(direction, sideways) * leverage);
    }
}
