/*
 * Picks a random steering target every 1 to 3 seconds and holds a car near a cruising speed,
 * through the pedals and steering of a WheeledDrive. After 1.5 seconds almost at rest it reverses
 * for 1.5 seconds. Disabling it lets go of the drive.
 */
namespace Game.InteractiveSystem;

/// <summary>Drives a car about aimlessly while it is enabled, and backs off from whatever stops it.</summary>
public sealed class RandomDriver : Component
{
    private const float CruisingSpeed = 9f;
    private const float StuckSpeed = 0.5f;
    private const float StuckSeconds = 1.5f;
    private const float BackingSeconds = 1.5f;
    private const float ShortestWhim = 1f, LongestWhim = 3f;
    private const float SteerRate = 2f;

    [Authored] internal WheeledDrive _drive = null!;

    private float _wantedSteer;
    private float _nextWhimTime;
    private float _secondsStuck;
    private float _backingUntil;

    protected override void WhenDisabled() => _drive.LetGo();

    protected override void EachPhysicsStep()
    {
        if (Clock.Time >= _nextWhimTime)
            (_wantedSteer, _nextWhimTime) = (Chance.Range(-1f, 1f), Clock.Time + Chance.Range(ShortestWhim, LongestWhim));

        _secondsStuck = MathF.Abs(_drive.ForwardSpeed) < StuckSpeed ? _secondsStuck + Clock.DeltaTime : 0f;
        if (_secondsStuck > StuckSeconds)
            (_secondsStuck, _backingUntil) = (0f, Clock.Time + BackingSeconds);

        // Full push up to a speed of 8, then fading to none at 9: at 8.5 it is 0.5.
        float push = Clock.Time < _backingUntil ? -1f : Maths.Clamp01(CruisingSpeed - _drive.ForwardSpeed);
        (_drive.Throttle, _drive.Brake) = Vehicle.Pedals(push, _drive.ForwardSpeed);
        // At 2 a second, going from full left to full right takes one second.
        _drive.Steer = Maths.MoveTowards(_drive.Steer, _wantedSteer, SteerRate * Clock.DeltaTime);
    }
}
