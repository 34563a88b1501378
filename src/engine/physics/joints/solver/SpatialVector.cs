/*
 * Keeps a body's linear and angular parts side by side in one 256-bit register, so that the joint
 * solver adds, scales and compares both at once. The linear part fills the lower four lanes and
 * the angular part the upper four. Each half has one spare lane, which the constructor sets to
 * zero. Dot sums every lane, so those spares have to stay zero.
 */
namespace Tarnwick.Engine.Physics;

using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

/// <summary>A linear and an angular vector in one register: a body's velocity, or an impulse on it.</summary>
internal readonly struct SpatialVector
{
    private readonly Vector256<float> _lanes;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public SpatialVector(Vector3 linear, Vector3 angular) => _lanes = Vector256.Create(linear.AsVector128(), angular.AsVector128());

    private SpatialVector(Vector256<float> lanes) => _lanes = lanes;

    public Vector3 Linear => _lanes.GetLower().AsVector3();

    public Vector3 Angular => _lanes.GetUpper().AsVector3();

    public bool IsFinite => Linear.AllFinite && Angular.AllFinite;

    public static SpatialVector operator +(SpatialVector a, SpatialVector b) => new(a._lanes + b._lanes);

    public static SpatialVector operator -(SpatialVector a, SpatialVector b) => new(a._lanes - b._lanes);

    public static SpatialVector operator *(SpatialVector a, float factor) => new(a._lanes * factor);

    /// <summary>This plus a multiple of another, in one instruction where the processor has it.</summary>
    public SpatialVector Plus(SpatialVector other, float factor) =>
        new(Vector256.MultiplyAddEstimate(other._lanes, Vector256.Create(factor), _lanes));

    /// <summary>
    /// Compares lane by lane, so each component has its own tolerance. A NaN on either side fails
    /// the test.
    /// </summary>
    public bool IsWithin(SpatialVector other, SpatialVector tolerance) =>
        Vector256.LessThanOrEqualAll(Vector256.Abs(_lanes - other._lanes), tolerance._lanes);

    /// <summary>a·b + c·d.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static float Dot(SpatialVector a, SpatialVector b, SpatialVector c, SpatialVector d)
    {
        // The two products share one register: lane by lane it holds a*b + c*d, and adding the
        // halves and then the four lanes gives the sum.
        var products = Vector256.MultiplyAddEstimate(a._lanes, b._lanes, c._lanes * d._lanes);
        return Vector128.Sum(products.GetLower() + products.GetUpper());
    }
}
