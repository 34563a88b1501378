using System.Diagnostics.CodeAnalysis;

/// <summary>Whether there is still something to aim at.</summary>
public static class AimTargetUtility
{
    public static bool IsValid([NotNullWhen(true)] AimTargetFrame? frame) => frame is { IsValid: true };

    public static bool IsValid([NotNullWhen(true)] this IAimTarget? target) => target.IsAlive();
}
