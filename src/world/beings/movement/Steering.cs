namespace CodeBase.Gameplay.Entities.Creatures;

using Tarnwick.Engine.Physics;

/// <summary>Ways of guiding a body that leave it physical, so that it can still be knocked about.</summary>
internal static class Steering
{
    /// <summary>The turn input, -2 to 2, that brings a body round to a direction.</summary>
    public static float TurnInputFor(Vector3 direction, Vector3 forward, Vector3 up) =>
        Maths.Clamp(-2f * Maths.SignedAngle(direction, forward, up) / 180f, -2f, 2f);

    /// <summary>Gives the body the spin that takes it to a rotation within one step.</summary>
    public static void SpinTo(this Body body, Quaternion rotation)
    {
        if (body.IsKinematic)
            return;

        (Vector3 axis, float degrees) = (rotation * body.Rotation.Inverted).AxisAndAngle;
        if (axis.AllFinite)
            body.AngularVelocity = axis * (Maths.DeltaAngle(0f, degrees) * Maths.DegreesToRadians / Clock.Step);
    }

    /// <summary>A softer <see cref="SpinTo"/>, which closes about half the gap each step.</summary>
    public static void EaseSpinTo(this Body body, Quaternion rotation)
    {
        Quaternion gap = rotation * body.Rotation.Inverted;
        body.AddTorque(new Vector3(gap.X, gap.Y, gap.Z) * (Maths.Sign(gap.W) / Clock.Step), ForceKind.VelocityChange);
        body.AngularVelocity = Vector3.Zero;
    }

    /// <summary>One step's pull of a damped spring.</summary>
    public static void SpringTo(this Body body, Vector3 point, float force, float damping) =>
        body.AddForce((point - body.Position) * force - body.Velocity * damping);
}
