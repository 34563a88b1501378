/// <summary>The save that was written, or none.</summary>
public readonly record struct StickmanSaveMakeResult(StickmanSave? Save)
{
    public bool Success => Save is not null;
}

/// <summary>
/// The save that was read, or none. A failure is hard when a file or the folder is missing, so that trying again is useless.
/// </summary>
public readonly record struct StickmanSaveLoadResult(StickmanSave? Save, bool IsHardFail = false)
{
    public bool Success => Save is not null;
}
