/// <summary>A saved location. The fields of these records, in this order, are the file format.</summary>
public sealed class LocationSaveData
{
    /// <summary>Far more than can be played with. A file that lists more would freeze the game while it loads.</summary>
    private const int MostEntries = 10_000;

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

    public bool IsEmpty => InteractableObjectsSaveDatas.Count == 0 && VehicleSaveData.Count == 0 && PrimitivesSaveData.Count == 0;

    public static LocationSaveData FromFile(string path) => FromJsonText(BoundedFile.ReadJson(path));

    /// <exception cref="System.Text.Json.JsonException">The text is not a save.</exception>
    /// <exception cref="InvalidDataException">The save is too large to be loaded.</exception>
    public static LocationSaveData FromJsonText(string text) => FlatJson.Read<LocationSaveData>(text).Checked();

    /// <exception cref="InvalidDataException">The save would be too large to be loaded.</exception>
    public string ToJsonText() => FlatJson.Write(Checked());

    private LocationSaveData Checked() => Math.Max(InteractableObjectsSaveDatas.Count, PrimitivesSaveData.Count) <= MostEntries
        ? this
        : throw new InvalidDataException($"A save holds at most {MostEntries} objects and as many shapes.");
}
