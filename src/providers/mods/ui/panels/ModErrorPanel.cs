namespace Tarnwick.Providers.Mods.UI;

using Tarnwick.Engine.UI;

/// <summary>Says why a call to the mod service failed.</summary>
public sealed class ModErrorPanel : ModPanel
{
    [Authored] internal Label _text = null!;

    /// <summary>Does nothing for a success, for a silent error, or when the workshop has been left.</summary>
    public static void Show(ModError? error)
    {
        if (error is not { IsSilent: false } || ModPanels.Find<ModErrorPanel>() is not { } panel)
            return;

        panel._text.Text = error.Message;
        panel.Open();
    }

    /// <summary>Shows the call's error, if it ends in one.</summary>
    public static void Watch(Task<ModError?> call) => ShowWhenDone(call).Unawaited();

    private static async Task ShowWhenDone(Task<ModError?> call) => Show(await call);
}
