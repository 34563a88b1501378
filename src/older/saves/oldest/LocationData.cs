/// <summary>The things placed in a location, as the oldest saves hold them. The fields are the file format.</summary>
public sealed class LocationData
{
    public List<InteractiveObjectData> InteractiveObjectPlaces = [];
}

/// <summary>One placed thing, by the number of its resource.</summary>
public sealed class InteractiveObjectData(int resourceID, Vector3 position, Quaternion rotation)
{
    public int ResourceID = resourceID;
    public Vector3 Position = position;
    public Quaternion Rotation = rotation;

    public InteractiveObjectData()
        : this(0, Vector3.Zero, Quaternion.Identity)
    {
    }
}
