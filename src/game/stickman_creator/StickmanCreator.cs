/*
 * Turns a picked image, a picked archive or an existing save into the one stickman on show, and
 * writes that stickman to disk. The picker callbacks lead to CreateFrom or Load, and both go
 * through Announce, which calls Replace and then raises the created or the failed event. Replace
 * removes the old stickman, waits some physics steps and awaits the new one, while a request
 * counter lets a later call overtake an earlier one. StickmanId survives the removal, so
 * TryCreateActiveStickman can build the same stickman again. Construct must have run before
 * anything is created, loaded or saved.
 */
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.Player;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Cameras;
using Tarnwick.Toolkit.UI;

/// <summary>Makes, imports, loads and saves one stickman at a time, which stands at the world's origin.</summary>
public sealed class StickmanCreator : Component, IPlayerHome
{
    private const string LoadFailure = "Failed to load the save.";

    /// <summary>Lets the stickman that is being replaced leave the physics world first.</summary>
    private const int StepsBetweenStickmen = 5;

    private static readonly string[] ImageExtensions = [".png", ".jpg", ".jpeg"];

    /// <summary>
    /// The number of the latest Replace call. Each call compares its own number with this after
    /// waiting: with calls 1 and 2 both under way, only call 2 may set ActiveStickman.
    /// </summary>
    private int _request;
    private GameScenesService _gameScenesService = null!;

    /// <summary>
    /// Raised by Announce, so for stickmen created, imported or loaded, but not for one that
    /// TryCreateActiveStickman stands up again.
    /// </summary>
    public event Action? StickmanCreated;

    /// <summary>Also raised when the player cancels the choice of a file.</summary>
    public event Action? StickmanCreationFailed;

    public event Action? StickmanSaved;

    /// <summary>Something that the player must be told.</summary>
    public event Action<string>? MessageLogged;

    public Transform Root => Transform;

    public Bounds Bounds { get; set; }

    public VirtualCamera FreeLookCamera { get; set; } = null!;

    /// <summary>Of the stickman shown last. It outlasts that stickman.</summary>
    public Guid StickmanId { get; private set; }

    public Humanoid? ActiveStickman { get => field.IfAlive(); private set; }

    public void Construct(GameScenesService gameScenesService) => _gameScenesService = gameScenesService;

    public void Create() => FilePicker.Pick("Choose a face", ImageExtensions, OnImageFilePicked);

    public void Import() => FilePicker.Pick("Import a stickman", [StickmanSave.ArchiveExtensionWithDot], OnZipFilePicked);

    /// <summary>
    /// Nobody awaits the load. Its outcome arrives as StickmanCreated or StickmanCreationFailed, or
    /// as neither when a later request overtakes it.
    /// </summary>
    public void Load(StickmanSave save) =>
        Announce(() => StickmanDatabase.TryRegisterAndCreate(save, StickmanDatabase.CreateArgs.Make()), isSaved: true).Unawaited();

    /// <returns>The save, or none when there is no stickman or the disk refuses.</returns>
    public StickmanSave? Save()
    {
        try
        {
            // When no save comes back, the method returns before the id, the unsaved work or the
            // event is touched.
            if (ActiveStickman is null
                || StickmanSave.MakeDirectorySave(ActiveStickman, StickmanDatabase.DirectoryPath).Save is not { } save)
                return null;

            StickmanId = ActiveStickman.StickmanId;
            StickmanDatabase.Forget(save.DirectoryPath);
            _gameScenesService.UnsavedWork.Settle();
            StickmanSaved?.Invoke();
            return save;
        }
        catch (Exception exception) when (exception.IsDiskTrouble())
        {
            MessageLogged?.Invoke($"Failed to save the stickman.\n{exception.Message}");
            return null;
        }
    }

    /// <summary>Stands the stickman shown last up again, without any event.</summary>
    public Task TryCreateActiveStickman() => Replace(() => StickmanDatabase.Create(StickmanDatabase.CreateArgs.Make(StickmanId)));

    public void TryDestroyActiveStickman()
    {
        ActiveStickman?.DestroySelf();
        ActiveStickman = null;
    }

    public void Hide() { }

    public void Show() { }

    public void DestroySelf(float time = 0f) => SceneObject.Destroy();

    public void OnImageFilePicked(string path)
    {
        if (!WasCancelled(path))
            CreateFrom(path).Unawaited();
    }

    public void OnZipFilePicked(string path)
    {
        if (WasCancelled(path))
            return;

        if (Path.GetExtension(path) != StickmanSave.ArchiveExtensionWithDot)
        {
            Log.Warning($"Invalid file extension for import: {Path.GetExtension(path)}");
            Fail(LoadFailure);
            return;
        }

        // The saves are listed after the extraction, so that a folder just moved into place is
        // among them. A duplicate yields the folder that was there before, so the existing
        // stickman is loaded instead of the archive's. A null folder matches no save and ends in
        // the failure message.
        string? folder = TryExtract(path);
        List<StickmanSave> saves = StickmanDatabase.LoadSavesFromLocalDirectory();
        if (saves.Find(save => save.DirectoryPath.Equals(folder, StringComparison.OrdinalIgnoreCase)) is { } found)
            Load(found);
        else
            Fail(LoadFailure);
    }

    private static async Task<Texture?> LoadFileAsTexture(string path)
    {
        Texture? face = await Background.Run(() => Texture.TryRead(path, TextureUtility.AutoShrinkDefaultMaxSize));
        face?.AssetName = Path.GetFileNameWithoutExtension(path);
        // The check only chooses what is logged. The caller gets the texture as it was read, and
        // treats null as a failed load.
        if (!File.Exists(path))
            Log.Error($"File does not exist: {path}");
        else if (face is null)
            Log.Info($"Failed to load image from: {path}");
        return face;
    }

    /// <returns>The folder that now holds the archive's stickman, or held it already. Nothing is left behind of a bad archive.</returns>
    private string? TryExtract(string path)
    {
        string name = Path.GetFileNameWithoutExtension(path);
        try
        {
            string target = FileNames.Inside(StickmanDatabase.DirectoryPath, name, Path.GetFileName(StickmanDatabase.FailedDirectoryPath));
            if (Directory.Exists(target))
            {
                Log.Info($"Trying to add duplicate stickman save at {target}");
                MessageLogged?.Invoke($"Duplicate stickman save '{name}'.\nDelete old one first to import new one.");
                return target;
            }

            // The archive is unpacked under the database directory and moved to its final name
            // only after the folder passes both the validity check and a trial load. The package
            // is disposed on every way out, exceptions included.
            using var package = SavePackage.Unpack(new FileInfo(path), StickmanDatabase.DirectoryPath);
            string unpacked = package.Folder.FullName;
            return StickmanSave.IsValidSaveDirectory(unpacked) && StickmanSave.LoadFromDirectory(unpacked).Success
                ? package.MoveTo(target).FullName
                : null;
        }
        catch (Exception exception)
            when (exception.IsDiskTrouble() || exception is InvalidDataException or NotSupportedException)
        {
            // Disk trouble, corrupt archive data and unsupported formats become a null result,
            // which OnZipFilePicked reports to the player. Other exceptions escape.
            Log.Warning($"Cannot import {path}: {exception.Message}");
            return null;
        }
    }

    /// <summary>
    /// Takes an empty path to mean that nothing was chosen. It raises the failure event itself,
    /// without a message, so callers only have to return.
    /// </summary>
    private bool WasCancelled(string path)
    {
        if (path.Length > 0)
            return false;

        Log.Warning("File picking cancelled or failed.");
        StickmanCreationFailed?.Invoke();
        return true;
    }

    private async Task CreateFrom(string path)
    {
        if (await LoadFileAsTexture(path) is not { } face)
        {
            Fail("Failed to load the image.");
            return;
        }

        Log.Info($"Successfully loaded image: {Path.GetFileName(path)}");
        Log.Info($"Texture size: {face.Width}x{face.Height}");
        await Announce(() => StickmanDatabase.CreateNew(StickmanDatabase.CreateNewArgs.Make(face)), isSaved: false);
    }

    private void Fail(string message)
    {
        MessageLogged?.Invoke(message);
        StickmanCreationFailed?.Invoke();
    }

    /// <summary>
    /// Runs one replacement and reports how it ended. An overtaken request leaves with
    /// OperationCanceledException and raises neither event, because the stickman on show is no
    /// longer its to announce. Other exceptions are logged and end like a creation that gave no
    /// stickman, with the failure event.
    /// </summary>
    private async Task Announce(Func<Task<StickmanDatabase.CreateResult>> create, bool isSaved)
    {
        // Work on the old stickman counts as settled from here on, even if no new one appears.
        // Only a stickman made from an image is noted as a change afterwards, since a loaded one
        // has its save already.
        _gameScenesService.UnsavedWork.Settle();
        try
        {
            await Replace(create);
        }
        catch (Exception exception) when (exception is not OperationCanceledException)
        {
            Log.Warning($"The stickman could not be created: {exception.Message}");
        }

        if (ActiveStickman is null)
        {
            Fail(LoadFailure);
            return;
        }

        StickmanId = ActiveStickman.StickmanId;
        if (!isSaved)
            _gameScenesService.UnsavedWork.NoteChange();
        StickmanCreated?.Invoke();
    }

    /// <exception cref="OperationCanceledException">A later request, or the end of the scene, has overtaken this one.</exception>
    private async Task Replace(Func<Task<StickmanDatabase.CreateResult>> create)
    {
        // Taking a number before anything else makes every earlier call overtaken, wherever it is
        // waiting.
        int request = ++_request;
        TryDestroyActiveStickman();
        for (int step = 0; step < StepsBetweenStickmen; step++)
            await Wait.PhysicsStep;

        // Checked before creating, so that an overtaken request makes nothing, and again
        // afterwards, because another request can arrive during the await. In that second case the
        // new stickman was never put in ActiveStickman, so it has to be destroyed here or it would
        // stand beside its successor.
        Humanoid? stickman = IsOvertaken() ? null : (await create()).Stickman;
        if (IsOvertaken())
        {
            stickman?.DestroySelf();
            throw new OperationCanceledException();
        }

        stickman?.DeactivateAI();
        ActiveStickman = stickman;

        bool IsOvertaken() => request != _request || !this.IsAlive();
    }
}
