namespace Tarnwick.Engine.Input;

/// <summary>What a control path names: a control, one axis or half-axis of it, or either of two twins such as the shift keys.</summary>
/// <param name="Axis">The direction that is read; zero for the whole value.</param>
internal sealed record ControlView(InputControl Control, InputControl? Twin = null, Vector2 Axis = default, bool IsHalfAxis = false)
{
    public Vector2 Read()
    {
        Vector2 value = Twin is null ? Control.Value : Vector2.MaxMagnitude(Control.Value, Twin.Value);
        if (Axis == Vector2.Zero)
            return value;

        float along = Vector2.Dot(value, Axis);
        return new Vector2(IsHalfAxis ? MathF.Max(along, 0f) : along, 0f);
    }

    /// <summary>The value of the control that makes this view read <paramref name="value"/>.</summary>
    public Vector2 ToControlValue(Vector2 value) => Axis == Vector2.Zero ? value : Axis * value.X;
}
