/// <summary>What "Entry.json" holds. The fields, in this order, are the file format.</summary>
public sealed class StickmanSaveEntry
{
    public int Version;
    public string Id = "";
    public string Name = "";

    /// <summary>The save's folder. Both parts may come from a stranger's file, so neither is trusted as a path.</summary>
    public string FolderName =>
        Core.Systems.InteractableSystem.Humanoid.MakeStickmanFullName(FileNames.MakeValid(Name, "Stickman"), FileNames.MakeValid(Id, "0"));

    public bool HasUsableId => Guid.TryParseExact(Id, StickmanSave.GuidFormat, out Guid id) && id != Guid.Empty;

    public static StickmanSaveEntry FromJsonText(string text) => FlatJson.Read<StickmanSaveEntry>(text);

    /// <exception cref="FormatException">The id is not a GUID with hyphens.</exception>
    public Guid GetId() => Guid.ParseExact(Id, StickmanSave.GuidFormat);

    public bool HasId(Guid id) => Guid.TryParseExact(Id, StickmanSave.GuidFormat, out Guid own) && own == id;

    public string ToJsonText() => FlatJson.Write(this, indented: true);
}
