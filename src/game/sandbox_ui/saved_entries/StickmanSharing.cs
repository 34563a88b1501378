/*
 * Stages a stickman through MakeCopy and keeps the result in _copy, which Rename and WhenUploaded
 * then work on. After a successful upload, WhenUploaded turns the copy into a local save if
 * SavedWork was given.
 */
namespace CodeBase.UI;

using _Tarnwick._0._CodeBase.UI.Workshop.NewWorkshop;
using CodeBase.Infrastructure.Services;

/// <summary>The upload of a stickman.</summary>
internal sealed class StickmanSharing(UIService uiService, UIPanel loadingPanel) : SaveSharing(uiService, loadingPanel)
{
    private StickmanSave _copy = null!;

    /// <summary>Makes a folder save inside the given folder.</summary>
    public required Func<string, StickmanSave> MakeCopy { get; init; }

    /// <summary>The work of which the upload becomes a local save, if it is of any.</summary>
    public UnsavedWork? SavedWork { get; init; }

    protected override string StagingFolder => StickmanDatabase.TempDirectoryPath;

    protected override async Task<ModData> Stage()
    {
        _copy = MakeCopy(StagingFolder);
        return Describe(_copy.Name, await _copy.GetOrLoadFaceTextureAsync(), _copy.DirectoryPath, ModTags.Stickman);
    }

    protected override string Rename(string name)
    {
        _copy.Rename(name);
        return _copy.DirectoryPath;
    }

    protected override void WhenUploaded()
    {
        if (SavedWork is null)
            return;

        // The base class deletes the staging folder only after WhenUploaded returns, so the copy's
        // files can still be read here.
        using var draft = SavePackage.Write(StickmanDatabase.DirectoryPath, folder =>
        {
            File.Copy(_copy.EntryFilePath, Path.Combine(folder, StickmanSave.EntryFileName));
            File.Copy(_copy.FaceTextureFilePath, Path.Combine(folder, StickmanSave.FaceTextureFileName));
        });
        // The draft moves to the folder named by the copy's entry, and the database is told to
        // forget that path before the work is settled.
        StickmanDatabase.Forget(draft.MoveTo(Path.Combine(StickmanDatabase.DirectoryPath, _copy.Entry.FolderName)).FullName);
        SavedWork.Settle();
    }
}
