namespace CodeBase.UI.Windows;

using Tarnwick.Engine.UI;

/// <summary>How the load window gets from a save to its location.</summary>
[Shared]
public interface ISaveLoader
{
    /// <summary>Whether the record, read from that file, is of a location that restores saves. The other members need it to be.</summary>
    bool CanLoad(LocationSaveFile file, LocationSaveData record);

    Task<Sprite?> LoadLocationIcon(LocationSaveData record);

    void Load(LocationSaveData record);
}
