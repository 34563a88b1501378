namespace Tarnwick.Engine.Rendering;

/// <summary>Up to four bones that move a vertex, and the share of each. The shares add up to 1.</summary>
public readonly record struct SkinWeights(int Bone0, int Bone1, int Bone2, int Bone3, Vector4 Shares)
{
    public const int Slots = 4;

    public (int Bone, float Share) this[int slot] => (slot switch { 0 => Bone0, 1 => Bone1, 2 => Bone2, _ => Bone3 }, Shares[slot]);

    public static SkinWeights Rigid(int bone) => new(bone, 0, 0, 0, Vector4.UnitX);

    public static SkinWeights Blend(int first, int second, float shareOfSecond) =>
        new(first, second, 0, 0, new Vector4(1f - shareOfSecond, shareOfSecond, 0f, 0f));
}
