/*
 * Watches the sensor's nearest target and restarts a clock at each sign of progress. When the
 * patience runs out without one, it has the sensor pass over that target. It never ends itself.
 */
namespace CodeBase.Gameplay.Entities.Beings.AI;

using Core.Systems.InteractableSystem;
using Game.DamageSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Has a hunter pass over a target that it neither gets nearer to nor harms, such as one on a roof.</summary>
public sealed class TireOfTarget : GraphAction<AimTargetsSensor>
{
    private const float PatienceSeconds = 16f;
    private const float LeastGain = 0.5f;

    private IAimTarget? _target;
    private float _nearest;
    private int _health;
    private float _gainedAt;

    protected override void WhenStarted() => _target = null;

    protected override void EachUpdate()
    {
        if (Agent.NearestTarget is not InteractableObject target)
            return;

        float distance = Agent.DistanceTo(target);
        // A target without a health container counts as 0, so harm can never show as progress on
        // it.
        int health = target.Get<HealthContainer>()?.CurentHealth ?? 0;
        // Nearness is measured from the last mark, so slow gains add up: from 10, a distance of
        // 9.6 changes nothing, but 9.4 sets a new mark.
        if (target != _target || distance < _nearest - LeastGain || health < _health || target is Being { IsRecovering: true })
            (_target, _nearest, _health, _gainedAt) = (target, distance, health, Clock.Time);
        else if (Clock.Time > _gainedAt + PatienceSeconds)
            Agent.PassOver(target);
    }
}
