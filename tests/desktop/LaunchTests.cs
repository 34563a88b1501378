namespace Tarnwick.Desktop.Tests;

using Tarnwick.Data;

public sealed class LaunchTests
{
    [Fact]
    public void AnUnknownSceneIsAnsweredWithTheKnownOnesBeforeAnyWindowOpens()
    {
        (DirectoryInfo data, TextWriter terminal, StringWriter said) = (Directory.CreateTempSubdirectory(), Console.Error, new());
        Console.SetError(said);
        try
        {
            Assert.Equal(1, DesktopHost.Run(new LaunchOptions(data.FullName, default, false, new GameOptions { Scene = "moon" })));
            Assert.Contains("older-plane", said.ToString());
        }
        finally
        {
            Console.SetError(terminal);
            data.Delete(recursive: true);
        }
    }
}
