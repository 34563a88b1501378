/*
 * Shows the consent form in two ways: once at start-up if consent is required, and later when the
 * player asks to change the answer. Both ways go through ShowForm, which starts a CmpInfo, and end
 * in FinishShowing, which raises the events and reports the showing. A report made before the
 * analytics module is up is cached, and SendCachedCmpInfo sends it once that module has started.
 */
namespace OstrelSDK.Module.AdMob;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Core;
using Tarnwick.Providers;
using Tarnwick.Providers.Consent;

/// <summary>Showing the form, and reporting each showing to the analytics.</summary>
public sealed partial class AdMobConsentManager
{
    public const string FormNumberKey = "Ostrel.Cmp.FormNum";

    private bool _isUpdateConsentFormShowing;
    private CmpInfo? _currentCmpFormInfo;
    private CmpInfo? _cachedCmpFormInfo;
    private IAnalyticsManager? _analyticsManager;
    private IModulesInitializer? _modulesInitializer;

    /// <summary>
    /// The number of the next showing, kept in the preferences and 1 until a showing has closed.
    /// </summary>
    private static int FormNumber => Preferences.GetInt(FormNumberKey, 1);

    private IModulesInitializer? ModulesInitializer => _modulesInitializer ??= Ostrel.ServiceLocator.ModulesInitializer();

    private IAnalyticsUserService? UserAnalytics =>
        (_analyticsManager ??= Ostrel.ServiceLocator.Resolve<IAnalyticsManager>())?.AnalyticsUserService;

    public IEnumerator<Wait> ShowInitialConsentForm()
    {
        if (!IsUserConsentRequired || _isInitialConsentFormPassed)
            yield break;

        // A form that is ready already is not loaded again. If the load fails, the check below
        // ends the routine and the start-up goes on without a form.
        if (!Platform.IsFormAvailable)
            yield return Wait.For(LoadConsentForm());

        if (!Platform.IsFormAvailable)
            yield break;

        float startTime = Now;
        ShowForm(OnCloseInitialConsentForm);
        // No time limit here, since the player may read for as long as they like. A platform call
        // that throws also ends the wait, because Call then invokes the closing callback itself.
        yield return Wait.Until(() => _isInitialConsentFormPassed);

        RecordTime("user_consent_time", startTime, isUserDependent: true);
    }

    public void TryShowUpdateConsentForm() => Ostrel.ServiceLocator.Require<ICoroutineRunner>().Run(ShowUpdateConsentForm());

    private static string Describe(ProviderError? error) => error is null ? "" : $"Code: {error.Code} Message: {error.Message}";

    private IEnumerator<Wait> ShowUpdateConsentForm()
    {
        if (_isUpdateConsentFormShowing)
            yield break;

        // Set before the first wait, so that a second request made during the loading is dropped.
        // Each way out has to clear it, or no update form could open again.
        _isUpdateConsentFormShowing = true;
        if (ConsentStatus == ConsentStatus.Unknown)
            yield return Wait.For(UpdateConsentStatus());

        if (IsUserConsentMutable)
            yield return Wait.For(LoadConsentForm());

        // Checked again because the status and the form may have changed during the waits.
        if (!IsUserConsentMutable || !IsConsentFormAvailable)
        {
            _isUpdateConsentFormShowing = false;
            yield break;
        }

        // A listener that throws here must not keep the form from opening, as the flag set above
        // is cleared when the form closes.
        Attempt.Run(AnnounceUpdateForm, "Announcing the consent form");
        ShowForm(OnCloseUpdateConsentForm);
    }

    private void AnnounceUpdateForm()
    {
        OnConsentFormShowed?.Invoke();
        UserAnalytics?.SendTryShowUpdateCmp(FormNumber);
    }

    private void ShowForm(Action<ProviderError?> closed)
    {
        // Created before the call, since its creation starts the clock and the callback may come
        // inside the call.
        _currentCmpFormInfo = new CmpInfo(FormNumber);
        Call(Platform.ShowForm, closed);
    }

    private void OnCloseInitialConsentForm(ProviderError? error)
    {
        _isInitialConsentFormPassed = true;
        FinishShowing($"OnCloseInitialConsentForm: {Describe(error)}");
    }

    private void OnCloseUpdateConsentForm(ProviderError? error)
    {
        // Cleared before the events are raised, so that a listener may ask for the form again.
        _isUpdateConsentFormShowing = false;
        FinishShowing(error is null ? "OnCloseUpdateConsentForm:" : $"OnCloseUpdateConsentForm: {Describe(error)}");
    }

    private void FinishShowing(string logLine)
    {
        OnConsentFormClosed?.Invoke();
        OnConsentStatusUpdate?.Invoke();
        Ostrel.Logger.LogInfo($"{Label}{logLine}ConsentStatus: {ConsentStatus}");
        TrySendCurrentCmpInfo();
    }

    private void TrySendCurrentCmpInfo()
    {
        if (_currentCmpFormInfo is not { } showing)
            return;

        showing.Update();
        // Counted on closing: the first showing carries number 1 and stores 2, which the next one
        // then carries.
        Preferences.SetInt(FormNumberKey, FormNumber + 1);

        // The first form closes before there is an analytics module to tell.
        if (ModulesInitializer?.IsModuleInitialized(ModuleType.Analytics) == true)
            UserAnalytics?.SendCmpClosed(showing);
        else
            _cachedCmpFormInfo = showing;
    }

    private void SendCachedCmpInfo(ModuleType module)
    {
        if (module != ModuleType.Analytics)
            return;

        // Analytics starts once, so the handler removes itself, whether or not a showing was
        // cached.
        ModulesInitializer?.OnModuleInitialized -= SendCachedCmpInfo;
        if (_cachedCmpFormInfo is not null)
            UserAnalytics?.SendCmpClosed(_cachedCmpFormInfo);
    }
}
