/// <summary>Drives a vehicle aimlessly, and backs it out when it is stuck. It switches itself off when the driver leaves.</summary>
public sealed class RandomDriving : Component
{
    private const float StuckSpeed = 0.5f;
    private const float ShortestWhim = 1.5f, LongestWhim = 3f;
    private const float Throttle = 0.6f;

    private IVehicle? _vehicle;
    private Vector2 _input;
    private float _nextWhim;

    public static void Begin(IVehicle vehicle)
    {
        // A vehicle that already has this component gets the same one back, so a second Begin
        // restarts it instead of adding a rival.
        RandomDriving driving = vehicle.Interactable.Root.SceneObject.GetOrAdd<RandomDriving>();
        // Switching off while _vehicle still holds its former value takes End off that vehicle.
        // Switching on after the assignment subscribes to the new one.
        driving.IsEnabled = false;
        (driving._vehicle, driving._input, driving._nextWhim) = (vehicle, Vector2.Zero, 0f);
        driving.IsEnabled = true;
    }

    protected override void WhenEnabled() => _vehicle?.DriverOut += End;

    protected override void WhenDisabled() => _vehicle?.DriverOut -= End;

    protected override void EachFrame()
    {
        if (_vehicle is null)
            return;

        if (Clock.Time >= _nextWhim)
        {
            // Only a forward whim can count as stuck. At speed 0.3 with input 0.6 the next whim is
            // -0.6, and the one after that is forward again.
            bool isStuck = _input.Y > 0f && _vehicle.Rigidbody.Velocity.Length() < StuckSpeed;
            _input = new Vector2(Chance.Range(-1f, 1f), isStuck ? -Throttle : Throttle);
            _nextWhim = Clock.Time + Chance.Range(ShortestWhim, LongestWhim);
        }

        _vehicle.Move(_input);
    }

    private void End(IDriver driver)
    {
        IsEnabled = false;
        _vehicle?.StopMoving();
    }
}
