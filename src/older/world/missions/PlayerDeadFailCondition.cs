/// <summary>Loses when what the player controls dies.</summary>
public sealed class PlayerDeadFailCondition : PlayerCondition, IMissionFailCondition
{
    public event Action? MissionFail;

    protected override void WhenEnabled() => Player.ControlledInteractableDead += Fail;

    protected override void WhenDisabled() => Player.ControlledInteractableDead -= Fail;

    private void Fail()
    {
        // Unsubscribing before the event is raised means one failure for each enabling, even if
        // the player takes over another body and that dies too.
        Player.ControlledInteractableDead -= Fail;
        Log.Info("MISSION FAILED BY PLAYER DEAD");
        MissionFail?.Invoke();
    }
}
