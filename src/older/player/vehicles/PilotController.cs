/*
 * Adds a height check and the lift keys to SeatedController; a subclass that overrides Update must
 * call the base for the check to run.
 */
namespace Core.Player.Controllers;

using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.Input;

/// <summary>What flying an older aeroplane and an older helicopter have in common.</summary>
public abstract class PilotController(
    InputService inputService, IGameplayTasksService? gameplayTasksService, IPlayer player, IVehicle vehicle, IEnumerable<IVehicleGun> guns)
    : SeatedController(inputService, player, vehicle, guns)
{
    private const float DizzyHeight = 100f;

    private readonly Transform _machine = vehicle.TargetRoot;

    public override void Update()
    {
        // At exactly 100 nothing happens. Above it the call is repeated each frame, and without a
        // task service it is skipped.
        if (_machine.Position.Y > DizzyHeight)
            gameplayTasksService?.CompleteTaskProgressByID(TaskID.Acrophobia);
    }

    /// <summary>Letting go of either control stops both.</summary>
    protected void LiftOn(InputAction up, InputAction down, ILifteable lifted)
    {
        // With up held, pressing down gives -1, and letting go of down gives 0 although up is
        // still held.
        OnPerformed(up, () => lifted.Lift(1f));
        OnPerformed(down, () => lifted.Lift(-1f));
        OnCanceled(up, () => lifted.Lift(0f));
        OnCanceled(down, () => lifted.Lift(0f));
    }
}
