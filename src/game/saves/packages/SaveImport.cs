public enum VehicleSaveImportStatus { Success, Cancelled, Failed }

/// <summary>How an import through the file picker ended.</summary>
/// <param name="Status">Whether the save came in.</param>
/// <param name="Save">The imported save, on success.</param>
/// <param name="Problem">What to tell the player, on failure.</param>
public sealed record SaveImport<TSave>(VehicleSaveImportStatus Status, TSave? Save = null, string? Problem = null) where TSave : class;
