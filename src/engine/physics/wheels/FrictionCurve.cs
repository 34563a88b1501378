namespace Tarnwick.Engine.Physics;

/// <summary>
/// A tyre's grip, as a share of its load, for each amount of slip. It rises to a peak, then falls to a lower level once the tyre slides.
/// </summary>
/// <param name="PeakSlip">The slip at which the tyre grips best.</param>
/// <param name="PeakGrip">The grip there.</param>
/// <param name="SlideSlip">The slip from which the tyre only slides.</param>
/// <param name="SlideGrip">The grip from there on.</param>
/// <param name="Stiffness">Multiplies the whole curve; zero is ice.</param>
public readonly record struct FrictionCurve(float PeakSlip, float PeakGrip, float SlideSlip, float SlideGrip, float Stiffness = 1f)
{
    /// <summary>The most grip to be had at a slip: the peak, until the slip is past it.</summary>
    internal float Limit(float slip) =>
        MathF.Max(0f, Stiffness * Maths.Lerp(PeakGrip, SlideGrip, Maths.InverseLerp(PeakSlip, SlideSlip, MathF.Abs(slip))));
}
