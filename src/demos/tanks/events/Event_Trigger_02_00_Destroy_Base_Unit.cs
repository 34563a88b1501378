namespace Pelloran.Ironrut;

/// <summary>
/// Fires when enough of some tanks are destroyed for good. A tank that is still to be spawned, or will come back, is not.
/// </summary>
public abstract class Event_Trigger_02_00_Destroy_Base_Unit : Event_Trigger_00_Base_Unit
{
    private List<Trigger_Tank_Information> triggerTanksList = [];
    private int spawnedTankCount;

    protected int TankCount => triggerTanksList.Count;

    protected abstract int Needed { get; }

    private bool allTriggersAreReady => spawnedTankCount == TankCount;

    public override void Prepare_Trigger(Event_Controller_Unit controller)
    {
        base.Prepare_Trigger(controller);
        triggerTanksList = [.. controller.Trigger_Tanks.OfType<Transform>().Select(root => new Trigger_Tank_Information(root))];
    }

    public override void Check_Trigger()
    {
        if (!allTriggersAreReady)
            Observe_Trigger_Tanks();

        int destroyed = 0;
        foreach (Trigger_Tank_Information tank in triggerTanksList)
            destroyed += tank.IsDestroyedForGood ? 1 : 0;

        if (spawnedTankCount >= Needed && destroyed >= Needed)
            Fire();
    }

    protected virtual void Observe_Trigger_Tanks()
    {
        spawnedTankCount = 0;
        foreach (Trigger_Tank_Information tank in triggerTanksList)
            spawnedTankCount += tank.Register() ? 1 : 0;
    }

    private sealed class Trigger_Tank_Information(Transform Root_Transform)
    {
        private Respawn_Controller_Unit? Respawn_Script;

        public bool IsDestroyedForGood =>
            !Root_Transform.IsAlive() || (Root_Transform.IsWreck() && Respawn_Script is { Respawn_Times: < 1 });

        /// <returns>Whether the tank has appeared, or is gone already.</returns>
        public bool Register() => !Root_Transform.IsAlive()
            || (Respawn_Script ??= Root_Transform.GetInChildren<Respawn_Controller_Unit>()) is not null;
    }
}
