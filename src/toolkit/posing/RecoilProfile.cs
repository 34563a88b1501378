namespace Tarnwick.Toolkit.Posing;

/// <summary>How hard a kind of gun kicks.</summary>
public sealed class RecoilProfile : Asset
{
    /// <summary>Metres towards the shoulder.</summary>
    public float Push { get; init; } = 0.04f;

    /// <summary>Degrees that the muzzle climbs.</summary>
    public float Climb { get; init; } = 3f;

    /// <summary>The most degrees that it strays to either side.</summary>
    public float Stray { get; init; } = 0.6f;
}
