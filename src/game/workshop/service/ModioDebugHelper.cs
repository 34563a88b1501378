using CodeBase.Infrastructure.Services;
using Tarnwick.Providers.Mods;

/// <summary>Which of the mod service's two environments the game uses.</summary>
public static class ModioDebugHelper
{
    public const long ReleaseGameId = 1;
    public const long TestGameId = 2;

    static ModioDebugHelper() => Runtime.OnReset(() => IsTestSpace = false);

    public static bool IsTestSpace { get; set; }

    public static void SetTestSpaceOnInit() => Choose(isTest: true);

    public static void SetReleaseSpaceOnInit() => Choose(isTest: false);

    /// <summary>Leaves the client stopped.</summary>
    public static Task SetTestSpace(UIService? uiService) => Switch(isTest: true, uiService);

    /// <summary>Leaves the client stopped.</summary>
    public static Task SetReleaseSpace(UIService? uiService) => Switch(isTest: false, uiService);

    public static void SetupSpaceVariable() => IsTestSpace = ModClient.Current.Settings.GameId == TestGameId;

    /// <summary>Keys and addresses belong to a deployment, and so come from its preferences. The workshop folder needs neither.</summary>
    private static void Choose(bool isTest)
    {
        string space = isTest ? "TEST" : "LIVE";
        IsTestSpace = isTest;
        ModClient.Current.Settings = new ModSettings
        {
            GameId = isTest ? TestGameId : ReleaseGameId,
            ApiKey = Preferences.GetString($"ID_WORKSHOP_{space}_KEY"),
            Address = Preferences.GetString($"ID_WORKSHOP_{space}_ADDRESS"),
        };
    }

    private static async Task Switch(bool isTest, UIService? uiService)
    {
        if (ModClient.Current.IsStarted)
            ModClient.Current.ForgetUser();

        await ModClient.Current.Stop();
        Choose(isTest);
        uiService?.CloseWindow<UIModioBrowserWindow>();
    }
}
