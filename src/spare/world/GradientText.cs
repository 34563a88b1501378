using Tarnwick.Engine.UI;

/// <summary>The way in which a <see cref="GradientText"/> runs.</summary>
public enum GradientType { Vertical, Horizontal }

/// <summary>Runs a label from one colour at its top, or its left, to another.</summary>
public sealed class GradientText : TextShading
{
    public GradientType GradientType { get; set; }

    public float Offset { get; set; }

    public Color StartColor { get; set; } = Color.White;

    public Color EndColor { get; set; } = Color.Black;

    public override Color ColorAt(Vector2 point, Rect text)
    {
        int axis = GradientType == GradientType.Horizontal ? 0 : 1;
        float share = text.Size[axis] > 0f ? Maths.Clamp((point[axis] - text.Min[axis]) / text.Size[axis] - Offset, 0f, 1f) : 0f;
        return GradientType == GradientType.Horizontal ? Color.Lerp(StartColor, EndColor, share) : Color.Lerp(EndColor, StartColor, share);
    }
}
