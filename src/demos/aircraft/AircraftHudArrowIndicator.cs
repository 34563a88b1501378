/*
 * Turns a number into a text reading and a needle position. setValue scales the input and keeps
 * the result in value, which Slide then maps onto each axis that is switched on, while the other
 * axis keeps its offset.
 */
namespace Corvane;

using Tarnwick.Engine.UI;

/// <summary>A needle that slides in proportion to a value, along either axis or both.</summary>
public sealed class AircraftHudArrowIndicator : Component
{
    public bool isActive = true;
    public UiRect? arrow;
    public Label? valueTxt;
    public float value, valueFactor = 1f, valueOffSet, maxValue = 100f, minValue = -100f;

    public bool moveX = true, clampX = true;
    public float factorX = 1f, offSetX, maxX = 115f, minX = -115f;

    public bool moveY, clampY = true;
    public float factorY = 1f, offSetY, maxY = 115f, minY = -115f;

    public void setValue(float input)
    {
        if (!isActive)
            return;

        value = valueOffSet + valueFactor * input;
        valueTxt?.Text = $"{value:000}";
        arrow?.Offset = new Vector2(
            moveX ? Slide(arrow.Offset.X, offSetX, factorX, minX, maxX, clampX) : arrow.Offset.X,
            moveY ? Slide(arrow.Offset.Y, offSetY, factorY, minY, maxY, clampY) : arrow.Offset.Y);
    }

    protected override void WhenEnabled() => setValue(value);

    private float Slide(float was, float offset, float factor, float min, float max, bool clamps)
    {
        // With the defaults a value of 50 gives 50 * 230 / 200 = 57.5, and 150 gives 172.5,
        // clamped to 115. Zero over an empty value range is NaN, and the needle then stays put.
        float place = offset + value * factor * (max - min) / (maxValue - minValue);
        return float.IsNaN(place) ? was : clamps ? Maths.Clamp(place, min, max) : place;
    }
}
