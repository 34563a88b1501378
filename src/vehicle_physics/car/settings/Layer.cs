namespace Kestrow;

/// <summary>A setting that names one physics layer.</summary>
public readonly record struct Layer(int Value)
{
    public static implicit operator int(Layer layer) => layer.Value;
}
