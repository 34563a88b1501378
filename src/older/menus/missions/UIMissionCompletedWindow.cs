/// <summary>Follows a mission that was won and has another after it.</summary>
public sealed class UIMissionCompletedWindow : MissionEndWindow
{
    [Authored] internal UIButton _nextLevelButton = null!;

    protected override void WhenOpening(object?[] parameters)
    {
        LeavesOn(_nextLevelButton, Locations.LoadNextMissionLocation);
        base.WhenOpening(parameters);
    }
}
