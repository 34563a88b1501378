/// <summary>One spawned object in a save.</summary>
public class InteractableObjectSaveData
{
    public string? ResourceID;
    public Vector3 Position;
    public Quaternion Rotation;
    public Vector3 Scale;
    public bool Freezed;
    public List<RigidbodyState> RigidbodyStates = [];

    /// <summary>For an in-map spawner, the id of what it spawns.</summary>
    public string? AdditionalData;
}

/// <summary>The pose of one body, its rotation as angles.</summary>
public sealed class RigidbodyState
{
    public Vector3 Position;
    public Vector3 Rotation;
}

public sealed class CharacterSaveData : InteractableObjectSaveData
{
    public string? GrabbedResourceID;
    public int GrabbedInteractableID;
    public bool isDead;
}

public sealed class VehicleSaveData : InteractableObjectSaveData
{
    public string? DriverResourceID;
}

public sealed class CarSaveData : InteractableObjectSaveData
{
    public string? DriverResourceID;
}

public sealed class MapEditorSpawnerSaveData : InteractableObjectSaveData
{
    public string? EntityID;
}
