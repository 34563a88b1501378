/// <summary>Lets code write a control as if it were an on-screen widget. It is on no template.</summary>
public sealed class VirtualInputSender : HudControl
{
    /// <param name="value">A float, a bool or a 2D vector.</param>
    public void Send<TValue>(TValue value)
        where TValue : struct => Write(value switch
        {
            Vector2 vector => vector,
            float amount => new Vector2(amount, 0f),
            bool isPressed => isPressed ? Vector2.UnitX : Vector2.Zero,
            _ => throw new ArgumentException($"No control takes a {typeof(TValue).Name}.", nameof(value)),
        });
}
