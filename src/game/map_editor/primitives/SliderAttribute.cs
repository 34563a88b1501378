/// <summary>Offers a primitive's measure on a slider. Measures with the same label share their last value.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SliderAttribute(float min, float max, float defaulValue, string label, bool wholeNumbers = false) : Attribute
{
    public float Min { get; } = min;

    public float Max { get; } = max;

    public float DefaulValue { get; } = defaulValue;

    public string Label { get; } = label;

    public bool WholeNumbers { get; } = wholeNumbers;
}
