namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Services;

/// <summary>What the save window needs of the running location.</summary>
[Shared]
public interface ILocationSaver
{
    /// <summary>The save with which the location was entered.</summary>
    LocationSaveData? EnteredWith { get; }

    /// <summary>Tells the player what a save leaves out.</summary>
    string Caveat { get; }

    /// <summary>Whether the location has a save of that name, which <see cref="MakeSave"/> would replace.</summary>
    bool HasSave(string saveName);

    /// <summary>Writes a named save, over any of that name.</summary>
    SaveResult MakeSave(string saveName);
}
