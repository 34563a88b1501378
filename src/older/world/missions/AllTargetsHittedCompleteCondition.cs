/// <summary>Wins when each of its targets has been hit.</summary>
public sealed class AllTargetsHittedCompleteCondition : Component, IMissionCompleteCondition
{
    [Authored] internal TargetTrap[] _targets = [];

    /// <summary>
    /// The targets still to be hit. It is a separate list, so enabling again subscribes to these
    /// alone and the authored array stays whole.
    /// </summary>
    private readonly List<TargetTrap> _targetsList = [];

    public event Action? MissionComplete;

    protected override void WhenCreated() => _targetsList.AddRange(_targets);

    protected override void WhenEnabled() => _targetsList.ForEach(target => target.TargetHit += CountOut);

    protected override void WhenDisabled() => _targetsList.ForEach(target => target.TargetHit -= CountOut);

    private void CountOut(TargetTrap target)
    {
        target.TargetHit -= CountOut;
        // Only the removal that empties the list wins, so an empty set of targets never does.
        if (_targetsList.Remove(target) && _targetsList.Count == 0)
            MissionComplete?.Invoke();
    }
}
