namespace Tarnwick.Engine.Animation;

/// <summary>Limits a layer to some bones, each with everything below it. A masked layer never moves the root.</summary>
public sealed class BoneMask(params string[] branches) : Asset
{
    public IReadOnlyList<string> Branches { get; } = branches;
}
