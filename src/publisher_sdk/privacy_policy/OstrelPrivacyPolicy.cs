/*
 * Gives the game static access to the consent form and the privacy links. The two services are
 * looked up in the service locator at first use and then cached. Configure arranges for the
 * consent manager's closing event to be passed on through ReportFormClosed.
 */
namespace OstrelSDK.Module.PrivacyPolicy;

using OstrelSDK.Module.Core;

/// <summary>What the game's settings offer about privacy. Each operation does nothing while its service is not bound.</summary>
public static class OstrelPrivacyPolicy
{
    private static IConsentManager? _consentManager;
    private static IPrivacyPolicyService? _privacyPolicyService;

    /// <summary>
    /// A reset drops the cached services and the game's subscribers together, so neither carries
    /// over into the next run.
    /// </summary>
    static OstrelPrivacyPolicy() =>
        Runtime.OnReset(() => (_consentManager, _privacyPolicyService, OnConsentFormClosed) = (null, null, null));

    public static event Action? OnConsentFormClosed;

    public static bool IsConsentFormAvailable => ConsentManager is { IsConsentFormAvailable: true };

    /// <summary>
    /// A failed lookup is not cached, so a manager bound later is still found.
    /// </summary>
    private static IConsentManager? ConsentManager => _consentManager ??= Ostrel.ServiceLocator.Resolve<IConsentManager>();

    private static IPrivacyPolicyService? Service => _privacyPolicyService ??= Ostrel.ServiceLocator.Resolve<IPrivacyPolicyService>();

    public static void ShowUpdateConsentForm() => ConsentManager?.TryShowUpdateConsentForm();

    public static void ResetConsentFormStatus() => ConsentManager?.ResetConsentStatus();

    public static void ShowPrivacyPolicy() => Service?.OpenPrivacyPolicyLink();

    public static void ShowTermsOfUse() => Service?.OpenTermsOfUseLink();

    /// <summary>
    /// The manager is looked up when initialization starts and not when Configure runs, so it can
    /// be bound in between.
    /// </summary>
    internal static void Configure() => Ostrel.OnInitializationStarted += () => ConsentManager?.OnConsentFormClosed += ReportFormClosed;

    private static void ReportFormClosed()
    {
        Ostrel.Logger.LogInfo("CMP form closed.");
        OnConsentFormClosed?.Invoke();
    }
}
