using CodeBase.Infrastructure.Services;

/// <summary>The older workshop, which shares location saves. The live one is the mod service.</summary>
public interface IWorkshopService : IService
{
    bool TestMode { get; set; }

    /// <summary>No list means an empty workshop.</summary>
    Task<IReadOnlyList<WorkshopMapSavePreview>?> GetMapSavesPreviews();

    Task<LocationSaveFile?> DownloadWorkshopMapSave(WorkshopMapSavePreview workshopMapSave);
}
