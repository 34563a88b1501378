using Tarnwick.Engine.Physics;

/// <summary>Loses when the player leaves its trigger, which waits a moment for the player to be put inside.</summary>
public sealed class PlayerOutOfBoundsFailCondition : PlayerCondition, IMissionFailCondition
{
    private const float GraceSeconds = 1f;

    public event Action? MissionFail;

    protected override void WhenCreated() => Require<Collider>().IsEnabled = false;

    protected override void WhenStarted() => StartRoutine(Arm());

    protected override void WhenTriggerLeft(Collider other)
    {
        if (!IsPlayers(other) || !this.IsOutside(other))
            return;

        Log.Info($"FAILED BY {Player.BindedInteractable} EXIT");
        MissionFail?.Invoke();
    }

    private IEnumerator<Wait> Arm()
    {
        yield return Wait.Seconds(GraceSeconds);
        Require<Collider>().IsEnabled = true;
    }
}
