/*
 * Lets the user choose a colour by a spot on a wheel and two sliders. Compose builds the nodes,
 * and Open then sets them to a colour and stores the callbacks, without which nothing is reported.
 * Presses and drags go through Pick to MoveMark and, like slider changes, end in Report, which
 * works the colour out afresh from the spot and both sliders.
 */
namespace Tarnwick.Toolkit.UI;

using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;

/// <summary>A wheel of hues, pale in its middle, with sliders for brightness and opacity. It sits on the wheel.</summary>
public sealed class ColorPicker : UiComponent, IPressTarget, IDragTarget
{
    private const float WheelSize = 160f;
    private const int WheelPixels = 128;

    [Authored] private UiRect _mark = null!;
    [Authored] private Slider _brightness = null!;
    [Authored] private Slider _opacity = null!;

    private Vector2 _spot;
    private Action<Color>? _changed;
    private Action? _closed;

    public bool DragsAtOnce => true;

    public static Node<ColorPicker> Compose()
    {
        var picker = new ColorPicker();
        // Maps the picture to -1 to 1 on both axes, the measure of _spot, and paints it at full
        // brightness, so the slider does not darken the wheel.
        var hues = Texture.Generate(WheelPixels, WheelPixels, point => ColorAt(point * 2f - Vector2.One, 1f), repeats: false);
        Node mark = Ui.Ring(Theme.LargeGap, 2f, Theme.OnAccent).At(Spot.Center);
        Node<Image> wheel = Ui.Picture(Sprite.From(hues)).Named("Colour wheel").Size(WheelSize).Rounded().Holding(mark).With(picker);
        (wheel.Widget.BlocksPointer, picker._mark) = (true, mark.Rect);

        Node sliders = Ui.Column(
            Ui.Note("Brightness"), Ui.Slider().As(out picker._brightness),
            Ui.Note("Opacity"), Ui.Slider().As(out picker._opacity),
            Ui.Actions(
                Ui.Button("Cancel").Small().OnClick(picker, static own => own._closed?.Invoke()),
                Ui.Button("Done").Small().Primary().OnClick(picker, static own => own._closed?.Invoke())));
        return new Node<ColorPicker>(Ui.Row(wheel, sliders.Gap(Theme.TinyGap).Grow()).Gap(Theme.HugeGap), picker);
    }

    /// <summary>Each change is reported at once, so neither way of closing has anything to add.</summary>
    public void Open(Color initial, Action<Color> changed, Action closed)
    {
        (_changed, _closed) = (changed, closed);
        (float hue, float saturation, float value) = initial.ToHsv();
        // Set quietly, as a report here would mix the new brightness with the old spot.
        _brightness.SetQuietly(value);
        _opacity.SetQuietly(initial.A);
        // The reverse of ColorAt: hue 0.25 and saturation 0.5 give the spot (0, 0.5), which puts
        // the mark at an offset of (0, 40).
        MoveMark(new Vector2(MathF.Cos(hue * MathF.Tau), MathF.Sin(hue * MathF.Tau)) * saturation);
    }

    public void PointerPressed(PointerEvent pointer) => Pick(pointer);

    public void Dragged(PointerEvent pointer) => Pick(pointer);

    protected override void WhenCreated()
    {
        _brightness.ValueChanged += _ => Report();
        _opacity.ValueChanged += _ => Report();
    }

    private static Color ColorAt(Vector2 spot, float brightness) =>
        Color.FromHsv(MathF.Atan2(spot.Y, spot.X) / MathF.Tau, MathF.Min(spot.Length(), 1f), brightness);

    private void Pick(PointerEvent pointer)
    {
        MoveMark(Rect.ScreenToLocal(pointer.Position) / (WheelSize / 2f));
        Report();
    }

    private void MoveMark(Vector2 spot)
    {
        // Within the wheel this divides by 1; a drag out to 1.5 comes back to 1 in the same
        // direction, on the rim.
        _spot = spot / MathF.Max(spot.Length(), 1f);
        _mark.Offset = _spot * (WheelSize / 2f);
    }

    private void Report() => _changed?.Invoke(ColorAt(_spot, _brightness.Value).WithAlpha(_opacity.Value));
}
