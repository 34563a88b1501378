/*
 * Moves the throttle towards the player's input, turns it into thrust and sound, and burns fuel by
 * it. isEngineOn joins the switch, damage and an empty tank; when it goes false, thrust ends at
 * once, while throttle, sound and burning run down over the following steps.
 */
namespace Corvane.AircraftPhysics;

using Tarnwick.Engine.Audio;

// Thrust and fuel.
public sealed partial class Aircraft
{
    private const float StoppedThrottle = 0.05f;
    private const float LastDrop = 0.005f;

    /// <summary>Full thrust, as a multiple of the weight.</summary>
    public float thrustFactor = 1f;

    /// <summary>The share of the way to the wanted throttle that each step covers.</summary>
    public float throttleResponseFactor = 0.1f;

    public SoundSource? EngineAS;
    public float minPitch = 0.25f;
    public float maxPitch = 2f;

    public bool useFuel = true;
    public float fuel = 1f;
    public float maxFuel = 1f;

    /// <summary>The minutes that a tank lasts. Less than one means for ever.</summary>
    public float fuelIddleTime = 1f;
    public float fuelMaxPowerTime = 0.125f;
    public SoundClip? bingoFuelSND;
    public string bingoFuelMSG = "Out of Fuel!";

    public bool isSwitchedOn = true;

    private float throttle;
    private float fuelFlow;
    private bool isBingoFuel;

    private bool isEngineOn => isSwitchedOn && !isDamaged && !isBingoFuel;

    public override float getThrottle() => throttle;

    public override bool getEngineOn() => isEngineOn;

    public override float getFuel() => fuel;

    public override float getFuelFlow() => fuelFlow;

    public override bool getIsBingoFuel() => isBingoFuel;

    public override void setFuel(float amount)
    {
        // Filling up clears isBingoFuel and so lets the engine run again, but an amount of zero
        // does not set it: updateFuel does that, with the notice. It also trims what exceeds
        // maxFuel.
        fuel = amount;
        isBingoFuel &= fuel <= 0f;
    }

    public override void addFuel(float amount) => setFuel(fuel + amount);

    /// <summary>
    /// In units of fuel for each second, so a tank here means one unit: 2 minutes give 1/120.
    /// </summary>
    private static float BurnRate(float minutesPerTank) => minutesPerTank >= 1f ? 1f / (60f * minutesPerTank) : 0f;

    private void setThrottle()
    {
        // Covers a share of what remains, so with 0.1 and full input it goes 0.1, 0.19, 0.271 and
        // never quite arrives. That is why a stopping engine is cut to zero below StoppedThrottle,
        // which setEngineSound waits for.
        throttle = Maths.Lerp(throttle, isEngineOn ? inputForce.Z : 0f, throttleResponseFactor);
        if (!isEngineOn && MathF.Abs(throttle) < StoppedThrottle)
            throttle = 0f;
    }

    private void setEngineSound()
    {
        if (EngineAS is not { IsRunning: true })
            return;

        bool turns = isEngineOn || throttle != 0f;
        EngineAS.Pitch = turns ? Maths.Lerp(minPitch, maxPitch, MathF.Abs(throttle)) : 1f;
        if (!turns)
            EngineAS.Stop();
        else if (isEngineOn && !EngineAS.IsPlaying)
            EngineAS.Play();
    }

    private void applyThrustForce()
    {
        if (isEngineOn)
            rigidBody.AddLocalForce(Vector3.Forward * (mg * thrustFactor * throttle));
    }

    private void updateFuel()
    {
        if (!useFuel)
        {
            isBingoFuel = false;
            return;
        }

        fuel = Maths.Clamp(fuel, 0f, maxFuel);
        bool burns = !isBingoFuel && throttle != 0f && fuel > 0f;
        // The square makes reverse burn like forward, and puts half throttle a quarter of the way
        // between the two rates.
        fuelFlow = burns ? Clock.Step * Maths.Lerp(BurnRate(fuelIddleTime), BurnRate(fuelMaxPowerTime), throttle * throttle) : 0f;
        fuel -= fuelFlow;
        // isBingoFuel stays set until fuel is added, so the sound and message come once for each
        // empty tank.
        if (isBingoFuel || fuel > LastDrop)
            return;

        (isBingoFuel, fuel) = (true, 0f);
        AircraftSnd.Play(bingoFuelSND);
        HudMsg.ShowQuick(bingoFuelMSG);
    }
}
