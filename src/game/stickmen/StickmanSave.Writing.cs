/*
 * Makes saves from a live Humanoid, and renames and exports saves that exist. Take copies the
 * entry and the face into the new instance, WriteDraft writes both as files into a SavePackage
 * draft, and the caller then moves the draft into place or packs it into a zip. A memory save
 * stops after Take. Rename and the exports work on folder saves.
 */
using CodeBase.Infrastructure.Services;
using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.UI;

public sealed partial class StickmanSave
{
    public static string MakeDirectorySaveDirectoryPath(Humanoid stickman, string outputDirectoryPath) =>
        Path.Combine(outputDirectoryPath, stickman.ToStickmanSaveEntry().FolderName);

    /// <summary>Writes the stickman's folder. A save that is there already stays until the new one is whole.</summary>
    /// <exception cref="IOException">The disk refuses.</exception>
    public static StickmanSaveMakeResult MakeDirectorySave(Humanoid stickman, string outputDirectoryPath)
    {
        // A path that cannot be resolved gives a result without a save, while disk trouble throws,
        // so callers have two kinds of failure to handle.
        if (!PathUtility.TryGetFullPath(outputDirectoryPath, out string? output))
            return default;

        var save = new StickmanSave(StickmanSaveSource.Directory) { DirectoryPath = MakeDirectorySaveDirectoryPath(stickman, output) };
        try
        {
            using SavePackage draft = save.Take(stickman).WriteDraft(output);
            draft.MoveTo(save.DirectoryPath);
        }
        catch (Exception exception) when (exception.IsDiskTrouble())
        {
            Log.Error($"Failed to write complete stickman save data in directory. Deleting save directory... {exception.Message}");
            // A draft that was made is disposed before this block runs; the block itself only logs
            // and passes the exception on.
            throw;
        }

        return new StickmanSaveMakeResult(save);
    }

    public static StickmanSaveMakeResult MakeArchiveSave(Humanoid stickman, string outputDirectoryPath)
    {
        if (!PathUtility.TryGetFullPath(outputDirectoryPath, out string? output))
            return default;

        // Where the folder save would be "Out/X", the archive is "Out/X.zip".
        string file = MakeDirectorySaveDirectoryPath(stickman, output) + ArchiveExtensionWithDot;
        StickmanSave save = new StickmanSave(StickmanSaveSource.Archive) { DirectoryPath = output, FilePath = file }.Take(stickman);
        using SavePackage draft = save.WriteDraft(output);
        SavePackage.Pack(draft.Folder, file);
        return new StickmanSaveMakeResult(save);
    }

    public static StickmanSaveMakeResult MakeMemorySave(Humanoid stickman) =>
        new(new StickmanSave(StickmanSaveSource.Memory).Take(stickman));

    /// <summary>Brings an entry without a version up to date. Nothing is written.</summary>
    public void TryPatch()
    {
        // Version 0 becomes 1, which equals LastVersion, and passes. Version 2 is left as it is
        // and logged as an error, without an exception. Raising LastVersion calls for another step
        // here, or entries of version 1 end in that error.
        if (Entry.Version == 0)
        {
            Entry.Version = 1;
            Log.Warning("Entry version was 0, patched to version 1.");
        }

        if (Entry.Version != LastVersion)
            Log.Error(
                $"Custom character save entry is not patched to last version!\nVersion: {Entry.Version}, LastVersion: {LastVersion}.");
    }

    /// <summary>Gives a folder save another name, in its entry and in its folder's.</summary>
    public void Rename(string name)
    {
        // Needs a Directory save, because EntryFilePath is a bare file name for other sources. The
        // entry is written first, while DirectoryPath still names the old folder.
        Entry.Name = name;
        AtomicFile.WriteText(EntryFilePath, Entry.ToJsonText());
        string renamed = Path.Combine(Path.GetDirectoryName(DirectoryPath)!, Entry.FolderName);
        // Directory.Move throws when both paths are the same, as when the new name gives the same
        // FolderName. It also throws when the target exists.
        if (renamed != DirectoryPath)
            Directory.Move(DirectoryPath, renamed);
        DirectoryPath = renamed;
    }

    public FileInfo? ExportZip(string outputFilePath)
    {
        if (Source != StickmanSaveSource.Directory)
        {
            Log.Error($"Stickman save {Name} with path {DirectoryPath} cannot be exported zip because it's Source is not Directory!");
            return null;
        }

        SavePackage.Pack(new DirectoryInfo(DirectoryPath), outputFilePath);
        return new FileInfo(outputFilePath);
    }

    public void ExportZipWithPicker()
    {
        // The picker is tested first, so that no zip is packed when it is busy. The zip lies
        // beside the save's folder and is deleted in the picker's callback.
        if (!FilePicker.IsBusy && ExportZip(DirectoryPath + ArchiveExtensionWithDot) is { } archive)
            FilePicker.Export(archive.FullName, _ => archive.Delete());
    }

    private StickmanSave Take(Humanoid stickman)
    {
        (Entry, FaceTexture) = (stickman.ToStickmanSaveEntry(), stickman.FaceTexture);
        // ToStickmanSaveEntry already stamps LastVersion, so this changes nothing while that is
        // above 0.
        TryPatch();
        return this;
    }

    /// <summary>
    /// Take must have run before, since the face is encoded without a null test.
    /// </summary>
    private SavePackage WriteDraft(string root) => SavePackage.Write(root, folder =>
    {
        AtomicFile.WriteText(Path.Combine(folder, EntryFileName), Entry.ToJsonText());
        AtomicFile.WriteBytes(Path.Combine(folder, FaceTextureFileName), FaceTexture!.EncodePng());
    });
}
