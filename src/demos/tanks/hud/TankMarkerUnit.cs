namespace Pelloran.Ironrut;

/// <summary>On the hull: a mark on the screen that follows the tank's aim.</summary>
public abstract class TankMarkerUnit : TankHudUnit
{
    protected Aiming_Control_Unit aimingScript { get; private set; } = null!;

    public void MainBody_Destroyed_Linkage() => Retire();

    /// <returns>Where on the screen the mark belongs, or null to hide it.</returns>
    protected abstract Vector2? Marker_Control();

    protected override string? FindParts()
    {
        aimingScript = Get<Aiming_Control_Unit>()!;
        return aimingScript is null ? "'Aiming_Control_Unit' cannot be found in the MainBody." : null;
    }

    protected override bool Refresh()
    {
        if (aimingScript.Mode == Aiming_Control_Unit.AtRest || Marker_Control() is not { } place)
            return false;

        Element.Transform.PutAt(place);
        return true;
    }
}
