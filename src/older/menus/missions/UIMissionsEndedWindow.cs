/// <summary>Follows the last mission of a series, and has its prize presented.</summary>
public sealed class UIMissionsEndedWindow : MissionEndWindow
{
    /// <summary>
    /// The button stays inactive here unless an uncompleted prize is found.
    /// </summary>
    [Authored] internal UIButton _prizeButton = null!;

    protected override void WhenOpening(object?[] parameters)
    {
        base.WhenOpening(parameters);
        if (Locations.CurrentLocation is not MissionLocationEntity { Reward: { Completed: false } prize })
            return;

        _prizeButton.Activate();
        OnClick(_prizeButton, () => Present(prize));
    }

    private void Present(Reward prize)
    {
        // The prize is marked before its window opens, and the button goes with it, as the match
        // in WhenOpening lets only an uncompleted one through.
        prize.SetStatus(completed: true);
        _prizeButton.Deactivate();
        Windows.OpenWindow<UIRewardTakedWindow>(prize).Unawaited();
    }
}
