namespace Tarnwick.Engine.Animation;

/// <summary>Says which object of a skeleton is which human bone, by name.</summary>
public sealed class HumanBoneMap(IReadOnlyDictionary<HumanBone, string> names) : Asset
{
    /// <summary>One more than the highest bone number.</summary>
    public const int IdCount = 55;

    public IReadOnlyDictionary<HumanBone, string> Names { get; } = names;
}
