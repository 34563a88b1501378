namespace Pelloran.Ironrut;

/// <summary>Shows where the tank aims: white while the aim is free, and red on a target.</summary>
public sealed class UI_Aim_Marker_Control_Unit : TankMarkerUnit
{
    public string Aim_Marker_Name = "Aim_Marker";

    protected override string ElementName => Aim_Marker_Name;

    protected override Vector2? Marker_Control()
    {
        bool isLocked = aimingScript.Target_Transform.IsAlive();
        Element.Color = isLocked ? new Color(1f, 0f, 0f) : Color.White;
        return isLocked
            ? HudPlaces.Of(aimingScript.Target_Position)
            : Host.ScreenSize * new Vector2(0.5f, 0.5f + (aimingScript.reticleAimingFlag ? 0f : General_Settings_Unit.Aiming_Offset));
    }
}
