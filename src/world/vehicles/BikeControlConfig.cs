/// <summary>How quickly a motorbike's controls follow their rider's wishes. Rates are per second: keep them at 10 or less.</summary>
public sealed class BikeControlConfig
{
    public float InputSteerToLeanScale;
    public float ThrottleValueLerpSpeed;
    public float SteerValueLerpSpeed;
    public float LeanValueForwardLerpSpeed;
    public float LeanValueSideLerpSpeed;
}
