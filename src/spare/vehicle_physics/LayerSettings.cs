namespace Kestrow;

/// <summary>The layers of a race track. Nothing reads them.</summary>
public sealed class LayerSettings : Asset
{
    public LayerMask ResetCarTrigger { get; init; }

    public LayerMask RoadMask { get; init; }

    public LayerMask VehicleMask { get; init; }
}
