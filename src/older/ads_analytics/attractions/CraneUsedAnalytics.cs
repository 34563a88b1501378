/// <summary>Reports a driver taking the crane's seat.</summary>
public sealed class CraneUsedAnalytics : AttractionEventBase
{
    [Authored] internal TowerCrane _towerCrane = null!;

    protected override void WhenCreated() => _towerCrane.DriverSit += ReportUse;
}
