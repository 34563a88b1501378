namespace CodeBase.Infrastructure.Services;

/// <summary>
/// Refuses the places that only a damaged file gives to things: none at all, or one that so many share that physics could not part them.
/// </summary>
public sealed class SavedPlaces
{
    private const int MostOnOneSpot = 200;
    private const float SpotsPerMetre = 100f;

    /// <summary>Metres from the origin beyond which positions are too coarse for physics.</summary>
    private const float FarthestPosition = 100_000f;

    private readonly Dictionary<Vector3, int> _counts = [];

    public bool TryTake(Vector3 position, Quaternion rotation)
    {
        var spot = Vector3.Round(position * SpotsPerMetre);
        return position.Length() <= FarthestPosition && rotation.AllFinite
            && (_counts[spot] = _counts.GetValueOrDefault(spot) + 1) <= MostOnOneSpot;
    }
}
