/// <summary>A saved location. The fields of these records, in this order, are the file format.</summary>
public sealed class LocationSaveData
{
    public int SaveDataType = 1;
    public bool IsAutosave;
    public string? LocationResourceID;
    public string? SaveName;
    public List<CharacterSaveData> CharacterSaveDatas = [];
    public List<InteractableObjectSaveData> InteractableObjectsSaveDatas = [];
    public List<VehicleSaveData> VehicleSaveData = [];
    public List<PhysicalConnectionSaveData> PhysicalConnectionsSaveData = [];
    public List<PrimitiveSaveData> PrimitivesSaveData = [];
    public MapEditorSaveData? MapEditorSaveData = new();
}
