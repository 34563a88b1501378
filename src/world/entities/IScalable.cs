/// <summary>Something whose reach, force or effects grow with the size of its owner.</summary>
public interface IScalable
{
    ScalableApplyScaleResult ApplyScale(ScalableApplyScaleArgs args);
}

/// <summary>The answer of something that was scaled.</summary>
public readonly record struct ScalableApplyScaleResult
{
    public static ScalableApplyScaleResult MakeDefault() => default;
}
