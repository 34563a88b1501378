/*
 * Runs the desktop host with a scene name it does not know and checks for exit code 1 and a known
 * scene's name on standard error.
 */
namespace Tarnwick.Desktop.Tests;

using Tarnwick.Data;
using Tarnwick.Data.App;

public sealed class LaunchTests
{
    [Fact]
    public void AnUnknownSceneIsAnsweredWithTheKnownOnesBeforeAnyWindowOpens()
    {
        (DirectoryInfo data, TextWriter terminal, StringWriter said) = (Directory.CreateTempSubdirectory(), Console.Error, new());
        // Console.Error is shared by the whole process, so the finally block restores it.
        Console.SetError(said);
        try
        {
            Assert.Equal(1, DesktopHost.Run(new LaunchOptions(data.FullName, default, false, new GameOptions { OtherGame = new SideLaunch("moon") })));
            Assert.Contains("older-plane", said.ToString());
        }
        finally
        {
            Console.SetError(terminal);
            data.Delete(recursive: true);
        }
    }
}
