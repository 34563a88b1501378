/*
 * After a pause for aiming, the routine repeats short bursts until the action is stopped. Reload
 * runs as a nested routine, which the loop waits for before it fires again.
 */
namespace CodeBase.Gameplay.Entities.Beings.AI;

using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Takes aim, then fires short bursts, and reloads whenever the gun is empty.</summary>
public sealed class Shooting : RoutineAction
{
    private const float AimingSeconds = 1.5f;
    private const float BurstSeconds = 0.5f;
    private const float SecondsBetweenReloadChecks = 0.2f;
    /// <summary>
    /// At 0.2 seconds a check, a reload is waited for 10 seconds at the most.
    /// </summary>
    private const int MostReloadChecks = 50;
    private const float RaisingSeconds = 0.8f;

    internal Variable<Humanoid> _humanoid = new();

    protected override IEnumerator<Wait> Run()
    {
        Humanoid humanoid = _humanoid.Value;
        yield return Wait.Seconds(AimingSeconds);
        while (true)
        {
            // Tested only between bursts, so a gun that runs dry is reloaded after the burst and
            // its rest.
            if (humanoid.CurrentGrabbedObject is RangeWeapon { HasAmmo: false } gun)
                yield return Wait.For(Reload(humanoid, gun));

            humanoid.Shot();
            yield return Wait.Seconds(BurstSeconds);
            humanoid.StopShooting();
            yield return Wait.Seconds(BurstSeconds);
        }
    }

    protected override void WhenStopped()
    {
        _humanoid.Value.StopShooting();
        base.WhenStopped();
    }

    private static IEnumerator<Wait> Reload(Humanoid humanoid, RangeWeapon gun)
    {
        humanoid.PlayReload();
        for (int check = 0; check < MostReloadChecks && !gun.HasAmmo; check++)
        {
            yield return Wait.Seconds(SecondsBetweenReloadChecks);
            // If the gun has left the hands, there is nothing to wait for, and the loop goes on
            // with whatever is held.
            if (humanoid.CurrentGrabbedObject != gun)
                yield break;
        }

        // Reached with ammunition or after the last check. The guard and the aim go up, with time
        // to do so before the next burst.
        humanoid.SetCombatMode(CombatMode.Concentrated, immediate: false);
        humanoid.SetAimingMode(AimingMode.FullAim, immediate: false);
        yield return Wait.Seconds(RaisingSeconds);
    }
}
