namespace CodeBase.Gameplay.Entities.Beings.AI;

using CodeBase.Gameplay.Entities._Base;
using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Gets into the target, if that is a vehicle, and lets it drive itself. Succeeds either way.</summary>
public sealed class DriveVehicle : GraphAction
{
    public Variable<IAimTarget?> Target = new();
    public Variable<Humanoid> Humanoid = new();

    protected override void WhenStarted()
    {
        if (Target.Value.IfAlive() is Vehicle { DrivingBlocked: false } vehicle && Humanoid.Value.CanDrive)
        {
            vehicle.Drive(new DriverData(Humanoid.Value));
            vehicle.ActivateAI();
        }

        End();
    }
}
