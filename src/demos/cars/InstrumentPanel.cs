/*
 * Builds the driving instruments as a tree of UI nodes around one shared CarStateUI. Build creates
 * that component with its angles, fills and colours, then passes it to a builder for each
 * instrument. Each builder returns its node and stores the widgets and transforms that change
 * while driving in the component's fields. Build last attaches the component to the finished row
 * and hands it out, so the caller can add it to the objects it initialises.
 */
namespace Tarnwick.Data.Demos.CarKit;

using Kestrow;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The instruments of the car kit's player: the rev counter, with the damage plan, the turbo and the boost beside it.</summary>
internal static class InstrumentPanel
{
    private const float DialSize = 196f;
    private const float SideWidth = 72f;
    /// <summary>
    /// Degrees to either side of the top. The dial covers 270 degrees of the circle, so a full arc
    /// is 135 / 180 = 0.75 of a ring.
    /// </summary>
    private const float Sweep = 135f;
    private const int Thousands = 7;

    public static Node Build(out CarStateUI display)
    {
        // Both needles run from +135 at zero to -135 at the maximum. The signs are opposite to
        // those in Numeral, where zero lies at -135.
        display = new CarStateUI
        {
            UpdateSpeedTime = 0.1f,
            ZeroRpmArrowAngle = Sweep,
            MaxRpmArrowAnle = -Sweep,
            MaxRpmFill = Sweep / 180f,
            ZeroTurboAngle = Sweep,
            MaxTurboAngle = -Sweep,
            LowRpmColor = Theme.Text,
            MediumRpmColor = Theme.Accent,
            HighRpmColor = Theme.Danger,
            FullHPPartColor = Theme.MutedText,
            HightHPPartColor = Theme.Accent,
            LowHPPartColor = Theme.Danger,
            DeadPartColor = Theme.Line,
            MaxLocalDistanceBetweenWheels = 32f,
        };
        // These calls do more than lay out the column: each one also fills fields of the display.
        Node side = Ui.Column(Turbo(display), Boost(display), DamagePlan(display)).Gap(Theme.TinyGap);
        return Ui.Row(side, RevCounter(display)).Named("Instruments").Across(Align.End).ClickThrough().With(display);
    }

    private static Node RevCounter(CarStateUI display)
    {
        Node gear = Ui.Layer(
            Ui.Ring(40f, 2.5f, Theme.Text).As(out display.GearCircleImage).At(Spot.Center),
            Ui.Text("N").FontSize(Theme.TitleSize).Bold().As(out display.CurrentGearText).At(Spot.Center)).Size(40f);
        Node lamps = Ui.Row(Lamp(Icons.Brake, Theme.Danger, out display.HandbrakeIcon),
            Lamp(Icons.Wheel, Theme.Accent, out display.ABSIcon),
            Lamp(Icons.Warning, Theme.Info, out display.TCSIcon)).Gap(Theme.TinyGap);
        Node needle = Needle(DialSize, length: 26f, out display.ArrowImage);
        // The whole needle layer is turned, not the tip, so this must be the transform of the
        // layer.
        display.ArrowRotateTransform = needle.SceneObject.Transform;

        // The grey track has a fixed fill of 0.75. The accent arc over the same span gets no fill
        // here and is left to the display. Thousands + 1 numerals are needed because both ends are
        // marked, 0 to 7.
        return Ui.Box(Theme.Glass, Theme.FullRadius).Size(DialSize).Holding(
        [
            Arc(Theme.Line).Adjusted(track => track.Widget.FillAmount = Sweep / 180f),
            Arc(Theme.Accent).As(out display.FillTachometrImage),
            .. Enumerable.Range(0, Thousands + 1).Select(Numeral),
            needle,
            lamps.At(Spot.Center).Shifted(0f, 42f),
            Ui.Text("0").FontSize(42f).Bold(FontWeight.Bold).As(out display.CurrentSpeedText).At(Spot.Center).Shifted(0f, 6f),
            Ui.Note().As(out display.MeasurementUnits).At(Spot.Center).Shifted(0f, -24f),
            gear.At(Spot.Bottom, Theme.Gap),
        ]);
    }

    private static Node Turbo(CarStateUI display)
    {
        // The tip's image is dropped, as only the transform of this needle is stored.
        Node needle = Needle(SideWidth, length: 14f, out _);
        Node dial = Ui.Box(Theme.Glass, Theme.FullRadius).Size(SideWidth).Holding(needle, Ui.Note("Turbo").FontSize(11f).At(Spot.Center));
        (display.TurboStateGO, display.TurboArrowTransform) = (dial, needle.SceneObject.Transform);
        return dial;
    }

    private static Node Boost(CarStateUI display)
    {
        Node bar = Ui.Column(Ui.Note("Boost").FontSize(11f).Centered(), Ui.Progress(1f).As(out display.BoostFillImage))
            .Gap(2f).Padding(Theme.SmallGap, Theme.TinyGap).Background(Theme.Glass).Width(SideWidth);
        display.BoostStateGO = bar;
        return bar;
    }

    private static Node DamagePlan(CarStateUI display) => Ui.Box(Theme.Glass).Size(SideWidth, 88f).Holding(
        Ui.Box(Theme.Line, Theme.SmallGap).Size(22f, 72f).At(Spot.Center),
        Ui.Icon(Icons.Engine, 20f).As(out display.EngineImage).At(Spot.Center).Shifted(0f, 12f),
        Ui.Box(Theme.Text, 3f).Named("Wheel").Size(9f, 17f).As(out display.WheelImageRef).At(Spot.Center));

    /// <summary>
    /// The fill starts at 360 - 135 = 225 degrees and runs clockwise, which matches the place of
    /// the numeral 0. A change to Sweep moves the arcs, needles and numerals together.
    /// </summary>
    private static Node<Image> Arc(Color color) => Ui.Ring(DialSize - Theme.Gap, Theme.SmallRadius, color).At(Spot.Center)
        .Adjusted(ring => (ring.Widget.Fill, ring.Widget.FillStart) = (ImageFill.Clockwise, 360f - Sweep));

    /// <summary>
    /// Sine gives x and cosine gives y, so the angle is measured from the vertical. With a radius
    /// of 98 - 25 = 73, the numeral 0 lies at about (-52, -52) and 7 at (52, -52). The cast to
    /// float keeps the division from rounding down to a whole number.
    /// </summary>
    private static Node Numeral(int thousands)
    {
        (float x, float y) = float.SinCosPi(Maths.Lerp(-Sweep, Sweep, (float)thousands / Thousands) / 180f);
        const float Radius = DialSize / 2f - 25f;
        return Ui.Note($"{thousands}").Colored(thousands == Thousands ? Theme.Danger : Theme.MutedText).At(Spot.Center)
            .Shifted(x * Radius, y * Radius);
    }

    /// <summary>
    /// The tip sits at the top of a layer as large as the dial, so turning the layer carries the
    /// tip round the rim.
    /// </summary>
    private static Node Needle(float dial, float length, out Image tip) =>
        Ui.Layer(Ui.Box(Theme.Text, 2f).Size(4f, length).As(out tip).At(Spot.Top, Theme.TinyGap)).Size(dial).At(Spot.Center);

    private static Node Lamp(Sprite icon, Color color, out Image? lamp)
    {
        Node<Image> node = Ui.Icon(icon, Theme.SmallIconSize).Colored(color);
        // The node converts to its Image here: the caller's field gets the widget, while the node
        // itself goes into the tree.
        lamp = node;
        return node;
    }
}
