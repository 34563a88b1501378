/*
 * Brings up the mod client in a fixed order and reports each sign-in step to analytics.
 * Initializing runs unawaited from WhenCreated: it waits for the SDK and for consent, registers
 * the platform sign-in, signs in to the platform, starts the client and then tries a silent
 * workshop sign-in. RequestAuthentication is the interactive way in, which opens the sign-in panel
 * and waits for its outcome. The client's events feed _wasUserAuthenticated, which decides whether
 * a change of user counts as a logout.
 */
namespace CodeBase.Infrastructure.Services;

using OstrelSDK.Module.AdMob;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.PrivacyPolicy;
using Tarnwick.Providers;
using Tarnwick.Providers.GameServices;
using Tarnwick.Providers.Mods;
using Tarnwick.Providers.Mods.UI;

/// <summary>
/// Starts the mod client once the player has consented, and signs the player in and out. The game's start does not wait for it.
/// </summary>
public sealed class ModIOService : ServiceComponent
{
    private const string LogPrefix = "[MODIO] ";
    private const float SignInSeconds = 300f;

    private AnalyticsService _analyticsService = null!;
    private ApplicationService _applicationService = null!;
    /// <summary>
    /// Tells a real logout from a report of no user when nobody was signed in.
    /// </summary>
    private bool _wasUserAuthenticated;

    private static ModClient Client => ModClient.Current;

    private static IGameServices GameServices => OutsideServices.Current.GameServices;

    /// <summary>
    /// Has to run before start-up reaches the platform sign-in, which already sends analytics
    /// events.
    /// </summary>
    public void Construct(AnalyticsService analyticsService, ApplicationService applicationService) =>
        (_analyticsService, _applicationService) = (analyticsService, applicationService);

    /// <summary>Whether a user is signed in at the end. The sign-in panel is part of the browser, which must be open.</summary>
    public async Task<bool> RequestAuthentication()
    {
        if (Client.IsSignedIn)
            return true;

        // The workshop sign-in registered here is built on the platform's game services, so
        // without them no panel is opened.
        if (!await EnsureGooglePlaySignedIn())
            return false;

        if (ModPanels.Find<ModSignInPanel>() is not { } panel)
        {
            Log.Warning($"{LogPrefix}Authentication panel is not available.");
            return false;
        }

        // Has to precede the wait, which notes the current flow number as it begins.
        panel.BeginFlow();
        return await WaitForAuthResult();
    }

    public void LogoutUser()
    {
        if (Client.IsSignedIn)
            Client.ForgetUser();
        else
            Log.Warning($"{LogPrefix}Logout requested when user is not authenticated.");
    }

    protected override void WhenCreated() => Initializing().Unawaited();

    protected override void WhenDestroyed()
    {
        // This event is static and would otherwise keep hold of the destroyed component and go on
        // calling it.
        ModSignInStep.AttemptStarted -= OnModioAuthenticationStarted;
        Client.SignedIn -= OnUserAuthenticated;
        Client.UserChanged -= OnUserChanged;
    }

    /// <summary>A newer flow ends the wait for an older one.</summary>
    private static async Task<bool> WaitForAuthResult()
    {
        (int flow, float deadline) = (ModSignInPanel.FlowsStarted, Clock.Time + SignInSeconds);
        // Ends on a sign-in, on a newer flow or after 300 seconds, whichever comes first.
        await Wait.Until(() => Client.IsSignedIn || ModSignInPanel.FlowsStarted != flow || Clock.Time >= deadline);
        // If flow 4 replaces flow 3 and the user then signs in, the caller that waited for 3 gets
        // false and only the caller for 4 gets true.
        return Client.IsSignedIn && ModSignInPanel.FlowsStarted == flow;
    }

    private static async Task WaitForConsent()
    {
        Log.Info($"{LogPrefix}Ostrel is Initialized! Start checking...");
        IPrivacyPolicyService? privacy = Ostrel.ServiceLocator.Resolve<IPrivacyPolicyService>();
        var consentManager = Ostrel.ServiceLocator.Resolve<IConsentManager>() as AdMobConsentManager;
        if (privacy is { IsTcfGdprNeeded: true })
        {
            Log.Info($"{LogPrefix}Ostrel GDPR Needed! Start waiting...");
            // There is no time limit, so no later step of start-up runs until the player accepts.
            await Wait.Until(() => privacy.IsGdprAccepted);
            Log.Info($"{LogPrefix}Ostrel GDPR accepted!");
        }

        Log.Info($"{LogPrefix}AbmobConsent: {consentManager}");
        Log.Info($"{LogPrefix}AbmobConsent finished!");
    }

    private static void BindModIOServices()
    {
        // One object fills both roles, each at one above the platform priority. TrySilentModIOAuth
        // looks up the sign-in role, so this has to come earlier.
        var signIn = new GameServicesSignIn(GameServices, Client);
        Client.Roles.Offer<IModSignIn>(signIn, ModRoles.PlatformPriority + 1);
        Client.Roles.Offer<IPlayerIdentity>(signIn, ModRoles.PlatformPriority + 1);
        Log.Info($"{LogPrefix}Registered Google Play authentication for mod.io");
    }

    private static async Task Subscribe(Mod mod)
    {
        // Subscribe returns null on success, so a match here means failure. It is only logged,
        // because the caller doesn't await this.
        if (await Client.Subscribe(mod) is { } error)
            Log.Warning($"{LogPrefix}Could not subscribe to \"{mod.Name}\": {error}");
    }

    private async Task Initializing()
    {
        Log.Info($"{LogPrefix}Start waiting to Ostrel...");
        // Hooked before the waits, so that attempts made while start-up is still waiting are
        // reported too.
        ModSignInStep.AttemptStarted += OnModioAuthenticationStarted;
        await Wait.Until(() => Ostrel.IsInitialized);
        await WaitForConsent();
        BindModIOServices();
        // The result is ignored: a player who refuses the platform sign-in still gets a started
        // mod client.
        await SignInGooglePlayGames();
        await InitializeModIO();
        await TrySilentModIOAuth();
        Log.Info($"{LogPrefix}Full initialized");
    }

    /// <summary>
    /// Asks the platform, and so sends the "gp_" events, only if the player isn't signed in there
    /// yet.
    /// </summary>
    private async Task<bool> EnsureGooglePlaySignedIn() => GameServices.IsSignedIn || await SignInGooglePlayGames();

    private async Task<bool> SignInGooglePlayGames()
    {
        _analyticsService.SendAuthorizationEvent("gp_started");
        Log.Info($"{LogPrefix}Start signing into Google Play Games...");
        GameSignInStatus status = await GameServicesSignIn.AskPlatform(GameServices);
        Log.Info($"{LogPrefix}Signing into Google Play Games: {status}");
        // Every status other than success and cancellation is reported as an internal error.
        _analyticsService.SendAuthorizationEvent(status switch
        {
            GameSignInStatus.Success => "gp_result_success",
            GameSignInStatus.Canceled => "gp_result_canceled",
            _ => "gp_result_internal_error",
        });
        return status == GameSignInStatus.Success;
    }

    private async Task InitializeModIO()
    {
        Client.Portal = SignInPortal.GameServices;
        _wasUserAuthenticated = Client.IsSignedIn;
        // Both handlers are attached before Start, so that a sign-in or user change raised during
        // it is not missed.
        Client.SignedIn += OnUserAuthenticated;
        Client.UserChanged += OnUserChanged;
        // Choosing the space replaces the client's Settings, so it has to happen before Start.
        if (_applicationService.Test)
            ModioDebugHelper.SetTestSpaceOnInit();
        else
            ModioDebugHelper.SetReleaseSpaceOnInit();

        // A failure is logged but not passed on, so Initializing still goes on to the silent
        // sign-in.
        if (await Client.Start() is { } error)
            Log.Error($"{LogPrefix}Failed to initialize ModIO: {error}");
        else
            Log.Info($"{LogPrefix}initialized successfully");
    }

    private async Task TrySilentModIOAuth()
    {
        // A session that is already signed in sends no silent sign-in events.
        if (Client.IsSignedIn)
        {
            Log.Info($"{LogPrefix}User already authenticated from previous session.");
            return;
        }

        Log.Info($"{LogPrefix}Starting modio silent auth...");
        if (Client.Roles.Find<IModSignIn>() is not { } signIn)
        {
            Log.Warning($"{LogPrefix}No authentication service available to perform silent mod.io authentication.");
            return;
        }

        _analyticsService.SendAuthorizationEvent("modio_silent_started");
        // Passes acceptsTerms as false, since the player has not been asked anything here. A null
        // error means success, and otherwise its code becomes the end of the event name.
        ModError? error = await signIn.SignIn(acceptsTerms: false);
        _analyticsService.SendAuthorizationEvent(error is null ? "modio_silent_success" : $"modio_silent_error_{error.Code}");
        Log.Info(error is null
            ? $"{LogPrefix}Silent mod.io authentication succeeded."
            : $"{LogPrefix}Silent mod.io authentication skipped (new account required): {error}");
    }

    private void OnModioAuthenticationStarted() => _analyticsService.SendAuthorizationEvent("modio_started");

    private void OnUserAuthenticated()
    {
        _wasUserAuthenticated = true;
        _analyticsService.SendAuthorizationEvent("modio_success");
        // Mods installed without a subscription are added to the account that has just signed in.
        // Each request runs on its own, so one failure doesn't stop the rest.
        foreach (Mod mod in Client.InstalledMods.Where(mod => !mod.IsSubscribed))
            Subscribe(mod).Unawaited();
    }

    private void OnUserChanged(ModUser? user)
    {
        // Only a change from signed in to nobody counts: a second null in a row finds the flag
        // already false and sends nothing.
        if (user is null && _wasUserAuthenticated)
            _analyticsService.SendAuthorizationEvent("logout");

        _wasUserAuthenticated = user is not null;
    }
}
