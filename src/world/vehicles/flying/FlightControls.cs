using HelicopterPhysics.Inputs;
using HelicopterPhysics.Mechanics.Rotors;
using FlightModel = Corvane.AircraftPhysics.Aircraft;

/// <summary>How a pilot's stick and throttle work the two flight kits.</summary>
internal static class FlightControls
{
    private const float FlapsUpAbove = 0.5f;
    private const float BrakesOffAbove = 0.2f;
    private const float FullRotorPitch = 1.2f;

    /// <summary>Forwards dives, and right rolls right.</summary>
    public static void SetStick(this FlightModel plane, Vector2 stick) => plane.setInputTorque(new Vector3(stick.Y, 0f, -stick.X));

    public static void SetThrottle(this FlightModel plane, float throttle) => plane.setInputForce(Vector3.Forward * throttle);

    public static void MatchFlapsAndBrakesToThrottle(this FlightModel plane)
    {
        if (plane.isDamaged)
            return;

        if (plane.getThrottle() > FlapsUpAbove)
            plane.flapsUp();
        else
            plane.flapsDown();

        plane.setBrake(plane.getThrottle() <= BrakesOffAbove);
    }

    /// <summary>Y flies forwards; x banks and turns, for as long as there is a tail rotor.</summary>
    public static void SetStick(this KeyboardHeliInput helicopter, Vector2 stick, HeliTailRotor tail)
    {
        helicopter._forward = stick.Y * helicopter.StickyThrottle;
        helicopter._tilt = helicopter._turn = tail.Detached ? 0f : stick.X * helicopter.StickyThrottle;
    }

    /// <summary>The pitch of a helicopter's sound.</summary>
    public static float RotorPitch(float throttle) => FullRotorPitch * Maths.Clamp01(throttle);
}
