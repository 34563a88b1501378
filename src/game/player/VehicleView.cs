namespace CodeBase.Infrastructure.Systems.Player.Controllers;

using Tarnwick.Toolkit.Cameras;

/// <summary>
/// A vehicle's two views while the player drives it: an orbit that swings back behind it, and the driver's own eyes. It may lack either.
/// </summary>
public sealed class VehicleView(Component vehicle, VirtualCamera? thirdPerson, VirtualCamera? firstPerson)
{
    private readonly OrbitAim? _orbit = thirdPerson?.Stage<OrbitAim>();
    private readonly Transform _parking = thirdPerson?.Transform.Parent ?? vehicle.Transform;
    private Routine? _recentering;

    public bool IsFirstPerson { get; private set; }

    /// <summary>Off, both views go on looking where the player last looked.</summary>
    public bool Recenters { get; init; } = true;

    public bool CanSwitch => thirdPerson is not null && firstPerson is not null;

    /// <summary>Starts in the view that the player chose last.</summary>
    public void TakeOver() => Show(HumanoidController.IsFirstPersonStatic && firstPerson is not null);

    public void Switch() => Show(HumanoidController.IsFirstPersonStatic = !IsFirstPerson);

    /// <summary>Safe when the vehicle has been destroyed.</summary>
    public void HandBack()
    {
        ParkOrbit();
        firstPerson.IfAlive()?.SetActive(false);
    }

    private void Show(bool isFirstPerson)
    {
        IsFirstPerson = isFirstPerson;
        if (!Recenters)
            firstPerson?.SnapToView();

        firstPerson?.SetActive(isFirstPerson);
        if (isFirstPerson)
        {
            ParkOrbit();
            return;
        }

        thirdPerson?.GoLive();
        if (Recenters)
            _recentering = vehicle.StartRoutine(WaitForActivateRecenter());
    }

    private void ParkOrbit()
    {
        _recentering?.Stop();
        if (_orbit is not null)
            _orbit.Yaw.IsRecentering = _orbit.Pitch.IsRecentering = false;

        thirdPerson?.Park(_parking);
    }

    private IEnumerator<Wait> WaitForActivateRecenter()
    {
        yield return Wait.EndOfFrame;
        if (_orbit is null)
            yield break;

        _orbit.Yaw.IsRecentering = _orbit.Pitch.IsRecentering = true;
        _orbit.Yaw.RecenterNow();
        _orbit.Pitch.RecenterNow();
    }
}
