/// <summary>Counts each time that it is enabled: by its scene starting, or by whatever shows its object.</summary>
public sealed class LocationEntranceTaskCounter : TaskCounter
{
    [Authored] internal TaskID _gameplayTask;

    protected override TaskID Task => _gameplayTask;

    protected override void WhenEnabled() => Count();
}
