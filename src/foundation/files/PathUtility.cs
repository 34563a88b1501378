/*
 * Resolves a path to an absolute one, answering false with a null result when .NET rejects it,
 * null included, without checking that anything exists there.
 */
using System.Diagnostics.CodeAnalysis;

public static class PathUtility
{
    public static bool TryGetFullPath(string? path, [NotNullWhen(true)] out string? fullPath)
    {
        try
        {
            fullPath = Path.GetFullPath(path!);
        }
        catch (Exception exception) when (exception is ArgumentException or NotSupportedException or IOException)
        {
            fullPath = null;
        }

        return fullPath is not null;
    }
}
