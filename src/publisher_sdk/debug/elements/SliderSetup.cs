namespace OstrelSDK.Module.Debug.DebugElements;

/// <summary>A slider's range and first value, which is clamped into that range.</summary>
public readonly record struct SliderSetup(float Min, float Max, float Initial, bool IsIntValue = true, bool IsApplyValueFromStart = false)
{
    public float Initial { get; } = MathF.Max(Min, MathF.Min(Initial, Max));
}
