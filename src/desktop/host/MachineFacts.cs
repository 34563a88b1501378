namespace Tarnwick.Desktop;

using Tarnwick.Data;
using Tarnwick.Desktop.Gpu;

/// <summary>What only the host can tell the game about the machine. The window has to be open.</summary>
internal static class MachineFacts
{
    /// <summary>In the order in which they override each other.</summary>
    private static readonly string[] LocaleVariables = ["LC_ALL", "LC_MESSAGES", "LANG"];

    /// <summary>"en_GB.UTF-8" gives "en-GB". The runtime cannot be asked, as it is built without cultures.</summary>
    private static string Locale =>
        LocaleVariables.Select(Environment.GetEnvironmentVariable).FirstOrDefault(value => value is { Length: > 0 })?.Split('.', '@')[0]
            is { } name and not ("C" or "POSIX") ? name.Replace('_', '-') : "";

    public static GameOptions AddTo(GameOptions game) => game with
    {
        HasGpu = !Gl.IsSoftware,
        Providers = game.Providers with
        {
            Locale = Locale,
            Hardware = game.Providers.Hardware with
            {
                GraphicsName = Gl.DriverName,
                GraphicsVendor = Gl.DriverVendor,
                GraphicsApi = $"OpenGL {Gl.DriverVersion}",
            },
        },
    };
}
