/// <summary>A change of size. 1 is the normal size.</summary>
public sealed record ScalableApplyScaleArgs(float Scale, float PreviousScale)
{
    /// <summary>2 means twice as big as before.</summary>
    public float ScaleChange => Scale / PreviousScale;

    public static ScalableApplyScaleArgs Make(float scale, float previousScale) => new(scale, previousScale);

    /// <summary>A change from the normal size.</summary>
    public static ScalableApplyScaleArgs MakeOne(float scale) => Make(scale, 1f);

    /// <summary>The change that undoes the given one.</summary>
    public static ScalableApplyScaleArgs MakeInverse(float scale, float previousScale) => Make(previousScale, scale);
}
