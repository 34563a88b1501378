/*
 * Packs layers 0 to 31 into the bits of one int, so that joining, excluding and testing layers are
 * plain bit operations.
 */
namespace Tarnwick.Engine;

/// <summary>A set of <see cref="Layers"/>, one bit each.</summary>
public readonly record struct LayerMask(int Bits)
{
    public static LayerMask None => default;

    public static LayerMask All => new(~0);

    public static LayerMask operator |(LayerMask a, LayerMask b) => new(a.Bits | b.Bits);

    public static LayerMask operator &(LayerMask a, LayerMask b) => new(a.Bits & b.Bits);

    public static LayerMask operator ~(LayerMask mask) => new(~mask.Bits);

    public static LayerMask Of(params ReadOnlySpan<int> layers)
    {
        // Of(2, 5) gives 4 | 32 = 36. Repeated layers change nothing, and no layers give None.
        int bits = 0;
        foreach (int layer in layers)
            bits |= 1 << layer;
        return new LayerMask(bits);
    }

    /// <summary>
    /// The shift binds tighter than the &amp;. Shift counts wrap at 32, so layer 32 would test bit
    /// 0.
    /// </summary>
    public bool Contains(int layer) => (Bits & 1 << layer) != 0;

    public LayerMask Without(params ReadOnlySpan<int> layers) => this & ~Of(layers);
}
