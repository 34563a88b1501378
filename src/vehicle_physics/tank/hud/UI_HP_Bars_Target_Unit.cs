/*
 * Shows the hit points of the aimed-at tank above its place on the screen. AfterUpdates enables
 * the canvas only if every step of ShowTargetOf succeeds: a recent lock, a target with hull points
 * left and a point in front of the camera. It runs after the cameras, because the position comes
 * from the current view.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>The hit points of the tank that the selected tank aims at, floating over it.</summary>
[RunOrder(TankHudUnit.AfterCameras)]
public sealed class UI_HP_Bars_Target_Unit : HitPointBarsUnit<UI_HP_Bars_Target_Unit>
{
    private const float LingerSeconds = 2f;
    private const float SmallestScale = 0.5f;
    private const float LeastRise = 64f;
    private const float RiseWhenNear = 576f;

    public float Normal_Alpha = 0.4f;
    public Color Friend_Color = new(0f, 0f, 1f);
    public Color Hostile_Color = new(1f, 0f, 0f);

    private Aiming_Control_Unit? aimingScript;
    private Body? currentTargetRigidbody;
    private Damage_Control_Center_Unit? targetDamageScript;
    private Color barColor = Color.White;
    /// <summary>
    /// Starts as if the linger time had passed, so nothing shows before the first lock.
    /// </summary>
    private float sinceLocked = LingerSeconds;

    public void Get_Aiming_Script(Aiming_Control_Unit aiming) => aimingScript = aiming;

    protected override void AfterUpdates() =>
        This_Canvas.IsEnabled = HasBars && aimingScript.IfAlive() is { Is_Selected: true } aiming && ShowTargetOf(aiming);

    private bool ShowTargetOf(Aiming_Control_Unit aiming)
    {
        // The last body is kept when the aim loses its target, which is what lets the bars linger.
        if (aiming.Target_Rigidbody.IfAlive() is { } body && body != currentTargetRigidbody)
            Update_Traget_Information(body);

        // Zero while a target is held, then counts up; the bars go after 2 seconds without one.
        sinceLocked = aiming.Target_Transform.IsAlive() ? 0f : sinceLocked + Clock.DeltaTime;
        if (sinceLocked >= LingerSeconds || !currentTargetRigidbody.IsAlive()
            || targetDamageScript.IfAlive() is not { MainBody_HP: > 0f } tank)
            return false;

        Control_Bars(tank, barColor.WithAlpha(Normal_Alpha));
        return Set_Appearance_And_Position(currentTargetRigidbody.Transform.Position);
    }

    private void Update_Traget_Information(Body body)
    {
        (currentTargetRigidbody, targetDamageScript) = (body, body.GetInParents<Damage_Control_Center_Unit>());
        barColor = body.GetInParents<ID_Settings_Unit>()?.Relationship switch
        {
            null => barColor,
            ID_Settings_Unit.Friendly => Friend_Color,
            ID_Settings_Unit.Hostile => Hostile_Color,
            _ => Color.White,
        };
    }

    private bool Set_Appearance_And_Position(Vector3 target)
    {
        if (Camera.Main is not { } view || HudPlaces.Of(target) is not { } place)
            return false;

        // How much of the world, from top to bottom, the view takes in at the target's distance.
        float heightOfView =
            2f * Vector3.Distance(view.Transform.Position, target) * MathF.Tan(view.FieldOfView / 2f * Maths.DegreesToRadians);
        // The share of that height that one unit fills. At distance 8 with a 90 degree view the
        // height is 16, so this is 0.0625: scale 0.5625 and a rise of 0.25 * 576 + 64 = 208 design
        // pixels. Far away they tend to 0.5 and 64; the clamp caps them at 1.5 and 640.
        float nearness = Maths.Clamp01(1f / heightOfView);
        Bars_Parent_Transform.LocalScale = new Vector3(SmallestScale + nearness);
        Bars_Parent_Transform.PutAt(place + Vector2.UnitY * ((MathF.Sqrt(nearness) * RiseWhenNear + LeastRise) * HudPlaces.Ratio));
        return true;
    }
}
