namespace CodeBase.Infrastructure.Services;

/// <summary>Refuses what only a damaged file has: so many things on the very same spot that the physics could not part them again.</summary>
public sealed class Crowding
{
    private const int MostOnOneSpot = 200;
    private const float SpotsPerMetre = 100f;

    private readonly Dictionary<Vector3, int> _counts = [];

    public bool TryAdd(Vector3 position)
    {
        var spot = Vector3.Round(position * SpotsPerMetre);
        return (_counts[spot] = _counts.GetValueOrDefault(spot) + 1) <= MostOnOneSpot;
    }
}
