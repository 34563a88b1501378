/*
 * Turns the turbo input into a timed boost, which RB_Controller reads through isBoosting and
 * nitrousPower. EachFrame samples the input, and EachPhysicsStep then either burns or refills. The
 * two timers describe the same tank: both are 0 when it is empty and at their authored length when
 * it is full. numberOfTanks counts the tank in use, even while it is still filling.
 */
namespace Wendleby;

using Tarnwick.Engine.Audio;

/// <summary>Tanks of nitrous that are burnt one by one and refill by themselves.</summary>
public sealed class NitrousManager : Component
{
    public bool isBoosting;

    /// <summary>Extra torque, or with <see cref="forwardForce"/> a push.</summary>
    public float nitrousPower = 200f;
    public bool forwardForce;
    public float timeToEmptyTank = 3f;
    public float timeToRefil = 5f;
    public int numberOfTanks = 3;

    /// <summary>Burns only while held. Otherwise one press burns a whole tank.</summary>
    public bool saveNitrous = true;
    public bool hasNitrous = true;
    public SceneObject? vfx;
    public SoundSource? nitrousSFX;

    private RB_Controller rbScript = null!;
    private Input_Manager _input = null!;
    private float ogTimeToRefilTanks;
    private int ogNoTanks;
    private bool isHoldingNitrous;
    private bool startBoost;

    public float ogTimeToEmptyTanks { get; private set; }

    protected override void WhenStarted()
    {
        (rbScript, _input) = (Require<RB_Controller>(), Require<Input_Manager>());
        // With hasNitrous false the limits stay 0, the clamps empty both timers and Burn never
        // boosts. Setting it after the start changes nothing.
        if (hasNitrous)
            (ogTimeToEmptyTanks, ogTimeToRefilTanks, ogNoTanks) = (timeToEmptyTank, timeToRefil, numberOfTanks);
    }

    protected override void EachFrame()
    {
        if (rbScript.isCrashed)
            return;

        isHoldingNitrous = _input.WishUseTurbo;
        // Latches a press until a physics step sees it, and keeps the burn going after release
        // until the tank is empty.
        startBoost |= isHoldingNitrous;
    }

    protected override void EachPhysicsStep()
    {
        if ((saveNitrous ? isHoldingNitrous : startBoost) && !rbScript.isCrashed)
            Burn();
        else
            Refill();

        timeToEmptyTank = Maths.Clamp(timeToEmptyTank, 0f, ogTimeToEmptyTanks);
        timeToRefil = Maths.Clamp(timeToRefil, 0f, ogTimeToRefilTanks);
    }

    private void Burn()
    {
        SetBoosting(timeToEmptyTank > 0f && numberOfTanks > 0 && ogTimeToEmptyTanks > 0f);
        if (isBoosting)
        {
            timeToEmptyTank -= Clock.Step;
            // Drains the refill timer by the same share: with 3 and 5 seconds, a step of 0.03
            // takes 0.05 here.
            timeToRefil -= Clock.Step * ogTimeToRefilTanks / ogTimeToEmptyTanks;
        }

        if (timeToEmptyTank <= 0f && numberOfTanks > 0)
        {
            numberOfTanks--;
            (timeToEmptyTank, timeToRefil, startBoost) = (ogTimeToEmptyTanks, ogTimeToRefilTanks, false);
        }

        if (!saveNitrous && numberOfTanks == 0)
            BeginNextTank();
    }

    private void Refill()
    {
        SetBoosting(false);
        timeToRefil = MathF.Min(timeToRefil + Clock.Step, ogTimeToRefilTanks);
        timeToEmptyTank = ogTimeToEmptyTanks * Maths.InverseLerp(0f, ogTimeToRefilTanks, timeToRefil);
        // Min returns the limit itself, so the equality is exact. The full tank is put aside and
        // the next one starts at 0.
        if (timeToRefil == ogTimeToRefilTanks && numberOfTanks < ogNoTanks)
            BeginNextTank();
    }

    private void BeginNextTank()
    {
        timeToEmptyTank = timeToRefil = 0f;
        numberOfTanks++;
    }

    /// <summary>
    /// Called in each physics step, so the sound is started only when silent. Otherwise it would
    /// begin again each time.
    /// </summary>
    private void SetBoosting(bool boosts)
    {
        isBoosting = boosts;
        vfx?.SetActive(boosts);
        if (!boosts)
            nitrousSFX?.Stop();
        else if (nitrousSFX is { IsPlaying: false })
            nitrousSFX.Play();
    }
}
