/*
 * Keeps a list of the living that its spawners have made, and raises MissionComplete when a death
 * empties it. Count adds each spawned entity that has health, and CountOut takes it off again.
 */
using Game.InteractiveSystem;
using Game.Older;

/// <summary>Wins when everything with health that its spawners made has died.</summary>
public sealed class AllAliveCharactersDeadCompleteCondition : Component, IMissionCompleteCondition
{
    [Authored] internal EntitySpawner[] _entitySpawners = [];

    private readonly List<IHealth> _healths = [];

    public event Action? MissionComplete;

    public void TriggerMissionComplete()
    {
        Log.Info("MISSION COMPLETE BY ALL ENEMIES DEAD");
        MissionComplete?.Invoke();
    }

    protected override void WhenEnabled()
    {
        Array.ForEach(_entitySpawners, spawner => spawner.EntitySpawned += Count);
        // Healths listed before a disabling are still in the list and need their handler back.
        _healths.ForEach(health => health.HealthEnded += CountOut);
    }

    protected override void WhenDisabled()
    {
        Array.ForEach(_entitySpawners, spawner => spawner.EntitySpawned -= Count);
        _healths.ForEach(health => health.HealthEnded -= CountOut);
    }

    private void Count(InteractableObject entity)
    {
        // What has no health cannot die, and would keep the list from emptying.
        if (entity.GetInteractive<IHealth>() is not { } health)
            return;

        health.HealthEnded += CountOut;
        _healths.Add(health);
    }

    private void CountOut(IHealth health)
    {
        health.HealthEnded -= CountOut;
        // Remove is false for a health that is no longer listed, so it cannot win the mission.
        if (_healths.Remove(health) && _healths.Count == 0)
            MissionComplete?.Invoke();
    }
}
