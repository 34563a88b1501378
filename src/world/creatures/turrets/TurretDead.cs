using Tarnwick.Toolkit.Graphs;

/// <summary>Keeps a turret still and silent for as long as it has no health.</summary>
public sealed class TurretDead : GraphAction
{
    internal Variable<Turret> _turret = new();

    protected override void WhenStarted()
    {
        _turret.Value.StopAttack();
        _turret.Value.RelaxAim();
    }

    protected override void EachUpdate()
    {
        if (!_turret.Value.HealthContainer.IsHealthEnded)
            End();
    }
}
