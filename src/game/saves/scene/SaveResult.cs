namespace CodeBase.Infrastructure.Services;

/// <summary>Whether a save was written.</summary>
/// <param name="Problem">What to tell the player when it was not.</param>
public readonly record struct SaveResult(string? Problem)
{
    public static SaveResult Saved => default;

    public bool IsSaved => Problem is null;

    public static string? ProblemWithName(string saveName) =>
        FileManagementService.IsValidSaveName(saveName) ? null
        : string.IsNullOrWhiteSpace(saveName) ? "Give the save a name."
        : $"\"{saveName}\" cannot be used as a name.";
}
