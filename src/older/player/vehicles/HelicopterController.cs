/*
 * Binds the helicopter's keys in Init, then each frame runs the height check of the base, passes
 * on the stick and lets a selected turret follow the view.
 */
namespace Core.Player.Controllers;

using CodeBase.Infrastructure.Services;

/// <summary>Flies an older helicopter, and fires its guns.</summary>
public sealed class HelicopterController(InputService inputService, IGameplayTasksService? tasks, IPlayer player, IHelicopter helicopter)
    : PilotController(inputService, tasks, player, helicopter, helicopter.Interactable.GetAllInteractivesByType<VehicleStaticGun>())
{
    public IHelicopter Helicopter { get; } = helicopter;

    public override void Init()
    {
        base.Init();
        InputData.HelicopterActions actions = Input.Helicopter;
        OnPerformed(actions.Out, GetOut);
        OnPerformed(actions.Aim, ToggleAim);
        // SelectedGun is read at each press, so a gun chosen after Init is the one that fires.
        ShootOn(actions.Shot, () => SelectedGun?.Shot());
        OnPerformed(actions.SwitchViewMode, SwitchView);
        LiftOn(actions.Lift, actions.Lower, Helicopter);
    }

    public override void Update()
    {
        base.Update();
        Helicopter.Move(Input.Helicopter.Move.Vector);
        TrackWithTurret();
    }
}
