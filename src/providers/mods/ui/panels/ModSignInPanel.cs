/*
 * BeginFlow asks for the platform's sign-in behind a waiting panel and opens this one only on
 * success, after which Agree runs the inherited Attempt with the mod service.
 */
namespace Tarnwick.Providers.Mods.UI;

using Tarnwick.Providers.GameServices;

/// <summary>Leads through a sign-in: first the platform's, then the terms, which this panel shows.</summary>
public sealed class ModSignInPanel : ModSignInStep
{
    static ModSignInPanel() => Runtime.OnReset(() => FlowsStarted = 0);

    public static int FlowsStarted { get; private set; }

    public void BeginFlow()
    {
        FlowsStarted++;
        if (ModClient.Current.IsSignedIn)
            Log.Warning("Attempted to open Auth Flow when already logged in");
        else
            SignInToPlatform().Unawaited();
    }

    public void Agree() => Attempt().Unawaited();

    private async Task SignInToPlatform()
    {
        ModWaitingPanel? waiting = ModPanels.Find<ModWaitingPanel>();
        waiting?.Open();
        Log.Info("[MODIO] Start signing into Google Play Games...");
        GameSignInStatus status = await GameServicesSignIn.AskPlatform(OutsideServices.Current.GameServices);
        Log.Info($"[MODIO] Signing into Google Play Games: {status}");
        // Closing the waiting panel calls the flow off, so a late answer opens nothing. Where no
        // waiting panel was found, the flow goes on without one.
        if (!this.IsAlive() || waiting is { IsOpen: false })
            return;

        waiting?.Close();
        if (status == GameSignInStatus.Success)
            Open();
    }
}
