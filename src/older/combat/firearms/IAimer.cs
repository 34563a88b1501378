/// <summary>A character that can aim down the sights of what it holds.</summary>
public interface IAimer
{
    event Action<IAimer, IAimable?, bool>? Aimed;

    /// <summary>For aiming that is broken off from outside.</summary>
    event Action? AimBreaked;

    IAimable? CurentAimable { get; }

    bool IsAiming { get; }

    void Aim(bool aim);
}
