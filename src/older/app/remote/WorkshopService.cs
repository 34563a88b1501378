using CodeBase.Infrastructure.Services;

/// <summary>The older workshop without a server behind it: it has nothing to offer.</summary>
public sealed class WorkshopService : ServiceComponent, IWorkshopService
{
    public bool TestMode { get; set; }

    public Task<IReadOnlyList<WorkshopMapSavePreview>?> GetMapSavesPreviews() =>
        Task.FromResult<IReadOnlyList<WorkshopMapSavePreview>?>(null);

    public Task<LocationSaveFile?> DownloadWorkshopMapSave(WorkshopMapSavePreview workshopMapSave) =>
        Task.FromResult<LocationSaveFile?>(null);
}
