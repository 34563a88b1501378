namespace Tarnwick.Desktop;

using System.Runtime.InteropServices;

/// <summary>
/// On Windows a published game has no console of its own. What it prints goes to the one that it was started from, or else is shown in
/// a box as the program ends.
/// </summary>
internal static partial class WindowsTerminal
{
    private const int StandardError = -12;
    private const int ParentProcess = -1;

    public static void Connect()
    {
        if (!OperatingSystem.IsWindows() || GetStdHandle(StandardError) != 0 || AttachConsole(ParentProcess) != 0)
            return;

        var printed = new StringWriter();
        Console.SetOut(printed);
        Console.SetError(printed);
        AppDomain.CurrentDomain.ProcessExit += (_, _) =>
        {
            if (printed.ToString() is { Length: > 0 } text)
                _ = MessageBox(owner: 0, text, "Tarnwick", style: 0);
        };
    }

    [LibraryImport("kernel32.dll")]
    private static partial nint GetStdHandle(int stream);

    [LibraryImport("kernel32.dll")]
    private static partial int AttachConsole(int process);

    [LibraryImport("user32.dll", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBox(nint owner, string text, string title, uint style);
}
