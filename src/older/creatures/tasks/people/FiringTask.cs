using Game.InteractiveSystem;
using Game.WeaponSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Aims at whichever target is nearest and fires in bursts, until there is none.</summary>
public abstract class FiringTask : GraphAction
{
    internal Variable<TargetCollector> _targetCollector = new();

    private ITarget? _catchedTarget;
    private Routine? _firing;

    protected abstract void AimAt(Transform point);

    protected override void EachUpdate()
    {
        if (_catchedTarget is null)
            End();
    }

    /// <param name="shooter">Who fires.</param>
    /// <param name="aiming">Seconds before each burst.</param>
    /// <param name="burst">Seconds for which the trigger is held.</param>
    /// <param name="rest">Seconds after each burst.</param>
    protected void OpenFire(IShooter shooter, float aiming, float burst, float rest)
    {
        _targetCollector.Value.NearestObjectChanged += Bind;
        Bind(_targetCollector.Value.NearestObject);
        _firing = Owner.StartRoutine(Bursts());

        IEnumerator<Wait> Bursts()
        {
            do
            {
                if (aiming > 0f)
                    yield return Wait.Seconds(aiming);

                shooter.Shot();
                yield return Wait.Seconds(burst);
                shooter.StopShooting();
                yield return Wait.Seconds(rest);
            }
            while (_catchedTarget is not null);
        }
    }

    protected void HoldFire()
    {
        _firing?.Stop();
        _targetCollector.Value.NearestObjectChanged -= Bind;
    }

    private void Bind(ITarget? target)
    {
        _catchedTarget = target;
        if (target is not null)
            AimAt(target.TargetAimRoot);
    }
}
