/// <summary>A joint between two saved objects, which it names by their places in the save.</summary>
public sealed class PhysicalConnectionSaveData
{
    public int FirstEntityID;
    public int FirstEntityRigidbodyID;
    public Vector3 FirstEntityLocalOffset;
    public int SecondEntityID;
    public int SecondEntityRigidbodyID;
    public Vector3 SecondEntityLocalOffset;
    public string? ConnectionParametersID;
}
