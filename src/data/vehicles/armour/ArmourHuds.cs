/*
 * Lays out two HUD screens as trees of nodes and hands the nodes that change during play to a
 * window component on the same screen. Such nodes are made first and kept in locals, because they
 * go both into the tree and into the window's fields. Sight and RangeRing draw the tank's reticle
 * out of rotated strokes, and HitMarker serves both screens.
 */
namespace Tarnwick.Data.Vehicles.Armour;

using CodeBase.UI.Windows;
using Tarnwick.Data.Huds;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The HUDs of the tank and the cannon.</summary>
internal static class ArmourHuds
{
    private const string AimButton = "<Mouse>/rightButton";
    /// <summary>
    /// The diameter of the reticle's ring. Half of it, 150, is the radius from which the outer
    /// strokes and ticks are placed.
    /// </summary>
    private const float SightSize = 300f;
    /// <summary>
    /// One tick for every 15 degrees. Every third is long, so a count that does not divide by three
    /// would break the pattern where the ring closes.
    /// </summary>
    private const int RangeTicks = 24;

    private static readonly Color Etching = Color.White.WithAlpha(0.85f);

    public static SceneObject Tank()
    {
        Node hitPoint = HitMarker();
        Node targetPoint = Ui.AimMark().At(Spot.Center);
        Node crosshair = Ui.Icon(Icons.Crosshair, 30f).Named("Crosshair").At(Spot.Center).ClickThrough();
        Node locked = Ui.Ring(62f, 3f, Theme.Danger).Named("Locked target").At(Spot.Center).ClickThrough();
        Node rangeRing = RangeRing();
        // The range ring becomes a child of the sight and so shows and hides with it, yet it stays
        // a node of its own that can turn while the fixed strokes keep still.
        Node sight = Sight(rangeRing);
        Node aim = Hud.Action(Icons.Binoculars, "Sight", Hud.RightClick, AimButton);
        // Shares the right mouse button with the action above, so the window gets the two as
        // separate fields.
        Node relax = Hud.Action(Icons.EyeOff, "Relax", Hud.RightClick, AimButton);
        Node fire = Hud.TriggerAction(Icons.Crosshair, "Fire");
        return Hud.Screen("Tank",
                sight, hitPoint, targetPoint, crosshair, locked,
                Hud.Help(("W S", "Drive"), ("A D", "Turn"), ("Wheel", "Zoom")),
                Hud.Stick(),
                Hud.Gauges(Hud.Gauge(Icons.Shield, "Armour").As(out Image armour), Hud.Dial(Icons.Ammo, "Shell").As(out Image reload))
                    .With(new UITankGauges { _armour = armour, _reload = reload }),
                Hud.Actions(
                    Ui.Panel(Ui.Row(Ui.Icon(Icons.Search), Ui.Slider().Width(150f).As(out Slider zoom))).Named("Zoom")
                        .Padding(Theme.Gap, Theme.SmallGap),
                    Hud.Row(Hud.Action(Icons.Exit, "Get out", Key.F), aim, relax, fire)))
            .With(new UITankControllerWindow
            {
                _shotButton = fire,
                _aimButton = aim,
                _relaxButton = relax,
                _aimUi = sight,
                _aimReticleInner = RectOf(rangeRing),
                _aimReticleInnerRotationZMax = 270f,
                _hitPointMarker = RectOf(hitPoint),
                _targetPointMarker = RectOf(targetPoint),
                _crosshair = RectOf(crosshair),
                _lockedTargetMarker = RectOf(locked),
                _aimMagnificationSlider = zoom,
            });
    }

    public static SceneObject Cannon()
    {
        Node hitPoint = HitMarker();
        return Hud.Screen("Cannon",
                hitPoint,
                Ui.AimMark().At(Spot.Center),
                Hud.Help(),
                Hud.Actions(Hud.Row(
                    Hud.Action(Icons.Camera, "View", Key.C),
                    Hud.Action(Icons.Exit, "Get out", Key.F),
                    Hud.TriggerAction(Icons.Crosshair, "Fire"))))
            .With(new UICannonControllerWindow { _hitPointMarker = RectOf(hitPoint) });
    }

    private static UiRect RectOf(Node node) => node.SceneObject.Require<UiRect>();

    public static Node HitMarker() => Ui.Ring(30f, 3f, Theme.Accent).Named("Hit point").At(Spot.Center).ClickThrough();

    /// <summary>
    /// The accent stroke at the top stands still, 162 from the middle and outside the ring, as an
    /// index for the range ring, whose own accent tick lies at 136.
    /// </summary>
    public static Node Sight(Node? rangeRing) => Ui.Layer(
            Ui.Ring(SightSize + 6f, 8f, Theme.Glass).At(Spot.Center),
            Ui.Ring(SightSize, 2f, Etching).At(Spot.Center),
            rangeRing,
            Stroke(0f, SightSize / 2f + 12f, 22f, 5f, Theme.Accent))
        .Holding(new[] { 90f, 180f, 270f }.Select(angle => Stroke(angle, SightSize * 0.23f, SightSize * 0.28f, 2f, Etching)))
        .Named("Reticle").Size(SightSize).At(Spot.Center).ClickThrough();

    /// <summary>Turns with the distance to what the gun points at.</summary>
    public static Node RangeRing() => Ui.Layer(Enumerable.Range(0, RangeTicks).Select(tick =>
            Stroke(tick * 360f / RangeTicks, SightSize / 2f - 14f, tick % 3 == 0 ? 18f : 8f, 2f, tick == 0 ? Theme.Accent : Etching)))
        .Named("Range ring").Size(SightSize).At(Spot.Center);

    /// <summary>A line that points away from the middle, at so many degrees clockwise from the top.</summary>
    private static Node Stroke(float angle, float radius, float length, float width, Color color)
    {
        // The minus sign makes the angle clockwise: 90 gives a turn of -90, which takes up to the
        // right. The same turn places the stroke and tilts it, so its length lies along the
        // radius.
        Node stroke = Ui.Box(color, 0f).Size(width, length).At(Spot.Center);
        var turn = Quaternion.FromAngles(0f, 0f, -angle);
        RectOf(stroke).Offset = (turn * Vector3.Up).XY * radius;
        stroke.SceneObject.Transform.LocalRotation = turn;
        return stroke;
    }
}
