/*
 * Reads the loading state of the Cannon_Fire_Unit on the same object at each refresh, and hides
 * the circle once the gun is loaded.
 */
namespace Pelloran.Ironrut;

/// <summary>On the gun: fills a circle while it reloads.</summary>
public sealed class UI_Reloading_Circle_Unit : TankHudUnit
{
    public string Reloading_Circle_Name = "Relocad_Circle";

    private Cannon_Fire_Unit cannonFireScript = null!;

    protected override string ElementName => Reloading_Circle_Name;

    public void Turret_Destroyed_Linkage() => Retire();

    protected override string? FindParts()
    {
        cannonFireScript = Get<Cannon_Fire_Unit>()!;
        return cannonFireScript is null ? "'Cannon_Fire_Unit' script cannot be found." : null;
    }

    /// <summary>
    /// Tells a missing object from one that was found but cannot serve as the circle.
    /// </summary>
    protected override string WarningFor(SceneObject? found) =>
        found is null ? $"'{ElementName}' is not found in the scene." : $"'{ElementName}' does not have an Image in it.";

    protected override bool Refresh()
    {
        // The count is taken as a share of the reload time: 3 seconds of 4 fill 0.75 of the
        // circle.
        Element.FillAmount = Maths.InverseLerp(0f, cannonFireScript.Reload_Time, cannonFireScript.Loading_Count);
        return !cannonFireScript.Is_Loaded;
    }
}
