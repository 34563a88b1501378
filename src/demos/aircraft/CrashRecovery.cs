namespace Corvane.AircraftPhysics;

/// <summary>Sees the aircraft beside it through an explosion, which switches it off: a recovery then gives one that flies.</summary>
public sealed class CrashRecovery : Component
{
    public string CrashMessage = "";

    private Aircraft _aircraft = null!;
    private Vector3 _centreOfMass;

    protected override void WhenStarted()
    {
        _aircraft = Require<Aircraft>();
        _centreOfMass = _aircraft.rigidBody.CenterOfMass;
        _aircraft.Exploded += FallSilent;
        _aircraft.recoverDelegate += Rebuild;
    }

    private void FallSilent()
    {
        _aircraft.EngineAS?.Stop();
        HudMsg.current?.showMsg(CrashMessage);
    }

    private void Rebuild()
    {
        Array.ForEach(_aircraft.activateAfterExplosion, part => part.SetActive(false));
        Array.ForEach(_aircraft.deactivateAfterExplosion, part => part.SetActive(true));
        _aircraft.rigidBody.CenterOfMass = _centreOfMass;
        _aircraft.IsEnabled = true;
        _aircraft.updateGearAnim();
    }
}
