namespace Tarnwick.Engine;

public static class DiskTrouble
{
    /// <summary>Whether the disk refused: it is full, or a file is missing, held or forbidden.</summary>
    public static bool IsDiskTrouble(this Exception error) => error is IOException or UnauthorizedAccessException;
}
