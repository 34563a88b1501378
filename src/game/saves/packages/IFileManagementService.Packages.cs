public partial interface IFileManagementService
{
    Task<SaveImport<LocationSaveFile>> ImportLocationSaveFileByPicker();

    Task<SaveImport<LocationSaveFile>> ImportMapEditorSaveFileByPicker();

    /// <summary>
    /// The root decides whether the save joins the sandbox saves or the maps. A file that is no zip
    /// throws.
    /// </summary>
    LocationSaveFile? ImportLocationSaveFileFromZip(FileInfo fileInfo, string rootPath);

    void ExportLocationSaveFile(LocationSaveFile locationSaveFile);

    void ExportMapEditorSaveFile(LocationSaveFile locationSaveFile);
}
