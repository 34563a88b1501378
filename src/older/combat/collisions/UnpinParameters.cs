/// <summary>How a collision unsettles a puppet.</summary>
public sealed class UnpinParameters : Asset
{
    [Authored] internal float _minMagnitude;
    [Authored] internal float _unpin;
    [Authored] internal float _force;

    /// <summary>Slower collisions do nothing.</summary>
    public float MinMagnitude => _minMagnitude;

    public float Unpin => _unpin;

    public float Force => _force;
}
