/// <summary>Stands in when the older workshop is switched off.</summary>
public sealed class DummyWorkshopService : IWorkshopService
{
    public event Action? Initialized;

    public bool TestMode { get; set; }

    public bool IsInitialized { get; private set; }

    public void Initialize()
    {
        // The flag goes first, so a handler that checks IsInitialized finds it true.
        IsInitialized = true;
        Initialized?.Invoke();
    }

    /// <summary>
    /// The finished task holds null, which callers have to read as an empty workshop.
    /// </summary>
    public Task<IReadOnlyList<WorkshopMapSavePreview>?> GetMapSavesPreviews() =>
        Task.FromResult<IReadOnlyList<WorkshopMapSavePreview>?>(null);

    /// <summary>
    /// No preview leads to a save here, so callers must handle null.
    /// </summary>
    public Task<LocationSaveFile?> DownloadWorkshopMapSave(WorkshopMapSavePreview workshopMapSave) =>
        Task.FromResult<LocationSaveFile?>(null);
}
