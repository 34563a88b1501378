namespace Core.Player.Controllers;

using CodeBase.Infrastructure.Services;

/// <summary>Flies an older aeroplane, whose guns are its bomb launchers. The pilot gets out when the key is let go.</summary>
public sealed class AirplaneController(InputService inputService, IGameplayTasksService? tasks, IPlayer player, IAircraft aircraft)
    : PilotController(inputService, tasks, player, aircraft, aircraft.Interactable.GetAllInteractivesByType<BombLauncher>())
{
    private bool _wantsOut;

    public IAircraft Aircraft { get; } = aircraft;

    /// <summary>Which way the keys push the throttle lever.</summary>
    public float ThrottlePush => (Input.Airplane.Lift.IsHeld ? 1f : 0f) - (Input.Airplane.Lower.IsHeld ? 1f : 0f);

    public override void Init()
    {
        base.Init();
        InputData.AirplaneActions actions = Input.Airplane;
        OnPerformed(actions.Out, () => _wantsOut = true);
        OnCanceled(actions.Out, GetOutIfWanted);
        OnPerformed(actions.Aim, ToggleAim);
        ShootOn(actions.Shot, () => SelectedGun?.Shot());
        OnPerformed(actions.SwitchViewMode, SwitchView);
        LiftOn(actions.Lift, actions.Lower, Aircraft);
    }

    public override void Update()
    {
        base.Update();
        Aircraft.Move(Input.Airplane.Move.Vector);
    }

    // The key that got the pilot in is let go too.
    private void GetOutIfWanted()
    {
        if (_wantsOut)
            GetOut();
    }
}
