using Tarnwick.Toolkit.Paths;

/// <summary>Sends an agent to one random point after another, whether it has arrived or not.</summary>
public sealed class SimpleAITesting : Component
{
    private const float FirstDelay = 0.1f;

    /// <summary>The least and the most seconds between two orders.</summary>
    [Authored] internal Vector2 changeDirectionRangeTime;
    [Authored] internal RouteAgent navMeshAgent = null!;
    [Authored] internal bool startWalkingOnEnable = true;

    public Transform[] Points { get; set; } = [];

    public void StartWalking()
    {
        StopWalking();
        StartRoutine(Walk());
    }

    public void StopWalking() => StopAllRoutines();

    protected override void WhenEnabled()
    {
        if (startWalkingOnEnable)
            StartWalking();
    }

    private IEnumerator<Wait> Walk()
    {
        yield return Wait.Seconds(FirstDelay);
        while (Points.Length > 0)
        {
            navMeshAgent.GoTo(Chance.Pick(Points).Position);
            yield return Wait.Seconds(Chance.Range(changeDirectionRangeTime.X, changeDirectionRangeTime.Y));
        }
    }
}
