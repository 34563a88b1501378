/// <summary>One primitive of a custom map.</summary>
public sealed class PrimitiveSaveData
{
    public string? ResourceID;
    public Vector3 Position;
    public Quaternion Rotation;
    public Vector3 Scale;
    public Vector3 RotationOffset;
    public string? ParamsType;

    /// <summary>The parameter record, itself as JSON text.</summary>
    public string? ParamsJson;

    /// <summary>A material's id for each slot.</summary>
    public List<string> Materials = [];
}
