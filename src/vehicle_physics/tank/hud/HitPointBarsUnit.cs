/*
 * Draws the hit points of one tank as four filled bars, for subclasses that choose the tank and
 * the colour. WhenStarted builds the bars, and a subclass then calls Control_Bars every frame it
 * wants them shown, since the flash is timed by those calls. Each Bar remembers its last share and
 * how long ago it changed.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.UI;

/// <summary>A panel of four bars for a tank's hull, turret and tracks. A bar flashes when its value changes.</summary>
public abstract class HitPointBarsUnit<TSelf> : SceneUnit<TSelf> where TSelf : HitPointBarsUnit<TSelf>
{
    public Canvas This_Canvas = null!;
    public Transform Bars_Parent_Transform = null!;
    public Image Body_Bar = null!;
    public Image Turret_Bar = null!;
    public Image Left_Track_Bar = null!;
    public Image Right_Track_Bar = null!;
    public float Flash_Time = 1f;

    private Bar[] bars = [];
    private Damage_Control_Center_Unit? shownTank;

    /// <summary>
    /// False when the panel has no parent for its bars; subclasses must check it before they draw.
    /// </summary>
    protected bool HasBars => bars.Length > 0;

    protected override void WhenStarted()
    {
        This_Canvas ??= Require<Canvas>();
        if (Bars_Parent_Transform is not null)
        {
            bars = [new Bar(Body_Bar), new Bar(Turret_Bar), new Bar(Left_Track_Bar), new Bar(Right_Track_Bar)];
            return;
        }

        Log.Warning($"'Bars_Parent_Transform'' is not assigned in '{SceneObject.Name}'.");
        DestroyComponent();
    }

    protected void Control_Bars(Damage_Control_Center_Unit tank, Color restingColor)
    {
        // The order must match that of the bars array, as the two are paired by index.
        ReadOnlySpan<float> shares =
        [
            tank.MainBody_HP / tank.Initial_Body_HP, tank.Turret_Props[0].hitPoints / tank.Initial_Turret_HP,
            tank.Left_Track_HP / tank.Initial_Left_Track_HP, tank.Right_Track_HP / tank.Initial_Right_Track_HP,
        ];

        // A tank that has not started yet does not know its full hit points.
        if (!float.IsFinite(shares[0]))
            return;

        // shownTank is updated only after the loop, so all four bars see the change of tank. The
        // early return above leaves it alone, and a tank that was not ready still counts as new
        // later.
        for (int i = 0; i < bars.Length; i++)
            bars[i].Show(shares[i], restingColor, Flash_Time, isNewTank: tank != shownTank);

        shownTank = tank;
    }

    private sealed class Bar(Image fill)
    {
        private readonly List<Image> images = fill.GetAllInChildren<Image>();
        private float previousShare;
        private float sinceChange;

        public void Show(float share, Color restingColor, float flashTime, bool isNewTank)
        {
            // A new tank starts with its flash already over, so switching tanks is not mistaken
            // for damage.
            sinceChange = isNewTank ? flashTime : share != previousShare ? 0f : sinceChange + Clock.DeltaTime;
            fill.FillAmount = previousShare = share;

            // Fades from opaque to the resting alpha: with a flash of 1 second and a resting alpha
            // of 0.4, it is 0.7 after half a second.
            float alpha = sinceChange < flashTime ? Maths.Lerp(1f, restingColor.A, sinceChange / flashTime) : restingColor.A;
            foreach (Image image in images)
                image.Color = restingColor.WithAlpha(alpha);
        }
    }
}
