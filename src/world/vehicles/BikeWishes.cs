using Tarnwick.Engine.Physics;
using Wendleby;

/// <summary>What a rider wants of a motorbike.</summary>
/// <param name="Lean">Forwards puts the nose down.</param>
internal readonly record struct BikeWishes(float Throttle, float Steer, float Lean, bool UsesTurbo)
{
    private const float LeastBrakedSpeed = 0.5f;

    /// <summary>Moves the kit's controls towards these over a time. Throttle against the way that the bike rolls brakes it.</summary>
    public void EaseInto(Input_Manager input, BikeControlConfig rates, Body bike, float seconds)
    {
        input.WishUseTurbo = UsesTurbo;
        input.HzInput = Ease(input.HzInput, Steer, rates.SteerValueLerpSpeed);
        input.VInput = UsesTurbo ? 1f : Ease(input.VInput, Throttle, rates.ThrottleValueLerpSpeed);
        input.LeanInput = Ease(input.LeanInput, rates.InputSteerToLeanScale * Steer, rates.LeanValueSideLerpSpeed);
        input.WheelieInput = Ease(input.WheelieInput, Lean, rates.LeanValueForwardLerpSpeed);

        float speed = Vector3.Dot(bike.Velocity, bike.Transform.Forward);
        input.FrontBreakInput = MathF.Abs(speed) >= LeastBrakedSpeed && Maths.Sign(speed) != Maths.Sign(input.VInput) ? 1f : 0f;

        float Ease(float value, float wish, float rate) => Maths.LerpUnclamped(value, wish, seconds * rate);
    }
}
