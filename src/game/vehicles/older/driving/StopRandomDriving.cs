using Game.InteractiveSystem;

/// <summary>Keeps a car from driving on by itself once its driver is out.</summary>
public sealed class StopRandomDriving : VehicleReactor
{
    [Authored] internal RandomDriver _randomDriver = null!;

    public override string Name => "STOP RANDOM DRIVING";

    protected override void ReactOnDriverSatDown(IDriver driver)
    {
    }

    protected override void ReactOnDriverOut(IDriver driver) => _randomDriver.IsEnabled = false;
}
