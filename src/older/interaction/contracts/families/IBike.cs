/// <summary>The capability of a motorbike. Its controller sets the wishes, and then calls <see cref="InputUpdate"/>.</summary>
public interface IBike : IVehicle
{
    float WishThrottleValue { get; set; }

    float WishSteerValue { get; set; }

    Vector2 WishLeanValue { get; set; }

    bool WishUseTurbo { get; set; }

    bool IsCrashed { get; }

    void InputUpdate();

    /// <summary>Puts a fallen bike back on its wheels.</summary>
    void Stand();
}
