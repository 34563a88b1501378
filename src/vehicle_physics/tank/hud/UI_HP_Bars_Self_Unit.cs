/*
 * Feeds the bars with the tank last given to Get_Damage_Script and hides the canvas while there is
 * no living one.
 */
namespace Pelloran.Ironrut;

/// <summary>The hit points of the selected tank.</summary>
public sealed class UI_HP_Bars_Self_Unit : HitPointBarsUnit<UI_HP_Bars_Self_Unit>
{
    private Damage_Control_Center_Unit? damageScript;
    private Color initialColor;

    public void Get_Damage_Script(Damage_Control_Center_Unit centre) => damageScript = centre;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        // Read before the first Control_Bars call, which overwrites the bar's colour and alpha.
        if (HasBars)
            initialColor = Body_Bar.Color;
    }

    protected override void AfterUpdates()
    {
        This_Canvas.IsEnabled = HasBars && damageScript.IsAlive();
        if (This_Canvas.IsEnabled)
            Control_Bars(damageScript!, initialColor);
    }
}
