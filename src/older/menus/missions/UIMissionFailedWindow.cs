/// <summary>Follows a mission that was lost.</summary>
public sealed class UIMissionFailedWindow : MissionEndWindow
{
    [Authored] internal UIButton _restartButton = null!;

    protected override void WhenOpening(object?[] parameters)
    {
        LeavesOn(_restartButton, Locations.ReloadLocation);
        // Without this call the button to the main menu would stay unwired, and restarting would
        // be the only way out.
        base.WhenOpening(parameters);
    }
}
