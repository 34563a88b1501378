/*
 * Carries a failure as a value: a code to branch on, a sentence for the player and an optional
 * detail for the log. The download queue uses IsSilent to tell a cancelled operation from a failed
 * one.
 */
namespace Tarnwick.Providers.Mods;

/// <summary>Why a call to the mod service did not succeed. Calls answer with one of these instead of throwing.</summary>
public sealed record ModError(ModErrorCode Code, string? Detail = null)
{
    /// <summary>The game's own doing, which the player need not be told.</summary>
    public bool IsSilent => Code == ModErrorCode.Cancelled;

    /// <summary>In words for the player.</summary>
    public string Message => Code switch
    {
        ModErrorCode.Unreachable => "The workshop cannot be reached. Please try again later.",
        ModErrorCode.TimedOut => "The workshop did not answer. Please try again later.",
        ModErrorCode.NotStarted => "The workshop is not ready yet.",
        ModErrorCode.Cancelled => "The request was cancelled.",
        ModErrorCode.SignedOut => "You have to sign in for that.",
        ModErrorCode.AccountNeeded => "You have no workshop account yet.",
        ModErrorCode.NameMissing => "A mod needs a name.",
        ModErrorCode.NothingToUpload => "There are no files to upload.",
        ModErrorCode.BadArchive => "The mod's file is damaged or unsafe, and was not installed.",
        ModErrorCode.NeedsTooMuch => "This mod needs too many others, and was not installed.",
        ModErrorCode.Storage => "The mod's files could not be written or removed.",
        ModErrorCode.FileNotFound => "The mod's file is missing from the workshop.",
        ModErrorCode.ModNotFound or ModErrorCode.ModDeleted => "This mod is no longer in the workshop.",
        ModErrorCode.NoSpace => "There is not enough free space for this mod.",
        _ => "The workshop could not find what was asked for.",
    };

    /// <summary>
    /// NotStarted without a detail gives "NotStarted (3): The workshop is not ready yet."; a detail
    /// takes the place of that sentence.
    /// </summary>
    public override string ToString() => $"{Code} ({(int)Code}): {Detail ?? Message}";
}

/// <summary>
/// Names without a number count on from the one before, so Storage is 10 and NeedsTooMuch 11. A
/// name put in between would shift those after it, and the numbers in the log.
/// </summary>
public enum ModErrorCode
{
    Unreachable = 1,
    TimedOut,
    NotStarted,
    Cancelled,
    SignedOut,
    AccountNeeded,
    NameMissing,
    NothingToUpload,
    BadArchive,
    Storage,
    NeedsTooMuch,
    /// <summary>
    /// Has no sentence of its own in Message and takes the last one there, as a number without a
    /// name would.
    /// </summary>
    ResourceNotFound = 14000,
    FileNotFound = 15010,
    ModNotFound = 15022,
    ModDeleted = 15023,
    NoSpace = 20442,
}
