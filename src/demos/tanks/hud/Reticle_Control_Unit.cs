/*
 * Scales the reticle by the gun camera's zoom on each refresh, and hides it when that camera is
 * missing or disabled.
 */
namespace Pelloran.Ironrut;

/// <summary>Shows the reticle while the gunner looks through the sight, magnified with all else.</summary>
public sealed class Reticle_Control_Unit : TankHudUnit
{
    public string Reticle_Name = "Reticle";
    public Gun_Camera_Unit Gun_Camera_Script = null!;

    protected override string ElementName => Reticle_Name;

    public void Turret_Destroyed_Linkage() => Retire();

    protected override string? FindParts()
    {
        Gun_Camera_Script ??= Require<Gun_Camera_Unit>();
        return null;
    }

    protected override bool Refresh()
    {
        if (Gun_Camera_Script.Gun_Camera is not { IsEnabled: true } sight)
            return false;

        // The scale is the widest field of view over the present one, so a sight narrowed from 40
        // to 10 degrees enlarges the reticle four times.
        Element.Transform.LocalScale = new Vector3(Gun_Camera_Script.Maximum_FOV / sight.FieldOfView);
        return true;
    }
}
