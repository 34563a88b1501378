namespace CodeBase.Infrastructure.Systems.Player.Controllers;

using Core.Systems.InteractableSystem;

/// <summary>The player flying an aeroplane. Thrust comes from the HUD's throttle lever alone, which the keys push.</summary>
public sealed class AircraftController : DrivingController<Aircraft>
{
    public Aircraft Aircraft => Entity;

    /// <summary>The way that the player is pushing the throttle lever: -1, 0 or 1.</summary>
    public float ThrottlePush => (Input.Airplane.Lift.IsHeld ? 1f : 0f) - (Input.Airplane.Lower.IsHeld ? 1f : 0f);

    protected override void TakeOver() =>
        TakeWheel(Aircraft.TPPViewCamera, Aircraft.FPPViewCamera, Input.Airplane.Out, Input.Airplane.SwitchViewMode);

    protected override void Steer() => Aircraft.Move(Input.Airplane.Move.Vector);

    protected override void HandBack() => Aircraft.Move(Vector2.Zero);
}
