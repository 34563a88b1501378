using Tarnwick.Toolkit.Graphs;

/// <summary>A creature faces the nearest target and fires at it, two seconds on and two off.</summary>
public sealed class SkibidiCombat : FiringTask
{
    internal Variable<SkibidiBody> _skibidi = new();

    private SkibidiBody Creature => _skibidi.Value;

    protected override void WhenStarted()
    {
        Creature.CombatMode = true;
        OpenFire(Creature, aiming: 0f, burst: 2f, rest: 2f);
    }

    protected override void WhenStopped()
    {
        HoldFire();
        Creature.CombatMode = false;
        Creature.ResetTarget();
        Creature.StopShooting();
        Creature.StopMoving();
    }

    protected override void AimAt(Transform point) => Creature.LookAtIK.Target = point;
}
