/*
 * Vets an address, records it and, if startsViewer is set, starts the platform's viewer with it.
 * An address that is not absolute or not allowed is logged and refused before anything is
 * recorded.
 */
namespace Tarnwick.Providers.Web;

using System.ComponentModel;
using System.Diagnostics;

/// <summary>Hands web addresses and local documents to the system's viewer, as one argument and never through a shell.</summary>
public sealed class LocalLinkOpener(bool startsViewer) : ILinkOpener
{
    // A viewer would run a program or a script instead of showing it.
    private static readonly string[] DocumentEndings = [".html", ".htm", ".txt", ".pdf", ".png"];

    /// <summary>
    /// Set before the viewer starts, so it also holds an address whose viewer then failed. Without
    /// startsViewer, recording is all that happens and Open answers true.
    /// </summary>
    public string? LastOpened { get; private set; }

    private static string Viewer => OperatingSystem.IsWindows() ? "explorer.exe" : OperatingSystem.IsMacOS() ? "open" : "xdg-open";

    public bool Open(string url)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out Uri? address) || !IsAllowed(address))
        {
            Log.Warning($"\"{url}\" was not opened: only web addresses and local documents are.");
            return false;
        }

        LastOpened = address.AbsoluteUri;
        return !startsViewer || StartViewer(address);
    }

    /// <summary>
    /// Web schemes pass at once. A file must exist, not lie on a network share, and have a listed
    /// ending in any case: "notes.TXT" passes, "notes.exe" does not.
    /// </summary>
    private static bool IsAllowed(Uri address) => address.Scheme is "http" or "https" ||
        (address is { IsFile: true, IsUnc: false } && File.Exists(address.LocalPath) &&
            DocumentEndings.Contains(Path.GetExtension(address.LocalPath), StringComparer.OrdinalIgnoreCase));

    private static bool StartViewer(Uri address)
    {
        try
        {
            // Disposing releases only the handle, and the viewer runs on.
            using var viewer = Process.Start(new ProcessStartInfo(Viewer, [address.AbsoluteUri]) { UseShellExecute = false });
            return viewer is not null;
        }
        catch (Win32Exception error)
        {
            Log.Warning($"Nothing on this machine can open {address}: {error.Message}");
            return false;
        }
    }
}
