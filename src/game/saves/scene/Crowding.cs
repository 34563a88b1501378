namespace CodeBase.Infrastructure.Services;

/// <summary>
/// Counts what a file puts into each cubic metre. Bodies inside one another all touch, so that a few hundred on one spot, which only a
/// damaged file has, would freeze the physics.
/// </summary>
public sealed class Crowding(int mostInACubicMetre = 48)
{
    private readonly Dictionary<Vector3, int> _counts = [];

    /// <summary>Takes up room at the position, if there is any left.</summary>
    public bool TryAdd(Vector3 position)
    {
        var cell = Vector3.Round(position);
        return (_counts[cell] = _counts.GetValueOrDefault(cell) + 1) <= mostInACubicMetre;
    }
}
